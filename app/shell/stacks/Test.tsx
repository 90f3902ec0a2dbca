import { KWBContainer } from '@/ui';

export default function Test() {
  return <KWBContainer />;
}

import { KWBContainer } from '@/ui';

/** Stands in for a screen that is not built yet: its title above an empty page. */
export function Placeholder() {
  return <KWBContainer />;
}

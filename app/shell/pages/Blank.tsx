import { KWBContainer } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';

/** An empty page: the test screen, and the home of roles that have no screens here. */
export default function Blank({ navigation, route }: ScreenProps) {
  useScreen({ navigation, route });
  return <KWBContainer />;
}

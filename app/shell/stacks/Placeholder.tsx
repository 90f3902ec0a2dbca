import { KWBContainer } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';

/** An empty page under its title. It stands in for screens that are not built yet. */
export function Placeholder({ navigation, route }: ScreenProps) {
  useScreen({ navigation, route });
  return <KWBContainer />;
}

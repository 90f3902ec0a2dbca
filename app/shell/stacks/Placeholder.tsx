import { KWBContainer } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';

/** An empty page under its title. It stands in for screens that are not built yet. */
export function Placeholder({ navigation, route }: ScreenProps) {
  // Also where the screen will draw its own top bar: without one there is no way back.
  useScreen({ navigation, route, setOptions: () => navigation.setOptions({ headerShown: true }) });
  return <KWBContainer />;
}

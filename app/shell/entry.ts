import 'dayjs/locale/vi';
import { registerRootComponent } from 'expo';
import { lifecycle } from '@/platform/lifecycle';
import { orientation } from '@/platform/orientation';
import { splash } from '@/platform/splash';
import { updates } from '@/platform/updates';
import { App } from './App';
import { openedKit } from './developer';

if (!openedKit()) {
  splash.hold();
  // Only some web pages may be turned on their side.
  void lifecycle.inSight().then(() => orientation.lock('portrait'));
  void updates.checkAtStart();
  registerRootComponent(App);
}

import 'react-native-gesture-handler';
import 'dayjs/locale/vi';
import { registerRootComponent } from 'expo';
import { splash } from '@/platform/splash';
import { updates } from '@/platform/updates';
import { App } from './App';
import { openedKit } from './developer';

if (!openedKit()) {
  splash.hold();
  void updates.checkAtStart();
  registerRootComponent(App);
}

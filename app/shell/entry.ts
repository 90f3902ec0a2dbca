import 'react-native-gesture-handler';
import 'dayjs/locale/vi';
import { registerRootComponent } from 'expo';
import { splash } from '@/platform/splash';
import { updates } from '@/platform/updates';
import { App } from './App';

splash.hold();
void updates.checkAtStart();
registerRootComponent(App);

/*
 * Keeps the native splash screen up from hold until hide; a failure to hold is ignored.
 */
import * as SplashScreen from 'expo-splash-screen';
import type { Splash } from './types';

export type { Splash } from './types';

export const splash: Splash = {
  hold() {
    SplashScreen.setOptions({ fade: true });
    SplashScreen.preventAutoHideAsync().catch(() => undefined);
  },
  hide: () => SplashScreen.hide(),
};

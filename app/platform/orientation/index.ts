import * as System from 'expo-screen-orientation';
import type { Orientation, ScreenOrientation } from './types';

export type { Orientation, ScreenOrientation } from './types';

const locks: Record<ScreenOrientation, System.OrientationLock> = {
  portrait: System.OrientationLock.PORTRAIT_UP,
  landscape: System.OrientationLock.LANDSCAPE,
};

const landscapes: ReadonlySet<System.Orientation> = new Set([
  System.Orientation.LANDSCAPE_LEFT,
  System.Orientation.LANDSCAPE_RIGHT,
]);

const nameOf = (orientation: System.Orientation) => (landscapes.has(orientation) ? 'landscape' : 'portrait');

export const orientation: Orientation = {
  current: async () => nameOf(await System.getOrientationAsync()),
  lock: (to) => System.lockAsync(locks[to]).catch(() => undefined),
  subscribe(handler) {
    const subscription = System.addOrientationChangeListener(({ orientationInfo }) =>
      handler(nameOf(orientationInfo.orientation)),
    );
    return () => subscription.remove();
  },
};

import { recordAsked } from '../asked';
import type { Orientation, ScreenOrientation } from './types';

export type { Orientation, ScreenOrientation } from './types';

const current = (): ScreenOrientation => (window.innerWidth > window.innerHeight ? 'landscape' : 'portrait');

export const orientation: Orientation = {
  current: async () => current(),
  /** A window keeps the shape its user gave it. */
  lock: async (to) => recordAsked('orientation', to),
  subscribe(handler) {
    let last = current();
    const tell = () => {
      if (current() === last) return;
      last = current();
      handler(last);
    };
    window.addEventListener('resize', tell);
    return () => window.removeEventListener('resize', tell);
  },
};

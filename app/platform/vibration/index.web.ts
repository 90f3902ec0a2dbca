import type { Vibration } from './types';

export type { Vibration } from './types';

const LENGTH = 400;

export const vibration: Vibration = {
  vibrate() {
    if (typeof navigator !== 'undefined') navigator.vibrate?.(LENGTH);
  },
};

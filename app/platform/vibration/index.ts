import { Vibration as System } from 'react-native';
import type { Vibration } from './types';

export type { Vibration } from './types';

export const vibration: Vibration = { vibrate: () => System.vibrate() };

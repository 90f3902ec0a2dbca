import type { Tracking } from './types';

export type { Tracking } from './types';

export const tracking: Tracking = {
  isGranted: async () => true,
  request: async () => true,
};

/*
 * Opens the system's share sheet and turns a dismissal on iOS or a failure into false.
 */
import { Share as System } from 'react-native';
import type { Share } from './types';

export type { Share } from './types';

export const share: Share = {
  async text(message) {
    try {
      const { action } = await System.share({ message });
      return action === System.sharedAction;
    } catch {
      return false;
    }
  },
};

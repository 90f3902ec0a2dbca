/*
 * Records the text first, then offers it to the browser's share dialog; a missing dialog, a cancel
 * or a refusal gives false.
 */
import { recordAsked } from '../asked';
import type { Share } from './types';

export type { Share } from './types';

export const share: Share = {
  async text(text) {
    recordAsked('share', text);
    if (typeof navigator === 'undefined' || !navigator.share) return false;
    try {
      await navigator.share({ text });
      return true;
    } catch {
      return false;
    }
  },
};

import type { Updates } from './types';

export type { Updates } from './types';

/** A browser always gets the newest page from its server. */
export const updates: Updates = {
  checkAtStart: async () => undefined,
  restart: async () => window.location.reload(),
  label: '',
};

import { keyStore } from '@/core/session';

/** Starts to load what opens next, while something else is still waited for: each part alone would be asked for late. */
export function fetchNext() {
  const isSignedIn = Boolean(keyStore.get('@user_token'));
  const parts = isSignedIn
    ? [import('../stacks/ManagerStack'), import('../home/Home'), import('../home/Booking'), import('@/trip/map')]
    : [import('../signIn/AuthStack')];
  // Who draws a part notices when it does not come.
  void Promise.allSettled(parts);
}

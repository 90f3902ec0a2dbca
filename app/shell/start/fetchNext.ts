import { keyStore } from '@/core/session';
import { KWBDatabase } from '@/data/database';

/** Starts to load what opens next, while something else is still waited for: each part alone would be asked for late. */
export function fetchNext() {
  const isSignedIn = Boolean(keyStore.get('@user_token'));
  const parts = isSignedIn
    ? [
        import('../stacks/ManagerStack'),
        import('../home/Home'),
        import('../home/Booking'),
        import('@/trip/map'),
        KWBDatabase.open(),
      ]
    : [import('../signIn/AuthStack')];
  // Who draws a part notices when it does not come.
  void Promise.allSettled(parts);
}

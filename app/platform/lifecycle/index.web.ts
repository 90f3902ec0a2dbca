import type { AppState, Lifecycle } from './types';

export type { AppState, Lifecycle } from './types';

const current = (): AppState =>
  typeof document !== 'undefined' && document.visibilityState === 'hidden' ? 'background' : 'active';

export const lifecycle: Lifecycle = {
  current,
  subscribe(handler) {
    if (typeof document === 'undefined') return () => undefined;
    const tell = () => handler(current());
    document.addEventListener('visibilitychange', tell);
    return () => document.removeEventListener('visibilitychange', tell);
  },
  // A page is drawn in a tab that nobody looks at, too.
  inSight: async () => undefined,
};

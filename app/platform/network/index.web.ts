import type { Network } from './types';

export type { Network, NetworkReport } from './types';

export const network: Network = {
  subscribe(report) {
    if (typeof window === 'undefined') return () => undefined;
    const tell = () => report({ connected: navigator.onLine });
    window.addEventListener('online', tell);
    window.addEventListener('offline', tell);
    tell();
    return () => {
      window.removeEventListener('online', tell);
      window.removeEventListener('offline', tell);
    };
  },
};

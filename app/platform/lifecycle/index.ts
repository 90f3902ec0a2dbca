import { AppState as System, type AppStateStatus } from 'react-native';
import type { AppState, Lifecycle } from './types';

export type { AppState, Lifecycle } from './types';

const stateOf = (status: AppStateStatus | null): AppState =>
  status === 'background' || status === 'inactive' ? status : 'active';

export const lifecycle: Lifecycle = {
  current: () => stateOf(System.currentState),
  subscribe(handler) {
    const subscription = System.addEventListener('change', (status) => handler(stateOf(status)));
    return () => subscription.remove();
  },
  inSight: () =>
    new Promise((resolve) => {
      if (lifecycle.current() !== 'background') {
        resolve();
        return;
      }
      const end = lifecycle.subscribe((state) => {
        if (state === 'background') return;
        end();
        resolve();
      });
    }),
};

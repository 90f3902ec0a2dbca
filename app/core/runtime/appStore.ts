import { makeAutoObservable } from 'mobx';

export type AppMode = 'AuthLoading' | 'Auth' | 'Manager' | 'Cargo' | 'Driver';

/** Which stack of screens is shown. */
export const AppStore = makeAutoObservable({
  mode: 'AuthLoading' as AppMode,
  setMode(mode: AppMode) {
    this.mode = mode;
  },
});

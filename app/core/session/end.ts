import { AppStore } from '@/core/runtime';
import { emptySession } from './appSession';
import { forgetSessionKeys } from './keys';

const sessionClears = new Set<() => void>();
const companyClears = new Set<() => void>();

const register =
  (clears: Set<() => void>) =>
  (clear: () => void): (() => void) => {
    clears.add(clear);
    return () => clears.delete(clear);
  };

/** Whatever belongs to the signed-in user registers here; every way out of a session reaches it. */
export const onSessionCleared = register(sessionClears);

/** Whatever holds data of the company registers here; a switch of company empties it too. */
export const onCompanyCleared = register(companyClears);

export const clearCompanyData = () => companyClears.forEach((clear) => clear());

/** The one way out of a session, whether the user asked for it or the account service ended it. */
export function endSession() {
  forgetSessionKeys();
  emptySession();
  clearCompanyData();
  sessionClears.forEach((clear) => clear());
  AppStore.setMode('Auth');
}

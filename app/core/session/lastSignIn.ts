import { passwordStore } from '@/platform/storage';

export interface Credential {
  username: string;
  password: string;
}

const KEY = 'last_sign_in';

/** Name and password of the last sign-in on this device, for the biometric one. No way out of a session removes it. */
export const lastSignIn = {
  save: (credential: Credential) => passwordStore.set({ [KEY]: JSON.stringify(credential) }),
  read(): Credential | undefined {
    const text = passwordStore.get(KEY);
    return text ? (JSON.parse(text) as Credential) : undefined;
  },
};

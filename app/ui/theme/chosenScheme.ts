import { Appearance } from 'react-native';
import { keyStore } from '@/core/session';
import type { Scheme } from './themes';

const KEY = '@app_theme';

/** The user's choice, else the system's. A store that cannot be read counts as no choice. */
export function chosenScheme(): Scheme {
  try {
    const stored = keyStore.get(KEY);
    if (stored) return stored === 'dark' ? 'dark' : 'light';
  } catch {
    // The system decides.
  }
  return Appearance.getColorScheme() === 'dark' ? 'dark' : 'light';
}

/** It holds from the next start of the app. */
export const chooseScheme = (scheme: Scheme) => keyStore.set({ [KEY]: scheme });

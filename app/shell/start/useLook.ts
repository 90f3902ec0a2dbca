import { useEffect, useState } from 'react';
import { Appearance } from 'react-native';
import { loadFonts } from '@/platform/fonts';
import { splash } from '@/platform/splash';
import { keyStore } from '@/core/session';
import { laterFonts, startFonts } from '@/ui/theme/fontFiles';
import type { Scheme } from '@/ui/theme';

/** The user's choice, else the system's. A store that cannot be read counts as no choice. */
function chosenScheme(): Scheme {
  try {
    const stored = keyStore.get('@app_theme');
    if (stored) return stored === 'dark' ? 'dark' : 'light';
  } catch {
    // The system decides.
  }
  return Appearance.getColorScheme() === 'dark' ? 'dark' : 'light';
}

/** The scheme for this run of the app, known once its fonts are there. */
export function useLook(): Scheme | undefined {
  const [scheme, setScheme] = useState<Scheme>();
  useEffect(() => {
    void loadFonts(startFonts).then(() => {
      setScheme(chosenScheme());
      splash.hide();
      return loadFonts(laterFonts);
    });
  }, []);
  return scheme;
}

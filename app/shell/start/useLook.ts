import { useEffect, useState } from 'react';
import { loadFonts } from '@/platform/fonts';
import { lifecycle } from '@/platform/lifecycle';
import { splash } from '@/platform/splash';
import type { Scheme } from '@/ui/theme';
import { chosenScheme } from '@/ui/theme/chosenScheme';
import { laterFonts, startFonts } from '@/ui/theme/fontFiles';

/** The scheme for this run of the app, known once its fonts are there and somebody can see it. */
export function useLook(): Scheme | undefined {
  const [scheme, setScheme] = useState<Scheme>();
  useEffect(() => {
    void Promise.all([loadFonts(startFonts), lifecycle.inSight()]).then(() => {
      setScheme(chosenScheme());
      splash.hide();
      return loadFonts(laterFonts);
    });
  }, []);
  return scheme;
}

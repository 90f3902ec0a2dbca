import { Asset } from 'expo-asset';
import scanned from '@/assets/sounds/scan_success.wav';
import type { Sound, SoundName } from './types';

const files: Readonly<Record<SoundName, number>> = { scanned };

export const sound: Sound = {
  play(name) {
    if (typeof Audio === 'undefined') return;
    // Browsers refuse until the user has touched the page.
    void new Audio(Asset.fromModule(files[name]).uri).play().catch(() => undefined);
  },
};

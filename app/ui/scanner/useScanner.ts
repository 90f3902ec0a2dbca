import { useEffect, useState } from 'react';
import { cameraAccess } from '@/platform/camera';
import { lifecycle } from '@/platform/lifecycle';
import { useStable } from '../useStable';
import { untilQuiet } from './untilQuiet';

/** What a scanner hands over: the text of the code, unchanged. */
export interface ScanResult {
  value: string;
}

export interface Scanner {
  /** The camera may be used, and there is one. */
  isOpen: boolean;
  isRefused: boolean;
  isMissing: boolean;
  noteMissing(): void;
  hasTorch: boolean;
  turnTorch(): void;
  /** The text of a code in view, as often as it is read, and how long none was in view before. */
  read(text: string, unseen?: number): void;
}

const SETTLE = 1000;
/** Phones tell of a code that lies still twice a second only. */
const PAUSES = { another: 300, same: 1000 };

/**
 * The camera's permission, its light, and each code once however long it is held before the camera. `onScanned` gives
 * `false` for a code that has to wait.
 */
export function useScanner(onScanned: (result: ScanResult) => unknown): Scanner {
  const [isAllowed, setAllowed] = useState(false);
  const [isRefused, setRefused] = useState(false);
  const [isMissing, setMissing] = useState(false);
  const [hasTorch, setTorch] = useState(false);
  const take = useStable(onScanned);
  const [read] = useState(() => untilQuiet(PAUSES, (value) => take({ value })));

  useEffect(() => {
    let isMounted = true;
    let isAsking = false;
    let hasLeftToAsk = false;

    async function check() {
      if (isAsking) return;
      isAsking = true;
      const isGranted = (await cameraAccess.isGranted()) || (await cameraAccess.request());
      isAsking = false;
      if (!isMounted) return;
      if (isGranted) setAllowed(true);
      else setRefused(true);
    }

    const timer = setTimeout(() => void check(), SETTLE);
    const unsubscribe = lifecycle.subscribe((state) => {
      if (state !== 'active') {
        hasLeftToAsk = isAsking;
      } else if (hasLeftToAsk) {
        // The user comes back from our own question, not from the settings.
        hasLeftToAsk = false;
      } else {
        void check();
      }
    });
    return () => {
      isMounted = false;
      clearTimeout(timer);
      unsubscribe();
    };
  }, []);

  return {
    isOpen: isAllowed && !isMissing,
    isRefused: isRefused && !isAllowed,
    isMissing,
    noteMissing: () => setMissing(true),
    hasTorch,
    turnTorch: () => setTorch(!hasTorch),
    read,
  };
}

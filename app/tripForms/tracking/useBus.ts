import { useEffect, useState } from 'react';
import type { Place } from '@/platform/location';
import { readPosition } from './positions';

const INTERVAL = 5000;

/** Where a bus is since this was opened; nothing before the first answer. One that comes late never moves it back. */
export function useBus(key: string): Place | undefined {
  const [place, setPlace] = useState<Place>();
  useEffect(() => {
    let asked = 0;
    let answered = 0;
    async function ask() {
      const turn = ++asked;
      const found = await readPosition(key);
      if (!found || turn < answered) return;
      answered = turn;
      setPlace(found);
    }
    const timer = setInterval(() => void ask(), INTERVAL);
    return () => {
      clearInterval(timer);
      answered = Infinity;
    };
  }, [key]);
  return place;
}

import { useRef } from 'react';
import { elapsed } from '@/core/dates';

const QUIET = 2500;

/**
 * One connection may be reported several times. The function returned tells whether a report is the first of its burst;
 * each report, also one that does not count, makes the burst last longer. `end` lets the next one count.
 */
export function useBurst() {
  const last = useRef(-Infinity);
  return {
    isFirst() {
      const now = elapsed();
      const isQuiet = now - last.current >= QUIET;
      last.current = now;
      return isQuiet;
    },
    end() {
      last.current = -Infinity;
    },
  };
}

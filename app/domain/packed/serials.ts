import type { SerialRange } from '@/domain/records';

/** Ranges of invoice or paper numbers; nothing without a text. */
export function getSerialRanges(packed: unknown): SerialRange[] | null {
  if (!packed || typeof packed !== 'string') return null;
  return packed.split('~').map((range) => {
    const [from = '', to, id] = range.split('|');
    return { from, to, id };
  });
}

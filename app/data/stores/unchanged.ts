import { compareStructural } from 'mobx';
import { isUnchanged } from '@/domain/records';

/**
 * A fresh list in which every record that did not change is the object of before, so that only the others redraw.
 * A list without any change is the list of before. Nested records need a deeper look than `isUnchanged`.
 */
export function keepUnchanged<T extends object>(
  fresh: readonly T[],
  before: readonly T[],
  keyOf: (record: T) => string,
  isSame: (old: T, record: T) => boolean = isUnchanged,
): readonly T[] {
  const known = new Map(before.map((record) => [keyOf(record), record]));
  const kept = fresh.map((record) => {
    const old = known.get(keyOf(record));
    return old && isSame(old, record) ? old : record;
  });
  return kept.length === before.length && kept.every((record, index) => record === before[index]) ? before : kept;
}

/** For small lists of records that are observed as a whole. */
export const unlessEqual = <T>(fresh: T, before: T): T => (compareStructural(fresh, before) ? before : fresh);

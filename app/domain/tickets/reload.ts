/** Whether two records hold the same values. */
export function isUnchanged<R extends object>(before: R, after: R): boolean {
  const names = Object.keys(after) as (keyof R)[];
  return names.length === Object.keys(before).length && names.every((name) => before[name] === after[name]);
}

/** A list read again, in which every record that did not change is the object it was: only the others are drawn anew. */
export function keepUnchanged<R extends { id: string }>(before: readonly R[], after: readonly R[]): R[] {
  const known = new Map(before.map((record) => [record.id, record]));
  return after.map((record) => {
    const old = known.get(record.id);
    return old && isUnchanged(old, record) ? old : record;
  });
}

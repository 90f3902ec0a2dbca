/** Whether two records hold the same values, so that nothing has to be drawn anew. */
export function isUnchanged<T extends object>(before: T, after: T): boolean {
  for (const name in before) if (before[name] !== after[name]) return false;
  for (const name in after) if (!(name in before)) return false;
  return true;
}

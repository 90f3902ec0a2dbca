/** Whether two records hold the same values, so that nothing has to be drawn anew. */
export function isUnchanged<R extends object>(before: R, after: R): boolean {
  const names = Object.keys(after) as (keyof R)[];
  return names.length === Object.keys(before).length && names.every((name) => before[name] === after[name]);
}

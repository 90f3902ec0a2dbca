/** Stands for all values of a choice. */
export const ALL = 0;

/** A tap on one of several values that can be chosen together: none left is the same as all. */
export function toggleWithAll(chosen: readonly number[], value: number): readonly number[] {
  if (value === ALL) return [ALL];
  const others = chosen.filter((one) => one !== ALL && one !== value);
  const next = chosen.includes(value) ? others : [...others, value];
  return next.length > 0 ? next : [ALL];
}

export const isChosen = (chosen: readonly number[], value: number) => chosen.includes(ALL) || chosen.includes(value);

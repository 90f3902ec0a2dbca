/** The option that is stored, as a number or as its text; none when it is no option. */
export const chosenOf = <Value extends string | number>(options: readonly Value[], stored: unknown) =>
  options.find((option) => String(option) === String(stored));

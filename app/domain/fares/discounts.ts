const rules: ReadonlyMap<number, (amount: number, value: number) => number> = new Map([
  [1, (_amount, value) => value],
  [2, (amount, value) => amount - value],
  // Multiplied first: 1 - 45 / 100 has no exact binary form.
  [3, (amount, value) => (value > 0 ? (amount * (100 - value)) / 100 : amount)],
]);

/** An amount after a discount: type 1 is a fixed price, 2 an amount off, 3 per cent off. Nothing is rounded. */
export const discounted = (type: number | undefined, amount: number, value: number): number =>
  rules.get(Number(type))?.(amount, value) ?? amount;

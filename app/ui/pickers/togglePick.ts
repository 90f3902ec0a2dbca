/** The choice after a tap on a record: taken out, or added at the end while there is room. */
export function togglePick<Item>(picked: readonly Item[], item: Item, key: keyof Item, count = Infinity): Item[] {
  const others = picked.filter((other) => other[key] !== item[key]);
  return others.length === picked.length && picked.length < count ? [...picked, item] : others;
}

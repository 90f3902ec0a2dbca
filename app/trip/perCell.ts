import { computed, type IComputedValue } from 'mobx';

/** One small derivation for each cell of a grid: it passes on only what changes that cell. */
export function perCell<Key extends readonly string[], Value>(read: (...key: Key) => Value) {
  const known = new Map<string, IComputedValue<Value>>();
  return (...key: Key): Value => {
    const name = key.join(' ');
    const ready = known.get(name) ?? computed(() => read(...key));
    known.set(name, ready);
    return ready.get();
  };
}

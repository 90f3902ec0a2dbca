interface Slot {
  turn: number;
  result: Promise<unknown>;
  settle(result: Promise<unknown>): void;
}

const slots = new Map<unknown, Slot>();

function open(): Slot {
  let settle: Slot['settle'] = () => undefined;
  const result = new Promise<unknown>((resolve) => {
    settle = resolve;
  });
  return { turn: 0, result, settle };
}

/**
 * Of several runs under one key the newest counts. It always starts afresh, since an earlier one may have read what
 * has changed since; everyone who asked before it was ready waits for its result. `isLatest` tells a run whether its
 * answer still counts.
 */
export function latest<T>(key: unknown, run: (isLatest: () => boolean) => Promise<T>): Promise<T> {
  const slot = slots.get(key) ?? open();
  slots.set(key, slot);
  slot.turn += 1;
  const { turn } = slot;
  const isLatest = () => slot.turn === turn;
  const own = (async () => run(isLatest))();
  const finish = () => {
    if (!isLatest()) return;
    slots.delete(key);
    slot.settle(own);
  };
  own.then(finish, finish);
  return slot.result as Promise<T>;
}

import { sameCompany } from '@/core/session';

type Run<T> = (isLatest: () => boolean) => Promise<T>;

interface Promised {
  result: Promise<unknown>;
  settle(result: Promise<unknown>): void;
}

interface Slot extends Promised {
  turn: number;
  /** What the newest run is to answer. */
  question?: string;
  /** What was asked for meanwhile by nobody who waits. */
  next?: Promised & { run: Run<unknown>; isCurrent: () => boolean };
}

const slots = new Map<unknown, Slot>();

function promised(): Promised {
  let settle: Promised['settle'] = () => undefined;
  const result = new Promise<unknown>((resolve) => {
    settle = resolve;
  });
  return { result, settle };
}

let isUnasked = false;

/**
 * For what a message, a notice, a clock or another answer has read: where the same is under way, it waits for the answer
 * and is read once more. On a slow line a busy hour would otherwise overtake every answer, and nothing new would ever be
 * seen. It counts for all that `read` starts before it waits for something.
 */
export function unasked<T>(read: () => T): T {
  const before = isUnasked;
  isUnasked = true;
  try {
    return read();
  } finally {
    isUnasked = before;
  }
}

/**
 * Of several runs under one key the newest counts. It always starts afresh, since an earlier one may have read what
 * has changed since; everyone who asked before it was ready waits for its result. `isLatest` tells a run whether its
 * answer still counts. Only an `unasked` run lets one to the same question end.
 */
export function latest<T>(key: unknown, run: Run<T>, question?: string): Promise<T> {
  const slot: Slot = slots.get(key) ?? { turn: 0, ...promised() };
  if (isUnasked && slot.turn > 0 && slot.question === question) {
    slot.next = { ...(slot.next ?? promised()), run, isCurrent: sameCompany() };
    return slot.next.result as Promise<T>;
  }
  slots.set(key, slot);
  slot.turn += 1;
  slot.question = question;
  slot.next?.settle(slot.result);
  slot.next = undefined;
  const { turn } = slot;
  const isLatest = () => slot.turn === turn;
  const own = (async () => run(isLatest))();
  const finish = () => {
    if (!isLatest()) return;
    slots.delete(key);
    slot.settle(own);
    const { next } = slot;
    // Whoever has signed out, or changed company, is told no news of before.
    next?.settle(next.isCurrent() ? unasked(() => latest(key, next.run, question)) : own);
  };
  own.then(finish, finish);
  return slot.result as Promise<T>;
}

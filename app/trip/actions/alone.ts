import { when } from 'mobx';
import { Toast } from '@/core/dialogs';
import { AppSession, sameCompany, sameScreen } from '@/core/session';
import { strings } from '@/core/texts';

let acting: Promise<unknown> | undefined;

/** Resolves when nothing is being carried out, for a press that must not get lost. */
export async function untilFree() {
  while (acting) await acting.catch(() => undefined);
}

/** Resolves when the company's rules are known: on a new device they are still on their way. */
export async function untilKnown() {
  if (!AppSession.appAwaitsCompany) return;
  Toast.show(strings('text_refreshing'));
  await when(() => !AppSession.appAwaitsCompany);
}

/**
 * For presses that may have to wait: tells each, once that is over, whether it has its turn. The newest one has, unless
 * its user has gone on to another screen.
 */
export function turns() {
  let presses = 0;
  return async (wait: () => Promise<unknown>): Promise<boolean> => {
    presses += 1;
    const own = presses;
    const [isCurrent, isHere] = [sameCompany(), sameScreen()];
    await wait();
    return own === presses && isCurrent() && isHere();
  };
}

/** Carries out one press at a time: another one meanwhile does nothing, so that nobody holds, moves or pays twice. */
export const alone =
  <Args extends unknown[], Result>(act: (...args: Args) => Promise<Result>) =>
  async (...args: Args): Promise<Result | undefined> => {
    if (acting) return undefined;
    const own = act(...args);
    acting = own;
    try {
      return await own;
    } finally {
      acting = undefined;
    }
  };

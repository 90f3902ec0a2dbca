import { observable, runInAction } from 'mobx';

/**
 * What became of a press: "invalid", the form names what is wrong; "refused", nothing was sent or nothing taken;
 * "failed", the answer was none or an error, which the user has been told.
 */
export type Outcome = 'saved' | 'invalid' | 'refused' | 'failed';

/** The buttons of a form send one request at a time. A press while one is under way comes to nothing. */
export function createSending() {
  const busy = observable.box(false);
  const setBusy = (isBusy: boolean) => runInAction(() => busy.set(isBusy));
  return {
    get isBusy() {
      return busy.get();
    },
    async send(work: () => Promise<Outcome>): Promise<Outcome> {
      if (busy.get()) return 'refused';
      setBusy(true);
      try {
        return await work();
      } finally {
        setBusy(false);
      }
    },
  };
}

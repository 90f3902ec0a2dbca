import { makeAutoObservable, reaction } from 'mobx';
import { AppSession } from '@/core/session';

const MINUTE = 60_000;

/** The time by the minute, for all that looks different as it passes: what has left, what is hidden by now. */
export const Clock = makeAutoObservable({
  now: Date.now(),
  tick() {
    this.now = Date.now();
  },
});

let next: ReturnType<typeof setTimeout> | undefined;

/** On the full minute, as trips leave. */
function run() {
  Clock.tick();
  next = setTimeout(run, MINUTE - (Date.now() % MINUTE));
}

reaction(
  () => AppSession.userToken !== '',
  (isSignedIn) => {
    clearTimeout(next);
    if (isSignedIn) run();
  },
  { fireImmediately: true },
);

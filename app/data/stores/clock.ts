import { makeAutoObservable, onBecomeObserved, onBecomeUnobserved, reaction } from 'mobx';
import { lifecycle } from '@/platform/lifecycle';
import { AppSession } from '@/core/session';
import { wallClock } from '@/domain/trips';

const MINUTE = 60_000;

/** So long after midnight the last buses of the evening have left, however late, and no new one has. */
export const NIGHT = 4 * 60 * MINUTE;

/** The time by the minute, for all that looks different as it passes: what has left, what is hidden by now. */
export const Clock = makeAutoObservable({
  now: Date.now(),
  /** Changes at midnight alone. */
  get today(): string {
    return wallClock(this.now).date;
  },
  /** The day whose buses leave: until the night is over, that of the evening. */
  get busToday(): string {
    return wallClock(this.now - NIGHT).date;
  },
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

/** The time by the second, in Unix seconds. It rests while nobody looks at it, and in the background. */
export const SecondClock = makeAutoObservable({
  now: Math.floor(Date.now() / 1000),
  tick() {
    this.now = Math.floor(Date.now() / 1000);
  },
});

function runSeconds() {
  let second: ReturnType<typeof setInterval> | undefined;
  const follow = (isActive: boolean) => {
    clearInterval(second);
    second = isActive ? setInterval(() => SecondClock.tick(), 1000) : undefined;
    if (isActive) SecondClock.tick();
  };
  const forget = lifecycle.subscribe((state) => follow(state === 'active'));
  follow(lifecycle.current() === 'active');
  return () => {
    forget();
    clearInterval(second);
  };
}

let stopSeconds: (() => void) | undefined;
onBecomeObserved(SecondClock, 'now', () => {
  stopSeconds = runSeconds();
});
onBecomeUnobserved(SecondClock, 'now', () => stopSeconds?.());

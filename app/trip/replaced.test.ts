import { Toast, DialogAlertHolder } from '@/core/dialogs';
import { AppSession } from '@/core/session';
import { SessionStore, TripStore } from '@/data/stores';
import { followWork, workOnTrip } from '@/data/trips';
import { trip } from '@/domain/seats/testing';
import { followReplaced } from './replaced';

const at = (time: string) => ({ ...trip, id: time, time });
const [noon, evening, night] = [at('12:00'), at('18:00'), at('22:00')] as const;

const told: string[] = [];
const note = (way: string) => (text: string) => void told.push(`${way} ${/\d\d:\d\d/.exec(text)?.[0]}`);
beforeEach(() => {
  told.length = 0;
  jest.spyOn(Toast, 'show').mockImplementation(note('toast'));
  jest.spyOn(DialogAlertHolder, 'alert').mockImplementation((_, text) => note('dialog')(String(text)));
});

/** As a reload does. */
function replace(next: typeof trip) {
  SessionStore.setReplacement({ trip: next });
  SessionStore.assign({ trip: next });
}

const look = (screen: string) => void (AppSession.currentRouteName = screen);

test.each<[string, string[], () => void]>([
  ['who looks on is told at once, and once', ['toast 18:00'], () => replace(evening)],
  [
    'who was away is told on return, of the last one',
    ['toast 22:00'],
    () => {
      look('Notification');
      replace(evening);
      replace(night);
    },
  ],
  [
    'who chose another trip meanwhile is not',
    [],
    () => {
      look('Operator');
      replace(evening);
      SessionStore.setTrip(night);
    },
  ],
  [
    'who chose that very trip is not',
    [],
    () => {
      look('Operator');
      replace(evening);
      workOnTrip(evening);
    },
  ],
])('%s', (_what, expected, happen) => {
  SessionStore.setTrip(noon);
  look('TripDiagram');
  const end = followReplaced('TripDiagram', () => true);
  happen();
  look('TripDiagram');
  look('Menu');
  look('TripDiagram');
  end();
  expect(told).toEqual(expected);
});

test('a trip that was replaced in its workspace is told there or on the map, wherever the user looks first', () => {
  let isIdle = false;
  const ends = [followReplaced('TripDiagram', () => true)];
  workOnTrip(noon);
  const open = () =>
    ends.push(
      followWork(),
      followReplaced('TripUnit', () => isIdle),
    );
  const replaceTarget = (next: typeof trip) => TripStore.assign({ replacement: { trip: next }, target: next });
  look('TripUnit');
  open();
  replaceTarget(evening);
  look('TicketDetail');
  isIdle = true;
  replaceTarget(night);
  look('TripDiagram');
  ends.forEach((end) => end());
  expect([told, SessionStore.trip]).toEqual([['dialog 18:00', 'toast 22:00'], night]);
});

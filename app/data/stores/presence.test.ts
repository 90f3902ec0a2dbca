import { lifecycle, type AppState } from '@/platform/lifecycle';
import { AppSession, clearCompanyData } from '@/core/session';
import { onReturn, Presence, SequenceStore, SessionStore, TripStore } from '.';

const MINUTE = 60_000;

let tell: (state: AppState) => void = () => {};
const away: number[] = [];

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-12-31T22:00:00') });
  jest.spyOn(lifecycle, 'subscribe').mockImplementation((handler) => {
    tell = handler;
    return () => {};
  });
  AppSession.userToken = 'token';
  [SessionStore, TripStore].forEach((store) => store.clear());
  away.length = 0;
});
afterEach(() => {
  AppSession.userToken = '';
  jest.useRealTimers();
});
onReturn((time) => away.push(time));

const pass = (minutes: number) => jest.advanceTimersByTime(minutes * MINUTE);
const sleep = (minutes: number) => jest.setSystemTime(Date.now() + minutes * MINUTE);

test.each<[string, string, () => void]>([
  ['at midnight nothing moves under a finger', '2026-12-31', () => pass(125)],
  [
    'nor while the last buses are sent off',
    '2026-12-31',
    () => {
      pass(125);
      Presence.touch();
      pass(9);
    },
  ],
  ['ten quiet minutes of the new day are enough', '2027-01-01', () => pass(130)],
  [
    'so are ten minutes away from the app, whenever it comes back',
    '2027-01-01',
    () => {
      pass(115);
      tell('background');
      pass(11);
      tell('active');
    },
  ],
  [
    'a notice that leads back may be heard before the return itself',
    '2027-01-01',
    () => {
      tell('background');
      sleep(600);
      Presence.touch();
    },
  ],
  [
    'who looks at a message in between goes on with the old day',
    '2026-12-31',
    () => {
      pass(119);
      tell('background');
      pass(3);
      tell('active');
    },
  ],
  [
    'a computer that slept with the app in front has the new day before the first touch counts',
    '2027-01-01',
    () => {
      sleep(600);
      Presence.touch();
    },
  ],
])('%s', (_what, day, happen) => {
  happen();
  expect(Presence.day).toBe(day);
});

const lock = (minutes: number) => {
  tell('background');
  sleep(minutes);
  tell('active');
};

test.each<[string, string, () => void]>([
  ['a quiet night leaves the last buses where they are', '2026-12-31', () => pass(6 * 60 + 9)],
  ['ten quiet minutes after four are enough', '2027-01-01', () => pass(6 * 60 + 10)],
  ['a phone that was locked over midnight shows them still', '2026-12-31', () => lock(135)],
  ['one that was locked until the morning shows the new ones', '2027-01-01', () => lock(10 * 60)],
  ['one that nobody used for a day shows the last buses of now', '2027-01-01', () => lock(26 * 60 + 30)],
  [
    'who wants the new buses earlier chooses them, and keeps them',
    '2027-01-01',
    () => {
      lock(135);
      SessionStore.setDate('2027-01-01');
      TripStore.setFromDate('2027-01-01');
      pass(12 * 60);
    },
  ],
])('on board and map %s', (_what, day, happen) => {
  happen();
  expect([SessionStore.dateDue, TripStore.dateDue]).toEqual([day, day]);
});

test('who goes on in another company after midnight begins with the new day, and stays there', () => {
  pass(125);
  Presence.touch();
  clearCompanyData();
  pass(30);
  expect([SessionStore.dateDue, TripStore.dateDue]).toEqual([SessionStore.date, TripStore.fromDate]);
  expect(SessionStore.date).toBe('2027-01-01');
});

test('who begins after midnight and goes back to the late buses has the new ones in the morning', () => {
  pass(150);
  clearCompanyData();
  SessionStore.setDate('2026-12-31');
  const due = [3 * 60, 60, 12 * 60].map((minutes) => {
    pass(minutes);
    return [SessionStore.dateDue, TripStore.dateDue];
  });
  expect(due).toEqual([
    ['2026-12-31', '2027-01-01'],
    ['2027-01-01', '2027-01-01'],
    ['2027-01-01', '2027-01-01'],
  ]);
});

test('the departure that a way back interrupted moves on with the day all the same', () => {
  SessionStore.renew('2027-01-05');
  pass(24 * 60);
  SessionStore.regain();
  expect([SessionStore.date, SessionStore.dateDue]).toEqual(['2026-12-31', '2027-01-01']);
});

test('how long the app was away is known though its own clock stood still, or the one of the device was set back', () => {
  tell('background');
  sleep(60);
  tell('active');
  tell('background');
  sleep(-180);
  pass(2);
  tell('active');
  expect(away.map((time) => Math.round(time / MINUTE))).toEqual([60, 2]);
});

test.each([
  // chosen, and what the next two mornings make of it
  ['2026-12-31', '2027-01-01', '2027-01-02'],
  ['2026-12-30', '2026-12-30', '2026-12-30'],
  ['2027-01-01', '2027-01-01', '2027-01-02'],
  ['2027-02-28', '2027-02-28', '2027-02-28'],
])('%s is %s on the next day, and %s on the one after', (chosen, ...expected) => {
  SessionStore.setDate(chosen);
  TripStore.setFromDate(chosen);
  const due = expected.map(() => {
    pass(24 * 60);
    return [SessionStore.dateDue, TripStore.dateDue];
  });
  expect(due).toEqual(expected.map((date) => [date, date]));
});

test.each([
  // tab, chosen range, and what a filter on the next morning makes of it
  [0, '', '2026-12-25 2027-01-01'],
  [1, '', '2027-01-01 2027-01-31'],
  [0, '2026-12-31 ', '2026-12-31 '],
  [2, '2026-12-31 2027-01-02', '2026-12-31 2027-01-02'],
])('online bookings of tab %i with the range "%s" are those of %s on the next morning', (tab, chosen, expected) => {
  const read = jest.spyOn(SequenceStore, 'fetchSequence').mockResolvedValue('loaded');
  SequenceStore.clear();
  const [fromDate = '', toDate = ''] = chosen.split(' ');
  SequenceStore.openTab(tab);
  if (chosen) SequenceStore.setSequence({ fromDate, toDate });
  pass(10 * 60);
  expect(SequenceStore.isOutdated).toBe(!chosen);
  SequenceStore.setSequence({ isUncalled: true });
  read.mockRestore();
  expect(`${SequenceStore.query.fromDate} ${SequenceStore.query.toDate}`).toBe(expected);
});

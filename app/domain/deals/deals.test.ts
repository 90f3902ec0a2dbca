import { decisionEnd, hoursLeft, timeLeft } from '.';

const requestUntil = (endRegistrationDate: string) => ({
  metadata: { temp_data: { campaign: { endRegistrationDate } } },
});
const end = decisionEnd(requestUntil('2026-03-10 23:59:59'));
const HOUR = 3600;

test.each([
  ['a full hour counts whole', end - 23 * HOUR, 'Còn 23 giờ'],
  ['a day', end - 24 * HOUR, 'Còn 1 ngày'],
  ['almost two days', end - 48 * HOUR + 1, 'Còn 1 ngày'],
  ['two days', end - 48 * HOUR, 'Còn 2 ngày'],
  ['the last minutes', end - 59, 'Còn 0 giờ'],
  ['what is over does not grow again', end + 30 * HOUR, 'Còn 0 giờ'],
])('time left: %s', (_title, now, expected) => expect(timeLeft(end, now)).toBe(expected));

test('a request without an end has no hours left', () => expect(hoursLeft(decisionEnd({}), 0)).toBe(0));

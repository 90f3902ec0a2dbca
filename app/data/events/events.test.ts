import { endSession } from '@/core/session';
import { events } from '.';

jest.useFakeTimers();

let heard: unknown[];
let ends: (() => void)[];
const listen = () => ends.push(events.on('FOCUS_TICKET', (seat) => heard.push(seat)));

beforeEach(() => {
  heard = [];
  ends = [];
});
afterEach(() => ends.forEach((end) => end()));

test('a request to a screen that is still opening reaches the first listener, the last one only', () => {
  events.emit('FOCUS_TICKET', 'A01|1|1|1');
  events.emitNamed('FOCUS_TICKET', 'A02|1|1|2');
  events.emitNamed('constructor', '');
  jest.advanceTimersByTime(4000);
  listen();
  listen();
  expect(heard).toEqual(['A02|1|1|2']);
  events.emit('FOCUS_TICKET', 'A03|1|1|3');
  expect(heard).toEqual(['A02|1|1|2', 'A03|1|1|3', 'A03|1|1|3']);
});

test.each([
  ['after a few seconds', () => void jest.advanceTimersByTime(6000)],
  ['with the session', endSession],
])('it is forgotten %s', (_title, pass) => {
  events.emit('FOCUS_TICKET', 'A01|1|1|1');
  pass();
  listen();
  expect(heard).toEqual([]);
});

import { SessionStore, TicketStore } from '@/data/stores';
import { trip } from '@/domain/seats/testing';
import { loadMap, loadSession } from './loadMap';

const failure = { ok: false, kind: 'network', status: 0, code: '', message: '' } as const;

test.each([
  ['once, if a form has changed them', true, false, 1],
  ['again, if that reading failed', true, true, 2],
  ['if nobody else has them read', false, false, 1],
])('on return to the map the tickets are read %s', async (_name, hasChanged, hasFailed, times) => {
  const reload = jest.fn(() => Promise.resolve('loaded'));
  Object.defineProperty(TicketStore, 'reload', { value: reload, configurable: true });
  let answer = () => {};
  const departures = new Promise<void>((resolve) => (answer = resolve));
  Object.defineProperty(SessionStore, 'fetchSession', { value: () => departures, configurable: true });
  SessionStore.setTrip(trip);
  TicketStore.assign({ failure: hasFailed ? failure : undefined });
  const returned = loadSession();
  if (hasChanged) await loadMap();
  answer();
  await returned;
  expect(reload).toHaveBeenCalledTimes(times);
});

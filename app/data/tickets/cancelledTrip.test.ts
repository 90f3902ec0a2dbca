import { control, openCase, openCompany, requests, signIn } from '../testing/company';
import { strings } from '@/core/texts';
import { SessionStore } from '@/data/stores';
import type { Backend } from '../../../backend/server';
import { refuseIfKnownCancelled } from '.';

let backend: Backend;

beforeAll(async () => {
  backend = await openCompany();
});
afterAll(() => backend.close());

test('whoever sells one ticket after the other hears once a minute whether the bus still runs', async () => {
  await signIn('manager.demo');
  const trip = await openCase(backend, 'today');
  // The screen of the sale lies above the map.
  SessionStore.setIsAway(true);
  const read = async () => (await requests('/opx/v1/trip/get_trips')).length;
  const before = await read();
  await control('trip', { user: 'dispatcher.demo', case: 'today', status_info: 3 });
  const { now } = Date;
  const said: unknown[] = [];
  for (const passed of [0, 30_000, 61_000, 62_000]) {
    jest.spyOn(Date, 'now').mockImplementation(() => now() + passed);
    said.push([(await refuseIfKnownCancelled(trip))?.message, (await read()) - before]);
  }
  jest.restoreAllMocks();
  const cancelled = strings('text_cancelled_trip');
  expect(said).toEqual([
    [undefined, 0],
    [undefined, 0],
    [cancelled, 1],
    [cancelled, 1],
  ]);
});

/*
 * Walks one inspection group through refusal, change, creation and removal over HTTP, each step
 * relying on the state left by the one before.
 */
import { startBackend, type Backend } from '../server';
import { client, tokenOf } from '../testing/client';

let backend: Backend;
beforeAll(async () => void (backend = await startBackend()));
afterAll(() => backend.close());

test('an inspection group comes with its routes, and none takes a route from another', async () => {
  const call = client(backend.url);
  const manager = await tokenOf(call, 'manager.demo');
  const groups = async () =>
    (await call('GET', '/opx/v1/inspect/config', { comp_id: 101 }, manager)).at('data.inspect_data');
  const add = (routes: string) =>
    call('POST', '/opx/v1/inspect/config', { comp_id: 101, number_station_inspect: '2', route_ids: routes }, manager);
  const [first] = (await groups()) as { id: number; route_ids: number[] }[];
  expect((await add(`[${first?.route_ids[1]},30]`)).status).toBe(400);
  // Shrinking the first group to its first route frees its second, so the request that has just
  // got a 400 now succeeds.
  await call(
    'PUT',
    `/opx/v1/inspect/${first?.id}/config`,
    { number_station_inspect: 3, route_ids: `[${first?.route_ids[0]}]` },
    manager,
  );
  const added = (await add(`[${first?.route_ids[1]},30]`)).at('data.id');
  await call('DELETE', `/opx/v1/inspect/${first?.id}/config`, {}, manager);
  // Comparing the whole list also proves the deletion, and the count sent as '2' comes back as a
  // number.
  expect(await groups()).toEqual([{ id: added, number_station_inspect: 2, route_ids: [first?.route_ids[1], 30] }]);
});

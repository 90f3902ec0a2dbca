import { startBackend, type Backend } from '../server';
import { client, tokenOf, type Client } from '../testing/client';

let backend: Backend;
let call: Client;

beforeEach(async () => {
  backend = await startBackend();
  call = client(backend.url);
});
afterEach(() => backend.close());

/** Opens a browser's stream and answers the first message on it. */
async function listen(token: string): Promise<() => Promise<unknown>> {
  const { body } = await fetch(`${backend.url}/push/stream?token=${token}`);
  const reader = body?.getReader();
  await reader?.read();
  return async () => {
    const { value } = (await reader?.read()) ?? {};
    return JSON.parse(new TextDecoder().decode(value).replace('data: ', ''));
  };
}

test('a push reaches the browser of its user, names a cancelled ticket of today and counts as unseen', async () => {
  const [manager, seller] = [await tokenOf(call, 'manager.demo'), await tokenOf(call, 'seller.demo')];
  const register = { owner_id: 5011, token: 'browser-m', channel: 'OPX', project: 'tolvan-manager' };
  await call('POST', '/notification/v1/token', register, manager);
  await call('POST', '/notification/v1/token', { ...register, owner_id: 5012, token: 'browser-s' }, seller);
  const next = await listen('browser-m');
  await listen('browser-s');
  const unseen = async () =>
    Number((await call('GET', '/notification/v1/notification/unseen', {}, manager)).at('total'));
  const before = await unseen();

  const sent = await call('POST', '/control/push', { user: 'manager.demo', sample: 'cancelled_ticket' });
  expect(sent.at('reached')).toBe(1);
  const message = (await next()) as { how: string; data: { type: string; data: string } };
  expect(message).toMatchObject({ how: 'message', data: { type: 'cancelled_ticket' } });
  const { content } = JSON.parse(message.data.data) as { content: { trip_date: string; tickets: { Code: string }[] } };
  expect(content.trip_date).toBe(backend.world.cases.today?.date);
  const ticket = backend.world.tickets.find(({ code }) => code === content.tickets[0]?.Code);
  expect([ticket?.status, (await unseen()) - before]).toEqual([3, 1]);
});

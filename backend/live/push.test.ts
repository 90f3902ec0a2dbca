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

test('the people of a company, and nobody else, hear what its passengers do; a fresh start forgets who they were', async () => {
  const register = async () => {
    for (const [username, owner_id] of [
      ['seller.demo', 5012],
      ['admin.kwb', 5016],
    ] as const) {
      const token = await tokenOf(call, username);
      await call('POST', '/notification/v1/token', { owner_id, token: username, channel: 'OPX', project: 'x' }, token);
    }
  };
  await register();
  const [next] = [await listen('seller.demo'), await listen('admin.kwb')];
  const told = async () => {
    const { title, data } = (await next()) as { title: string; data: { type: string; data: string } };
    const { content } = JSON.parse(data.data) as { content: { customer_name: string; tickets: unknown[] } };
    return [title, data.type, content.customer_name, content.tickets.length];
  };
  const book = (name: string) => call('POST', '/control/book-online', { seats: ['B19', 'B20'], name, phone: '0909' });

  const booking = (await book('Khách Một')).at('0.bookingCode');
  expect(await told()).toEqual(['Đặt chỗ mới', 'pay_at_operator', 'Khách Một', 2]);
  await call('POST', '/control/cancel-online', { booking });
  expect(await told()).toEqual(['Vé đã hủy', 'cancelled_ticket', 'Khách Một', 2]);

  await call('POST', '/control/reset', {});
  await book('Khách Hai');
  await register();
  await call('POST', '/control/transfer', { ticket: backend.world.tickets.at(-1)?.id });
  expect(await told()).toEqual(['Nhận chuyển khoản', 'virtual_account_matching', 'Khách Hai', 1]);
  const people = backend.world.notices.slice(-6).map(({ personId, type }) => [personId, type]);
  expect(people).toEqual([5011, 5012, 5013, 5014, 5015, 5019].map((id) => [id, 'virtual_account_matching']));
});

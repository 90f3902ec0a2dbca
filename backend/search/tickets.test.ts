import { startBackend, type Backend } from '../server';
import { client, tokenOf } from '../testing/client';

let backend: Backend;
beforeAll(async () => void (backend = await startBackend({ now: '2026-03-10 09:00' })));
afterAll(() => backend.close());

test('tickets are found by phone, name without accents and code in any case, within the dates asked for', async () => {
  const call = client(backend.url);
  const token = await tokenOf(call, 'manager.demo');
  const { code = '', bookingCode = '' } =
    backend.world.tickets.find(({ customerInfo }) => customerInfo.includes('Đặng Thanh Trúc')) ?? {};
  const dates = { start_date: '2026-03-10 00:00:00', end_date: '2026-03-10 23:59:59', is_show_on_bks: 1 };
  const search = async (asked: object) => {
    const answer = await call('GET', '/search/qktrip/code', { comp_id: 101, ...dates, ...asked }, token);
    return (answer.body as { customer_name: string; booking_code: string }[]).filter(
      (found) => found.booking_code === bookingCode,
    ).length;
  };
  const keywords = [
    { phone: '0908777' },
    { customer_name: 'thanh truc' },
    { code: code.toLowerCase() },
    { booking_code: bookingCode.toLowerCase() },
  ];
  expect(await Promise.all(keywords.map(search))).toEqual([3, 3, 3, 3]);
  expect(await search({ code, end_date: '2026-03-10 08:00:00' })).toBe(0);
  expect(await search({ code, created_user: 'agent.demo' })).toBe(0);
});

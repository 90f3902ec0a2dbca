import { startBackend, type Backend } from '../server';
import { client, tokenOf, type Client } from '../testing/client';

let backend: Backend;
let call: Client;
let token: unknown;

beforeEach(async () => {
  backend = await startBackend({ now: '2026-03-10 09:00' });
  call = client(backend.url);
  token = await tokenOf(call, 'seller.demo');
});
afterEach(() => backend.close());

const sources = [200, 310, 500, 700, 800].map((ticket_source) => ({ ticket_source }));
const waiting = {
  company_id: 101,
  from_date: '01-03-2026',
  to_date: '10-03-2026',
  condition: 'created_date',
  status: -3,
  is_opx_confirmed: 0,
  has_sold_date: 0,
  customer_status: 0,
  source_filter: JSON.stringify(sources),
};
const changed = { ...waiting, status: '', has_sold_date: 1, to_date: '30-03-2026', condition: 'trip_date' };

const codes = async (asked: object) => {
  const answer = await call('GET', '/search/daterange', { num_of_row: 100, ...asked }, token);
  return (answer.at('data.booking') as { booking_code: string }[]).map(({ booking_code }) => booking_code);
};
const record = async (code = '') =>
  (await call('GET', '/opx/v1/booking/bylistbookingcode', { list_booking_code: [code] }, token)).at('data.0') as {
    trip_code: string;
    trip_date: string;
    customer: { phone: string; name: string };
    seat_codes: string[];
    ticket: { ids: number[]; detail_info: { seat: string }[] };
  };
const write = (ids: readonly number[], fields: object) =>
  call('PUT', '/opx/v1/booking', { tickets: ids.map((id) => ({ id, ...fields })) }, token);

test('25 bookings wait, and are found by page, phone, name without accents and code in any case', async () => {
  const all = await codes(waiting);
  expect(all).toHaveLength(25);
  expect(await codes({ ...waiting, page: 3, num_of_row: 10 })).toEqual(all.slice(20));
  const { phone, name } = (await record(all[3])).customer;
  const plain = name.normalize('NFD').replace(/\p{M}/gu, '').replace(/đ/gi, 'd').toLowerCase();
  for (const found of [{ phone: phone.slice(0, 8) }, { name: plain }, { code: all[3]?.toLowerCase() }])
    expect(await codes({ ...waiting, ...found })).toContain(all[3]);
  expect(await codes({ ...waiting, trip_id: [112] })).toEqual([]);
});

test('a confirmed booking leaves the list, later where the search lags, and waits again once its passenger changes it', async () => {
  const [code] = await codes(waiting);
  await call('POST', '/control/search-delay', { seconds: 5 });
  const { ids } = (await record(code)).ticket;
  await write(ids, { is_opx_confirmed: 1, sold_date: '2026-03-10 09:00:30', partner_code: 'HL-1' });
  expect(await codes(waiting)).toContain(code);
  await call('POST', '/control/search-delay', { seconds: 0 });
  expect([(await codes(waiting)).includes(String(code)), (await codes(changed)).includes(String(code))]).toEqual([
    false,
    false,
  ]);
  await call('POST', '/control/change-online', { booking: code, changes: { note: 'Đón trễ' } });
  expect(await codes(changed)).toContain(code);
  expect(await record(code)).toMatchObject({ note: 'Đón trễ', partner_code: 'HL-1' });
});

test('the seats on offer have real keys; a refund frees those of the booking, once', async () => {
  const [, code = ''] = await codes(waiting);
  const { trip_code, trip_date, seat_codes, ticket } = await record(code);
  const isFree = async () => {
    const asked = { company_id: 101, trip_code, date: trip_date.split(' ')[1] };
    const answer = await call('GET', '/opx/v1/trip/seats_and_info', asked, token);
    const coaches = answer.at('data.coach_seat_template') as {
      coach_num: number;
      seats: { seat_code: string; row_num: number; col_num: number; is_available: boolean }[];
    }[];
    const seats = coaches.flatMap(({ coach_num, seats: own }) => own.map((seat) => ({ ...seat, coach_num })));
    const seat = seats.find((one) => one.seat_code === seat_codes[0]);
    const key = [seat?.seat_code, seat?.coach_num, seat?.row_num, seat?.col_num].join('|');
    return [key === ticket.detail_info[0]?.seat, seat?.is_available];
  };
  const refund = () =>
    call('POST', `/opx/v3/booking/${code}/refund`, { cancellation_reason: 'Hết chỗ', reason_id: 70 }, token);
  expect(await isFree()).toEqual([true, false]);
  expect((await refund()).status).toBe(200);
  expect(await isFree()).toEqual([true, true]);
  expect((await refund()).status).toBe(400);
  expect(await record(code)).toMatchObject({
    all_tickets_cancelled: ticket.ids.map((id) => ({ ids: String(id), cancel_info: 'Hết chỗ' })),
  });
});

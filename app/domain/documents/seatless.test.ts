import type { ETicketForm } from '@/domain/company';
import type { TripRecord } from '@/domain/records';
import { paperForms, seatlessCounts, seatlessTickets, tripFares } from '.';

test('each amount of a trip is offered once, those of seat groups first', () => {
  const fareInfo = '1~A|B|200|đ||x:180|y:220~A|C|200|đ||z:0';
  expect(tripFares({ fareInfo })).toEqual([180, 220, 200]);
});

test('e-tickets count when they came out, paper tickets when they were printed', () => {
  const rows = [
    { action: 'print', amount: null, size: 3 },
    { action: 'print', amount: 90_000, size: 4 },
    { action: 'publish', amount: null, size: 5, printed_count: 2 },
    { action: 'publish', amount: 90_000, size: 9, printed_count: 9 },
  ];
  expect(seatlessCounts(rows)).toEqual({ eTickets: 5, papers: 4 });
});

test.each([
  ['12|14', [12, 14]],
  [14, [14]],
  ['99', []],
  [null, [12, 13, 14]],
  [undefined, [12, 13, 14]],
  ['', [12, 13, 14]],
])('where the service names %j, paper tickets may have the forms %j', (suggested, ids) => {
  const forms = [12, 13, 14].map((id) => ({ id }) as ETicketForm);
  expect(paperForms(suggested, forms).map(({ id }) => id)).toEqual(ids);
});

test.each([
  ['Sài Gòn - Đà Lạt - Liên Khương', ['Sài Gòn', 'Đà Lạt']],
  ['Tham quan', ['Tham quan', '']],
])('the tickets of a batch run on, and those of "%s" name its places', (name, places) => {
  const trip = { id: '9', name, date: '2026-03-10', time: '07:00' } as TripRecord;
  const batch = { id: 1, size: 3, prev_total_size: 12, amount: 90_000, lookup_urls: ['https://a?code=X1&b=2'] };
  const form = { id: 12, fare: 0 } as ETicketForm;
  const tickets = seatlessTickets(batch, { trip, form, isETicket: false, companyId: '101' });
  expect(tickets.map(({ seatCode }) => seatCode)).toEqual(['13|1|1|1', '14|1|1|1', '15|1|1|1']);
  expect(tickets[0]).toMatchObject({ code: 'X1&b', fare: 90_000, pickupInfo: places[0], dropOffInfo: places[1] });
  expect(tickets[1]?.code).toBe('');
});

/*
 * Checks the three parts that go into a print page's message: the tickets let through from a raw
 * list, the invoice joined to each of them, and the user without the passwords.
 */
import type { TripRecord } from '@/domain/records';
import { pageMessage, printingUser, ticketsToPrint } from '.';

const sent = [
  { id: 3, status: 2, seatCode: 'A3|1|1|3', bookingCode: 'B3' },
  { id: 2, status: 3, seatCode: 'A2|1|1|2', bookingCode: 'B2' },
  { id: 1, status: 1, seatCode: 'A1|1|1|1', bookingCode: 'B1' },
  { id: 4, status: 1, seatCode: '5|0|0|0', bookingCode: 'B4' },
  { id: 5, status: 1, seatCode: 'A5|1|1|5', bookingCode: 'B5' },
  null,
];

test('only chosen tickets with a seat that are not cancelled are printed, in the order of the service', () => {
  const selected = ['1', '2', '3', '4'].map((id) => ({ id }));
  // Ticket 2 falls out by its status, 4 by a seat code ending in 0|0|0 and 5 because it was not
  // chosen; the null entry is skipped.
  expect(ticketsToPrint(sent, selected)).toEqual([sent[0], sent[2]]);
  expect(ticketsToPrint(undefined, selected)).toEqual([]);
});

test('each ticket names its e-ticket, or where it can be looked up', () => {
  const subInvoice = { form: 'F', sellerTaxCode: '03', lookupUrl: 'https://look.example/3', transactionId: 'T' };
  const { tickets, trip } = pageMessage({
    trip: { templateInfo: '8~1|1|45|1|X|Giường nằm' } as TripRecord,
    tickets: ticketsToPrint(sent, [{ id: '1' }, { id: '3' }]),
    invoices: [{ items: null }, { items: [{ ticketId: '3', subInvoice }] }],
    invoiceService: 'https://invoice.example',
    user: {},
  });
  expect(trip._seatTemplateName).toBe('Giường nằm');
  // Ticket 3 finds its invoice because ids are compared as strings. Ticket 1 has none, so its link
  // is built from booking code B1, and the JSON round trip drops its undefined fields.
  expect(tickets.map(({ invoice }) => JSON.parse(JSON.stringify(invoice)) as object)).toEqual([
    { ...subInvoice, seq: null },
    { seq: null, lookupUrl: 'https://invoice.example/v1/invoice/lookup?b=B1' },
  ]);
});

test('the passwords of the call centres go nowhere', () => {
  const user = { companyId: '101', vhPassword: 'a', cctPassword: 'b' };
  expect(printingUser(user, 'lan')).toEqual({ companyId: '101', username: 'lan' });
});

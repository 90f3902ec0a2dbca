/*
 * Checks the rules for online bookings through the module's index: the search behind each tab,
 * what a card shows, how long a hold lasts, and which seats a change may touch. Many cases start
 * from the default booking of `receiptWith`, with tickets 11 and 12 on seats A1 and A2, and
 * override only the fields they are about. A change to that default therefore shifts expected
 * values throughout. Dates and clock values are passed in, so no result hangs on the day the tests
 * run.
 */
import type { DateWindow } from '@/domain/dates';
import type { OnlineReceipt } from '@/domain/records';
import {
  bookedTrips,
  narrowReceipt,
  onCardTrip,
  pairSeats,
  queryOf,
  receiptView,
  searchParameters,
  seatOffers,
  statusIndex,
  timeLeft,
} from '.';
import { receiptTicket, receiptWith } from './testing';

const today = '2024-01-25';
/**
 * A window that closed before `today`, so the usual ranges have to be cut to fit it.
 */
const past = { minDate: '2024-01-10', maxDate: '2024-01-20' };

// Tabs 0 and 3 look back seven days, tab 1 looks thirty days ahead and tab 2 seven. In the closed
// window tab 3 only loses its end, from the 25th to the 20th; tab 1 would start after the window,
// so its start moves back to the 20th and its end stays empty.
test.each<[number, DateWindow, string, string, string]>([
  [0, {}, 'created_date', '2024-01-18', '2024-01-25'],
  [1, {}, 'trip_date', '2024-01-25', '2024-02-24'],
  [2, {}, 'trip_date', '2024-01-25', '2024-02-01'],
  [3, {}, 'canceled_date', '2024-01-18', '2024-01-25'],
  [3, past, 'canceled_date', '2024-01-18', '2024-01-20'],
  [1, past, 'trip_date', '2024-01-20', ''],
])('tab %i within %j', (index, window, condition, fromDate, toDate) => {
  expect(queryOf(index, today, window)).toMatchObject({ condition, fromDate, toDate });
});

// A payload may be a number or its digits. The empty text needs its own case, since `Number('')`
// is 0 and would name the first tab.
test.each([
  [2, 2],
  ['3', 3],
  ['', undefined],
  [4, undefined],
  ['abc', undefined],
])('"%s" names the tab %s', (payload, index) => {
  expect(statusIndex(payload)).toBe(index);
});

test('the search is asked by status, dates, routes, times and one kind of keyword', () => {
  const asked = queryOf(1, today, {}, { routes: [{ id: '12', name: 'Đà Lạt' }], isUncalled: true });
  // With an empty `toDate` a single day is searched: both ends are sent as 25-01-2024. The keyword
  // fills the field of its kind and leaves the others empty.
  const sent = searchParameters({ ...asked, toDate: '', keyword: { kind: 'phone', text: '0903' } }, '101');
  expect(sent).toMatchObject({
    from_date: '25-01-2024',
    to_date: '25-01-2024',
    trip_id: ['12'],
    time: [],
    phone: '0903',
    name: '',
    code: '',
    sort_by: 'trip_date',
    is_opx_confirmed: 0,
    has_sold_date: 1,
    customer_status: 1,
  });
  // `toMatchObject` passes over keys it was not told of, so an absent one has to be checked
  // separately.
  expect(sent).not.toHaveProperty('status');
  // The filter is sent as JSON text, so the order of its entries counts here; those in the middle
  // are left open.
  expect(sent.source_filter).toMatch(
    /^\[{"ticket_source":\[200,210\]},{"ticket_source":220},.*{"ticket_source":900}\]$/,
  );
});

const partly = receiptWith({ cancelled: [{ id: '11', reason: 'Bận' }] });
// When no cancelled tickets are named, even the cancelled tab keeps all seats and ids, and only
// the status changes to 3. Without ticket details the seat codes cannot be narrowed and stay A1
// and A2, while the ids still shrink to 12.
test.each<[string, OnlineReceipt, number, string[], string[], number]>([
  ['one seat is left', partly, 0, ['A2'], ['12'], 1],
  ['one seat is cancelled', partly, 3, ['A1'], ['11'], 3],
  ['nothing is cancelled', receiptWith({}), 2, ['A1', 'A2'], ['11', '12'], 1],
  ['nobody says which seats are cancelled', receiptWith({}), 3, ['A1', 'A2'], ['11', '12'], 3],
  ['there are no details', { ...partly, tickets: [] }, 0, ['A1', 'A2'], ['12'], 1],
])('%s: the card shows it', (_name, receipt, index, seatCodes, ticketIds, status) => {
  expect(narrowReceipt(receipt, index)).toMatchObject({ seatCodes, ticketIds, status, isConfirmed: index === 2 });
});

const DAY = 86_400;
// Exactly eight hours, 28.800 seconds, still counts as `today`. Past a day the clock shows only
// the rest: two days and three hours give "02" and "03:00:00". An end that is not a number must
// read as over, not as NaN.
test.each([
  [600, undefined, '00:10:00', 'today'],
  [28_800, undefined, '08:00:00', 'today'],
  [20 * 3600, undefined, '20:00:00', 'soon'],
  [2 * DAY + 3 * 3600, '02', '03:00:00', 'later'],
  [0, undefined, '00:00:00', 'over'],
  [-5, undefined, '00:00:00', 'over'],
  [NaN, undefined, '00:00:00', 'over'],
])('%d seconds before the end', (seconds, days, clock, urgency) => {
  expect(timeLeft(1000 + seconds, 1000)).toEqual({ clock, urgency, ...(days && { days }) });
});

const seat = (code: string, isFree = true) => ({ code, pattern: `${code}|1|2|2`, isFree });
test('offered are free seats and the own ones, each once, in the order of names', () => {
  // A2 is taken but belongs to the booking, so it is offered; B1 is taken by somebody else. The
  // second A1 has another pattern, which shows that doubles are found by code and the first one
  // wins. Names sort as text, A10 before A2.
  const seats = [seat('A2', false), seat('A10'), seat('A1'), seat('B1', false), { ...seat('A1'), pattern: 'second' }];
  const offers = seatOffers(seats, { seatCodes: ['A2'] });
  expect(offers.map(({ pattern }) => pattern)).toEqual(['A1|1|2|2', 'A10|1|2|2', 'A2|1|2|2']);
});

// `undefined` means that a passenger stays where they are. With A2 and B1 chosen, the passenger on
// A2 keeps it and the one on A1 gets B1; seats that are all new are handed out in the order
// chosen, B2 before B1.
test.each([
  [
    ['A1', 'A2'],
    [undefined, undefined],
  ],
  [
    ['A2', 'B1'],
    ['B1|1|2|2', undefined],
  ],
  [
    ['B2', 'B1'],
    ['B2|1|2|2', 'B1|1|2|2'],
  ],
])('of two passengers on A1 and A2 the seats %j make %j', (codes, seats) => {
  expect(
    pairSeats(
      receiptWith({}),
      codes.map((code) => seat(code)),
    ).map((entry) => entry.seat),
  ).toEqual(seats);
});

/**
 * `tripName` repeats the route id, so the expected names tell which trip a ticket was counted on.
 */
const booked = (id: string, seatInfo: string, tripDate = '2024-03-05', routeId = '12') => ({
  id,
  seatInfo,
  routeId,
  tripDate,
  tripTime: '20:30',
  tripName: routeId,
  rowVersion: '1',
  isConfirmed: false,
});
test('only the seats of the trip on the card are changed, and all trips are told that a refund takes', () => {
  // The later trip comes first, so the order expected below can only come from sorting. Ticket 12
  // is on the card's list of ids too, but on another route and day, and must stay untouched.
  const back = { ...receiptWith({}), booked: [booked('12', 'A2|1|1|2', '2024-03-09', '13'), booked('11', 'A1|1|1|1')] };
  expect(onCardTrip(back)).toEqual({
    ticketIds: ['11'],
    tickets: [{ id: '11', seat: 'A1|1|1|1' }],
    seatCodes: ['A1'],
  });
  expect(bookedTrips(back).map(({ date, seats, routeName }) => [date, seats, routeName])).toEqual([
    ['2024-03-05', 1, '12'],
    ['2024-03-09', 1, '13'],
  ]);
  // When all tickets are on the card's trip the booking itself is returned, so its seat codes
  // survive although the tickets carry no seat yet.
  const oneWay = { ...receiptWith({}), booked: [booked('11', ''), booked('12', '')] };
  expect(onCardTrip(oneWay).seatCodes).toEqual(['A1', 'A2']);
});

test('the view sums up, groups the fares and names places as the company does', () => {
  // The tickets differ from the receipt's own seats on purpose: `seats` still reads A1, A2, while
  // the fare groups name A3 and keep the order of the tickets.
  const tickets = [receiptTicket('1', 'A1', 300_000), receiptTicket('2', 'A3'), receiptTicket('3', 'A2')];
  const discounted = tickets.map((ticket) => ({ ...ticket, discount: 10_000 }));
  const view = receiptView(
    receiptWith({ tickets: discounted, operatorPaymentInfo: '7:ToLvAn:', paymentInfo: '5:Online:' }),
    (name) => name.replace('Bến xe', 'BX'),
  );
  // Fares add up to 800.000 and discounts to 30.000, but the price is not their difference, which
  // would be 770.000. The groups do not follow the tickets either: 300.000 comes first there and
  // last here.
  expect(view).toMatchObject({
    trip: 'Sài Gòn - Đà Lạt • 20:30 • 05/03/2024',
    seats: 'A1, A2',
    fares: [
      { fare: '250.000', count: 2, seats: 'A3, A2' },
      { fare: '300.000', count: 1, seats: 'A1' },
    ],
    fare: '800.000',
    surcharge: '0',
    discount: '-30.000',
    price: '500.000',
    payment: 'Online',
    isPaidToMaker: true,
    pickUp: { time: '20:15', name: 'BX Miền Đông' },
  });
});

// A single seat has no fare groups, only the total. Open seats hide the names but not the count,
// and reasons are told once each, without empty ones.
test.each<[string, Partial<OnlineReceipt>, object]>([
  ['at one price', {}, { fares: [{ fare: '250.000', count: 2 }] }],
  ['of one seat', { tickets: [receiptTicket('1', 'A1')] }, { fares: [], fare: '250.000' }],
  ['without seats yet', { hasOpenSeats: true }, { seats: '', seatCount: 2 }],
  ['paid to the office', { operatorPaymentInfo: '7:ToLvAn:', paymentInfo: '1:VP:' }, { isPaidToMaker: false }],
  [
    'cancelled for reasons',
    { cancelled: ['Bận', 'Bận', ''].map((reason) => ({ id: '1', reason })) },
    { reasons: 'Bận' },
  ],
  ['cancelled in part', { status: 3, cancelled: [{ id: '1', reason: '' }] }, { reasons: '', isPartlyCancelled: true }],
])('a booking %s', (_name, fields, expected) => {
  expect(receiptView(receiptWith(fields), (name) => name)).toMatchObject(expected);
});

const cancelled = { status: 3, isCharged: true };
const deposit = { collectingAmount: 50, collectingInfo: 'x' };
// The two cases with the payment of kind 9 differ only in `isCharged`, which alone moves a
// cancelled booking from one ground to another.
test.each<[string, Partial<OnlineReceipt>, object]>([
  ['on a deposit', { ...deposit, isDeposit: true }, { ground: 'seatDepositedColor' }],
  ['booked', {}, { ground: 'seatInfoBookedColor' }],
  ['of nobody', { ticketCode: '', phone: '', name: '' }, { ground: 'seatNotInfoBookedColor' }],
  ['without a charge', { status: 5 }, { ground: 'seatNotPaidColor', white: 'body' }],
  ['of no status', { status: 4 }, {}],
  [
    'paid to the maker by transfer',
    { status: 2, operatorPaymentInfo: '7:ToLvAn:5' },
    { ground: 'seatToLvAnPaidColor' },
  ],
  [
    'of the own app',
    { status: 2, operatorPaymentInfo: '7:ToLvAn:', ticketSource: 800 },
    { ground: 'seatInternalPaidColor', white: 'title' },
  ],
  [
    'of the own app by transfer',
    { status: 2, operatorPaymentInfo: '7:ToLvAn:2', ticketSource: 700 },
    { ground: 'seatPaidColor' },
  ],
  ['cancelled after a payment', { ...cancelled, operatorPaymentInfo: '3:Nhà:' }, { ground: 'white' }],
  [
    'cancelled as no charge',
    { ...cancelled, operatorPaymentInfo: '9:VIP:' },
    { ground: 'seatNotPaidColor', white: 'body' },
  ],
  ['cancelled uncharged', { status: 3, operatorPaymentInfo: '9:VIP:' }, { ground: 'seatInfoBookedColor' }],
])('the card of a booking %s', (_name, fields, look) => {
  // `toEqual` instead of `toMatchObject`: a colour that appears where none is expected has to
  // fail, above all for the empty look.
  expect(receiptView(receiptWith(fields), (name) => name).look).toEqual(look);
});

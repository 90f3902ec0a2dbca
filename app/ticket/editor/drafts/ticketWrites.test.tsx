import type { TripTicket } from '@/domain/records';
import { freeingWrites } from '@/domain/tickets';
import { openDrafts } from './openDrafts';
import { openDocument } from '../document/draft';
import { openEditorState, reduce, type EditorAction } from './reducer';
import { agents, booked, contextWith, methods, offerWith, ticketWith, trip } from './testing';
import { ticketWrites, type WriteContext } from './ticketWrites';

interface Case {
  tickets?: Partial<TripTicket>[];
  changes?: EditorAction[];
  context?: WriteContext;
}

function writesOf(action: 'update' | 'pay', { tickets = [{}], changes = [], context = contextWith() }: Case) {
  const drafts = openDrafts(tickets.map(ticketWith), offerWith(), context);
  const opened = openEditorState(drafts, openDocument(context), methods.agent);
  return ticketWrites(action, changes.reduce(reduce, opened).drafts, context);
}

const money = {
  snote: '',
  fare: 300_000,
  discount: 0,
  surcharge: 0,
  pickup_surcharge: 0,
  transfer_surcharge: 0,
  drop_off_surcharge: 0,
  arrive_transfer_surcharge: 0,
  have_eating: 0,
  eating_fare: 0,
  created_type: 1,
  status: 1,
  payment_type: 0,
  payment_info: '',
  original_amount: 0,
  collecting_amount: 0,
};

const nobody = { phone: '', name: '', email: '', birthday: '', id_number: '' };

test('an untouched held seat sends its stage and money, and no place', () => {
  expect(writesOf('update', {})).toEqual([
    {
      id: '1',
      row_version: '4',
      customer: nobody,
      from_id: 'A',
      to_id: 'C',
      from_area: '1~A|1|A|Bến A',
      to_area: '1~C|1|C|Bến C',
      pickup_point_area: 0,
      drop_off_point_area: 0,
      note: '',
      ...money,
    },
  ]);
  expect(writesOf('pay', {})).toEqual([{ id: '1', row_version: '4', ...money }]);
});

const point = { id: '120', time: '2026-03-11 00:10' };
const pay = (payment: (typeof methods)[keyof typeof methods]): EditorAction => ({
  type: 'picked',
  choice: { payment },
});
const dueAtOffice = { ...booked, paymentInfo: '1:Method 1:' };
const paidStatus = { choice: { status: { id: 2, name: '' } }, type: 'picked' } as const;
const seesStatus = contextWith(['11079']);
const copies = { isAdding: true, script: { copyTicketFields: '["Code","BookingCode"' } };
const agentText = '6:Method 6:71|3|HOA|Đại lý Hoa||0909000111|||0||||';

test.each<[string, Case, object]>([
  [
    'the caller',
    { changes: [{ type: 'typed', field: 'callerFullName', text: 'Bà|Tư' }] },
    { caller_info: '1|1|0|Bà Tư|||||||1||0' },
  ],
  [
    'a place typed by hand',
    { changes: [{ type: 'typed', field: 'pickUp', text: 'Chợ cũ' }] },
    { pickup_info: 'Chợ cũ||0||', pickup_transfer_info: '' },
  ],
  [
    'a point that a shuttle serves',
    {
      changes: [
        { type: 'transitPicked', end: 'pickUp', isTransit: true },
        { type: 'pointPicked', end: 'pickUp', name: 'Quận 1', point },
      ],
    },
    {
      pickup_info: '|Quận 1|0|120|',
      pickup_transfer_info: 'Quận 1',
      pickup_id: '120',
      pickup_time: point.time,
    },
  ],
  [
    'no point where the bus stops itself from now on, of a shuttle’s',
    {
      tickets: [{ ...booked, pickUpInfo: '|Quận 1|0|120|', pickUpTransitInfo: 'Quận 1' }],
      changes: [{ type: 'transitPicked', end: 'pickUp', isTransit: false }],
    },
    { pickup_info: 'Quận 1||0||', pickup_transfer_info: '', pickup_id: 0, pickup_time: '2026-03-10 22:30' },
  ],
  [
    'the other end of the journey',
    {
      changes: [
        { type: 'transitPicked', end: 'dropOff', isTransit: true },
        { type: 'pointPicked', end: 'dropOff', name: 'Quận 1', point },
      ],
    },
    {
      drop_off_info: '',
      drop_off_transfer_info: 'Quận 1',
      drop_off_point_id: '120',
      drop_off_time: point.time,
    },
  ],
  ['a payment at the office', { changes: [pay(methods.office)] }, { status: 2, payment_type: 1 }],
  ['no charge', { changes: [pay(methods.free)] }, { status: 5, payment_type: 9 }],
  [
    'a payment that is still to come',
    { changes: [pay(methods.qr)] },
    { status: 1, payment_type: 7, payment_info: '7:ToLvAn:5:Online:1|virtual_account_qr|VIETINBANK||' },
  ],
  ['the status shown', { context: seesStatus, changes: [pay(methods.transfer)] }, { status: 1, payment_type: 2 }],
  ['the status chosen', { context: seesStatus, changes: [pay(methods.transfer), paidStatus] }, { status: 2 }],
  ['no status where none is shown', { context: seesStatus, changes: [pay(methods.office)] }, { status: 2 }],
  ['no payment for a booking that is to be paid at the office', { tickets: [dueAtOffice] }, { status: 1 }],
  [
    'a payment that the seller chose in its place',
    { tickets: [dueAtOffice], changes: [pay(methods.driver)] },
    { status: 2 },
  ],
  [
    'the payment of such a booking',
    { tickets: [dueAtOffice], context: contextWith([], { mode: 'pay' }) },
    { status: 2, payment_type: 1 },
  ],
  [
    'an agent’s price and debt',
    {
      changes: [
        { type: 'picked', choice: { agent: agents.hoa } },
        {
          type: 'agentPriced',
          asked: 1,
          amounts: new Map([['1', { originalAmount: 270_000, depositAmount: 5 }]]),
        },
      ],
    },
    { payment_type: 6, payment_info: agentText, original_amount: 270_000, collecting_amount: 5 },
  ],
])('an update sends %s', (_name, given, expected) => {
  expect(writesOf('update', given)[0]).toMatchObject(expected);
});

test('a stored place is sent only when it changed, also under the company’s own name for it', () => {
  const stored = { ...booked, pickUpInfo: 'Bến xe Miền Đông||0||' };
  const displayTransit = (place: string) => (place === 'Bến xe Miền Đông' ? 'BXMĐ' : place);
  const context = contextWith([], { displayTransit });
  const type = (text: string): EditorAction => ({ type: 'typed', field: 'pickUp', text });
  expect(writesOf('update', { tickets: [stored], context, changes: [type('BXMĐ')] })[0]).not.toHaveProperty(
    'pickup_info',
  );
  expect(writesOf('update', { tickets: [stored], context, changes: [type('')] })[0]).toMatchObject({
    pickup_info: '',
  });
});

test.each<[string, Case, object]>([
  [
    'a place typed over the point that was chosen',
    {
      changes: [
        { type: 'pointPicked', end: 'dropOff', name: 'Quận 1', point },
        { type: 'typed', field: 'dropOff', text: 'Chợ cũ' },
      ],
    },
    { drop_off_info: 'Chợ cũ', drop_off_point_id: 0, drop_off_time: '2026-03-11 03:00' },
  ],
  [
    'a stored point that was taken out',
    {
      tickets: [{ ...booked, pickUpInfo: 'Cổng chính||0|11|' }],
      changes: [{ type: 'typed', field: 'pickUp', text: '' }],
    },
    { pickup_info: '', pickup_id: 0, pickup_time: '2026-03-10 22:30' },
  ],
])('%s leaves neither id nor time behind', (_name, given, expected) => {
  const late = { ...trip, routeInfo: trip.routeInfo.replace('Bến C||0|1|0', 'Bến C||0|3|30') };
  const [entry] = writesOf('update', { ...given, context: contextWith([], { trip: late }) });
  expect(entry).toMatchObject(expected);
});

test('whoever gets on at another stop is picked up when the bus is there', () => {
  const stop = offerWith().stops.find(({ id }) => id === 'B');
  const changes: EditorAction[] = [{ type: 'picked', choice: { fromArea: stop } }];
  const [entry] = writesOf('update', { tickets: [{ ...booked, pickUpInfo: 'Cổng chính||0||' }], changes });
  expect(entry).toMatchObject({ from_id: 'B', pickup_date: '2026-03-10 23:30', pickup_time: '2026-03-10 23:30' });
  expect(entry).not.toHaveProperty('drop_off_time');
});

test('a paid ticket keeps how it was paid', () => {
  const paid = {
    ...booked,
    status: 2,
    fare: 200_000,
    paymentType: 6,
    paymentInfo: agentText,
    depositAmount: -7000,
  };
  const [entry] = writesOf('pay', { tickets: [paid] });
  expect(entry).toMatchObject({ fare: 200_000, collecting_amount: -7000 });
  for (const field of ['status', 'payment_type', 'payment_info', 'original_amount'])
    expect(entry).not.toHaveProperty(field);
});

test('an amount of a sold ticket that could not be read is not written back as nothing', () => {
  const unread = {
    ...booked,
    fare: 0,
    discount: Number.NaN,
    surcharge: 0,
    eatingFare: 0,
    transitPickUpSurcharge: 20_000,
  };
  const type = (text: string): EditorAction => ({ type: 'amountTyped', field: 'transitPickUpSurcharge', text });
  const written = (action: 'update' | 'pay', ...changes: EditorAction[]) =>
    writesOf(action, { tickets: [unread], changes })[0];
  for (const entry of [written('update', type('')), written('pay', type(''))]) {
    expect(entry).toMatchObject({ transfer_surcharge: 0 });
    for (const field of ['fare', 'discount', 'surcharge', 'have_eating', 'eating_fare'])
      expect(entry).not.toHaveProperty(field);
  }
  const paid = { ...booked, status: 2, paymentType: 6, paymentInfo: agentText };
  const dueToDriver = { ...booked, paymentType: 4, paymentInfo: '4:Tài xế thu:' };
  for (const ticket of [paid, { ...paid, status: 1 }, dueToDriver])
    expect(writesOf('update', { tickets: [ticket] })[0]).not.toHaveProperty('collecting_amount');
  const typed: EditorAction = { type: 'priceTyped', id: '1', text: '320000' };
  expect(written('update', typed)).toMatchObject({ fare: 320_000 });
  expect(written('update', pay(methods.free))).toMatchObject({ status: 5, fare: 0, discount: 0 });
});

test.each([
  [4, '4:Tài xế thu:'],
  [7, '7:ToLvAn:5:Online:1|virtual_account_qr|VIETINBANK||'],
])('a deposit stays until another payment is chosen (%s)', (paymentType, paymentInfo) => {
  const deposit = { ...booked, paymentType, paymentInfo, depositAmount: 50_000 };
  const collected = (...changes: EditorAction[]) =>
    writesOf('update', { tickets: [deposit], changes }).map((entry) => entry.collecting_amount);
  expect([...collected(), ...collected(pay(methods.office))]).toEqual([50_000, 0]);
});

test('an agent who corrects a booking does not pay it from the deposit', () => {
  const agent = { agentId: '71', agentType: 3 };
  const due = { ...booked, paymentType: 4, paymentInfo: '4:Tài xế thu:', fare: 540_000, depositAmount: 20_000 };
  const context = contextWith(['11079'], { user: agent });
  const written = (action: 'update' | 'pay', given: Case) => writesOf(action, { context, tickets: [due], ...given })[0];
  const corrected = written('update', { changes: [{ type: 'typed', field: 'note', text: 'Đón trễ' }] });
  expect(corrected).toMatchObject({ collecting_amount: 20_000 });
  for (const field of ['status', 'payment_type', 'payment_info']) expect(corrected).not.toHaveProperty(field);

  const fromDeposit = { status: 2, payment_type: 6 };
  expect(written('update', { changes: [paidStatus] })).toMatchObject(fromDeposit);
  expect(written('update', { changes: [pay(methods.office)] })).toMatchObject({ payment_type: 1 });
  expect(written('update', { tickets: [{}] })).toMatchObject({ payment_type: 6 });
  expect(written('pay', { context: contextWith([], { mode: 'pay', user: agent }) })).toMatchObject(fromDeposit);
});

test('a payment by a method that is not on offer stays until one is chosen', () => {
  const deposit = { ...booked, paymentType: 7, paymentInfo: '7:ToLvAn:', depositAmount: 100_000 };
  const [entry] = writesOf('update', { tickets: [deposit] });
  expect(entry).toMatchObject({ collecting_amount: 100_000 });
  expect(entry).not.toHaveProperty('payment_info');
  expect(writesOf('update', { tickets: [deposit], changes: [pay(methods.office)] })).toMatchObject([
    { payment_type: 1, collecting_amount: 0 },
  ]);
});

test('a seat that joins a booking takes its passenger and code, but its own price', () => {
  const first = { ...booked, customerInfo: '|||Lan|0909123123||||', fare: 250_000 };
  const seat = { id: '2', rowVersion: '1', seatInfo: 'A02|1|1|2' };
  const other = { ...booked, id: '3', customerInfo: '|||Minh|0909|||' };
  const joined = { tickets: [first, seat, other], context: contextWith([], copies) };
  expect(writesOf('update', joined)).toMatchObject([
    { customer: { name: 'Lan' }, fare: 250_000 },
    {
      id: '2',
      row_version: '1',
      customer: { name: 'Lan' },
      fare: 300_000,
      code: 'V10001',
      booking_code: 'BK100001',
    },
    { customer: { name: 'Minh' } },
  ]);
  const onlyBookingCode = contextWith([], {
    isAdding: true,
    script: { copyTicketRequiredFields: '["BookingCode"' },
  });
  expect(writesOf('update', { ...joined, context: onlyBookingCode })[1]).toMatchObject({ code: 'V10001' });
  expect(writesOf('update', { ...joined, context: contextWith() })[1]).not.toHaveProperty('code');
});

test('cancelling tells held seats from booked ones', () => {
  const common = {
    row_version: '4',
    cancel_fee: 0,
    cancel_info: '',
    canceled_agent_id: '7',
    canceled_user: 'lan',
    canceled_date: '09:05 10-03-2026',
    status: 3,
    trip_alias: 0,
  };
  expect(freeingWrites([ticketWith(), ticketWith({ id: '2', ...booked })], contextWith())).toEqual([
    { id: '1', cancel_type: '4', ...common },
    { id: '2', cancel_type: '1', ...common },
  ]);
});

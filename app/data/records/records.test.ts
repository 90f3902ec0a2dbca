/*
 * Checks the converters through the combined KWBConverter, mostly on small records with missing,
 * broken or oddly typed values. Expected values are matched in part, so a test names just the
 * fields it is about. Behaviour that depends on the time zone runs in child processes, since the
 * zone has to be set before a process starts.
 */
import { execFileSync } from 'node:child_process';
import { KWBConverter } from '.';

/**
 * Taking the converters from the combined object also checks that their names survive the
 * spreading of the groups.
 */
const {
  convertAgent,
  convertArea,
  convertCallingStatus,
  convertCustomer,
  convertEmployee,
  convertManager,
  convertMember,
  convertOnlineReceipt,
  convertPayment,
  convertPickUpOrDropOff,
  convertRouteAndTrip,
  convertTicket,
  convertTicketHistory,
  convertTripHistory,
  convertTripSeats,
  convertTripSerial,
} = KWBConverter;

test('missing values become empty ones, and 0 as an id is none', () => {
  // The manager is a single record and not a list. An id of 0 becomes "", and an object where a
  // text is expected gives "" too.
  expect(convertManager({ Id: 0, RoleGroups: '3', Name: null, Note: {} })).toMatchObject({
    id: '',
    roleGroups: 3,
    name: '',
    note: '',
    operableScope: [],
  });
  // The list [1, 2] is joined to "1,2". The text "0" counts as true for a flag, unlike the number
  // 0 in a count.
  expect(convertMember([{ id: 5, driver_type: [1, 2], is_working: '0' }])?.[0]).toMatchObject({
    id: '5',
    driver: '1,2',
    isWorking: true,
  });
  // Here 0 means that nothing is set, so the default 1 takes its place, while 2 is kept.
  expect(convertAgent([{ money_collector: 0 }, { money_collector: 2 }])?.map((agent) => agent.moneyCollector)).toEqual([
    1, 2,
  ]);
});

test('a broken record spoils a reference list, but only itself among the tickets', () => {
  // One null among the areas makes the whole result null, so a partly read list cannot pass for a
  // complete one.
  expect(convertArea([{ Id: 1 }, null])).toBeNull();
  expect(convertCustomer(undefined)).toBeNull();
  expect(convertPickUpOrDropOff([null], [])).toBeNull();
  // Tickets are filtered before they are converted, so the null drops out and its neighbours stay.
  expect(convertTicket([{ id: 1 }, null, { id: 2 }])?.map((ticket) => ticket.id)).toEqual(['1', '2']);
  expect(convertTicket({ error: 'no list' })).toBeNull();
});

// Active has to be the number 1; the text "1" does not count. The other spelling is the word
// "active" in status.
test.each([
  [{ Active: 1 }, 1],
  [{ Active: '1' }, 0],
  [{ status: 'active' }, 1],
])('area %j has status %i', (record, status) => {
  expect(convertArea([record])?.[0]?.status).toBe(status);
});

// A mapping without the key, broken JSON and a missing text all end in an empty name, not in an
// exception.
test.each([
  ['{"name_mapping":{"opx":"Bến xe Đông"}}', 'Bến xe Đông'],
  ['{"name_mapping":{}}', ''],
  ['{broken', ''],
  [undefined, ''],
])('the own name of an area in %s is "%s"', (displayInfo, alias) => {
  expect(convertArea([{ displayInfo }])?.[0]?.alias).toBe(alias);
});

test('routes and trips are read in either spelling', () => {
  // The first record uses capitalised keys and the second lower-case ones. An area without a
  // leading "1~" gets it, and one that has it is not prefixed twice.
  const [route, trip] =
    convertRouteAndTrip([
      { Id: 7, Type: 1, DisplayOrder: 0, FromArea: '3|1|SG|Sài Gòn', Date: '2024-05-01T00:00:00' },
      { id: '8', type: 2, is_enhanced: 1, from_area: '1~3|1|SG|Sài Gòn', IsContractedBus: true, time: '07:00' },
    ]) ?? [];
  // An area that is missing altogether still carries the prefix and reads "1~".
  expect(route).toMatchObject({ id: '7', fromArea: '1~3|1|SG|Sài Gòn', toArea: '1~', date: '2024-05-01' });
  // A display order of 0 becomes the largest safe integer, which puts the route after the numbered
  // ones in ascending order.
  expect(route?.displayOrder).toBe(Number.MAX_SAFE_INTEGER);
  expect(trip).toMatchObject({
    id: '8',
    fromArea: '1~3|1|SG|Sài Gòn',
    isEnhanced: true,
    isContract: false,
    time: '07:00',
  });
});

test('a count that is no number is 0, while a price or a state that cannot be read is told from 0', () => {
  const [route] = convertRouteAndTrip([{ total_booked_seats: 'x', TotalPaidSeats: {}, closed_status: 'x' }]) ?? [];
  // The matcher treats NaN as equal to NaN, so the unreadable state can be expected directly.
  expect(route).toMatchObject({ totalBookedSeats: 0, totalPaidSeats: 0, closeStatus: NaN });
  // An unreadable ticket total falls back on 1, while the fare stays NaN and so cannot be taken
  // for a free ticket.
  expect(convertTicket([{ totalTicket: 'x', fare: 'x' }])).toMatchObject([{ totalTickets: 1, fare: NaN }]);
});

test('a ticket takes its transit place from the pick-up text that names one', () => {
  // The first pick-up text has a second part, "Market", so "Elsewhere" is ignored. The second
  // ticket has no pick-up text and uses its transfer text.
  const [own, other] =
    convertTicket([
      { pickupInfo: 'Gate|Market|0|4|', pickupTransferInfo: 'Elsewhere' },
      { pickupTransferInfo: 'Hotel|', totalTicket: 0, isOpxConfirmed: '1' },
    ]) ?? [];
  expect(own?.pickUpTransitInfo).toBe('Gate|Market|0|4|');
  expect(other).toMatchObject({ pickUpInfo: '', pickUpTransitInfo: 'Hotel|', totalTickets: 1, isConfirmed: true });
  expect(other).toMatchObject({ tripDate: '', tripTime: '', isPrgSortedDate: 0, createdType: 1 });
});

test("a payment method's own weekday rule wins over the common one", () => {
  // The start is late in the evening at an offset of -09:00, a moment that is already 2 May in
  // UTC. The written day, 1 May, has to be kept.
  const [method] =
    convertPayment([
      { start_date: '2024-05-01T23:30:00-09:00', is_date_of_week: true, extras: '{"isDateOfWeek":false,"more":1}' },
    ]) ?? [];
  // The false from the free text replaces the true of the column, the missing weekday value
  // becomes 0, and the unknown key "more" is carried along.
  expect(JSON.parse(method?.extras ?? '')).toEqual({ isDateOfWeek: false, dateOfWeekValue: 0, more: 1 });
  // The expected value is built from local date parts, so the check holds in whatever zone the
  // tests run.
  expect(method?.begin).toBe(new Date(2024, 4, 1).getTime() / 1000);
  const tomorrow = new Date();
  // Hour 24 rolls over to the next midnight, which is the default end of a method without an end
  // date.
  tomorrow.setHours(24, 0, 0, 0);
  expect(method?.end).toBe(tomorrow.getTime() / 1000);
});

test('staff members come without their password, and those without an account are marked', () => {
  const [member, other] =
    convertEmployee([
      {
        account: { id: 4, username: 'an', password: 'secret', roles: [{ id: 1, name: {} }, null, { id: 2, name: 7 }] },
      },
      {},
    ]) ?? [];
  // The null role is dropped. A name that is an object gives no text, and the number 7 becomes
  // "7".
  expect(member?.account).toMatchObject({ accountId: '4', username: 'an', roles: [{ id: 1 }, { id: 2, name: '7' }] });
  // The whole member is searched as text, so the password would be noticed at any depth.
  expect(JSON.stringify(member)).not.toContain('secret');
  expect(other?.account).toMatchObject({ accountId: 'undefined', username: '', is_prg_status: NaN });
});

test('only the number 1 displays a calling status', () => {
  // The key "100" becomes the number 100. The value true is truthy but not the number 1, so that
  // status is not displayed.
  const statuses = convertCallingStatus([
    { key: '100', isDisplayORN: 1 },
    { key: 200, isDisplayORN: true },
  ]);
  expect(statuses?.map(({ id, isDisplay }) => [id, isDisplay])).toEqual([
    [100, true],
    [200, false],
  ]);
});

test('histories come newest first, with broken details left empty', () => {
  // The broken details of the second entry become an empty record, and the entry itself is kept.
  expect(
    convertTripHistory([
      { Actor: 'a', Data: '{"x":1}' },
      { Actor: 'b', Data: '{' },
    ]),
  ).toMatchObject([
    { user: 'b', info: {}, date: '' },
    { user: 'a', info: { x: 1 } },
  ]);
  // The user stands at index 3, the time at 4 and the details at 6; the other numbers just fill
  // the places between.
  const entry = (user: string) => `1##2##3##${user}##2024-05-01T08:09:10Z##5##{"fare":1}`;
  expect(convertTicketHistory(`${entry('old')}~${entry('new')}`)).toMatchObject([
    { user: 'new', date: '2024-05-01', time: '08:09:10', info: { fare: 1 } },
    { user: 'old' },
  ]);
  expect(convertTicketHistory(null)).toBeNull();
});

test('hidden pick-up points are left out, and shuttle points follow the ordinary ones', () => {
  // The two arguments are the ordinary and the shuttle points. Which list a point came from
  // decides its isTransit.
  const points = convertPickUpOrDropOff(
    [
      { id: 1, hidden_opx: 1 },
      { id: 2, hidden_opx: 0 },
    ],
    [{ id: 3 }],
  );
  expect(points?.map(({ id, isTransit }) => [id, isTransit])).toEqual([
    ['2', false],
    ['3', true],
  ]);
});

test('a serial text that ends with a separator has a last, empty range', () => {
  // The matcher passes over undefined properties, so the last range is described by its empty
  // start alone.
  expect(convertTripSerial('1|2|9~')).toEqual([{ from: '1', to: '2', id: '9' }, { from: '' }]);
  expect(convertTripSerial('')).toBeNull();
});

test('an online booking comes with times in twelve hours, ids as numbers or texts, and a "Z" that is none', () => {
  // The first booking tests the fallbacks and the second the missing lists. In the first, a price
  // of 0 gives way to 90, and the empty place before "|" gives way to the stop "Bến A".
  const receipts = convertOnlineReceipt([
    {
      trip_date: '08:30PM 05/03/2024',
      pickup_date: '12:15AM 06/03/2024',
      created_date_iso: '2024-03-05T07:00:00.5Z',
      from: 'Bến A',
      pickup_info: '|Khách sạn',
      booking_tolvan_final_price: 0,
      booking_agent_final_price: 90,
      ticket: { ids: [1, '2'], detail_info: [{ id: 1, seat: 'A1|1|1|1' }] },
      bus_operator_status: '0',
    },
    { dropoff_time_expected: '04:10', arrival_date: '12:30PM 06/03/2024' },
  ]);
  // Creation at 07:00:00.5, less seven hours, is midnight UTC on 5 March in whole seconds.
  expect(receipts).toMatchObject([
    {
      date: '2024-03-05',
      time: '20:30',
      createdAt: Date.UTC(2024, 2, 5) / 1000,
      price: 90,
      hasOpenSeats: false,
      pickUp: { time: '00:15 (06/03)', name: 'Bến A', transfer: 'Khách sạn' },
      ticketIds: ['1', '2'],
      tickets: [{ id: '1', fare: 0 }],
    },
    { dropOff: { time: '04:10' }, seatCodes: [], cancelled: [] },
  ]);
  const seat = { seat_code: 'A1', row_num: 1, col_num: 2, is_available: 1 };
  // Neither the null seat nor the null coach leaves a gap in the result.
  expect(convertTripSeats([{ coach_num: 2, seats: [seat, null] }, null])).toEqual([
    { code: 'A1', pattern: 'A1|2|1|2', isFree: true },
  ]);
});

/** The zone of a process is fixed at its start. */
const inZone = (zone: string, script: string): unknown =>
  JSON.parse(
    execFileSync(process.execPath, ['--import', 'tsx', '-e', `console.log(JSON.stringify(${script}))`], {
      env: { ...process.env, TZ: zone },
      encoding: 'utf8',
    }),
  );

// The login at 21:30 UTC is 04:30 on the next day in Ho Chi Minh City and 17:30 on the same day in
// New York.
test.each([
  ['Asia/Ho_Chi_Minh', '2024-05-02', '04:30'],
  ['America/New_York', '2024-05-01', '17:30'],
])('in %s trips keep their written time, and real instants follow the device', (zone, date, time) => {
  // The script must be a single expression, because inZone wraps it in JSON.stringify. Its
  // relative paths need the tests to be started from the project's root.
  const script = `[
    require('./app/data/records/tickets').tickets.convertTicket([
      { tripDate: '2024-05-01T21:30:00.000Z', pickupDate: '2024-05-01T21:30:00+07:00', pickupTime: 'soon' },
    ])[0],
    require('./app/data/records/staff').staff.convertDevice([{ last_request_login: '2024-05-01T21:30:00Z' }])[0],
  ]`;
  // The trip keeps 21:30 in both zones, and the pick-up at 21:30+07:00 reads 14:30 because it is
  // taken in UTC. The word "soon" is no date and gives empty texts.
  expect(inZone(zone, script)).toMatchObject([
    { tripDate: '2024-05-01', tripTime: '21:30', pickUpTime: '14:30', onBoardingDate: '', onBoardingTime: '' },
    { dateRequestLogin: date, timeRequestLogin: time },
  ]);
});

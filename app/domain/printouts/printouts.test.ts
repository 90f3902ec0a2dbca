/*
 * Checks the papers as text: a fixed trip with three tickets becomes printed values, a layout
 * turns these into rows, and `read` flattens the rows into strings to compare. Cases override a
 * few fields of the shared data, so a change there shifts the expected lines of several tests.
 * Receipts depend on settings, paper and company, slips on settings alone. The last test stands
 * apart and covers the size of a captured page.
 */
import type { TripRecord } from '@/domain/records';
import { ticketWith } from '@/domain/tickets/testing';
import { pageOn, printedValues, receiptRows, transitSlip, type Printed, type Row, type TicketPrintSettings } from '.';

/**
 * The second stop is reached 2 hours 15 minutes after the start, which the test of the night bus
 * relies on. With `license` empty and no vehicles listed, the bus number comes from `vehicleInfo`.
 */
const trip = {
  baseId: '12',
  name: 'A - B - C',
  description: 'Xe giường nằm',
  date: '2026-12-25',
  time: '07:30',
  fromId: '1',
  routeInfo: '1~1|1|A|Bến A||0|0|0|1111~4|1|D|Bến D||0|2|15|1111',
  templateInfo: '8~1',
  vehicleInfo: '1~9||51B-123.45',
  license: '',
  teamInfo: '1~2|5|Tài|0901~4|6|Phụ|0902',
} as TripRecord;

/**
 * The coupon of 90.000 is split over `totalTickets`, 3, so the first ticket costs 200.000 - 30.000
 * = 170.000. Two tickets have the same code and customer, which shows repeated values being
 * merged.
 */
const [first, second, third] = [
  { seatInfo: 'A1|1|1|1', fare: 200_000, code: 'V1', customerInfo: '1|0|7|An|0901|||||', couponCode: 'X' },
  { seatInfo: 'A2|1|1|2', fare: 200_000, code: 'V1', customerInfo: '1|0|7|An|0901|||||' },
  { seatInfo: 'B3|1|2|1', fare: 250_000, code: 'V2', customerInfo: '1|0|8|Bình|0902|||||' },
].map((fields, index) => ticketWith({ id: String(index), couponValue: 90_000, totalTickets: 3, ...fields }));
const tickets = [first, second, third].flatMap((ticket) => ticket ?? []);

/**
 * Ungrouped, only the ticket with the id of `seat` is counted, here the first; a test that
 * replaces `tickets` must keep that id, or no ticket is counted.
 */
const printed: Printed = {
  tickets,
  seats: tickets,
  seat: first,
  isGrouped: false,
  trip,
  lists: {
    templates: [],
    vehicles: [],
    areas: [{ id: '77', name: 'Thủ Đức' }],
    areaAlias: new Map([['4', 'Điểm D']]),
    transitAlias: new Map(),
  },
  user: { companyName: 'Hoàng Lan', agentName: 'VP 1', agentPhone: '028', agentAddress: 'Đường 1' },
  userName: 'lan',
  company: {},
  now: new Date(2026, 11, 20, 9, 5).getTime(),
};

/** A paper as somebody reads it, a line for each row. */
function read(rows: readonly Row[]): string[] {
  return rows.map((row) => {
    // Amounts are joined to their unit by a no-break space; replacing it lets the expected lines
    // be typed with plain ones.
    if (row.kind === 'line') return row.spans.map(({ text }) => text.replaceAll('\u00a0', ' ')).join('');
    if (row.kind === 'edges') return [...read(row.left), row.hasArrow ? '→' : '|', ...read(row.right)].join(' ');
    if (row.kind === 'halves') return read([row.left, row.right]).join(' ');
    if (row.kind === 'box') return `[${read(row.rows).join(' / ')}]`;
    if (row.kind === 'picture') return `<${row.source}>`;
    return row.kind === 'code' ? `<${row.value}>` : `<${row.kind}>`;
  });
}

/**
 * Only the parity of the id matters to the common receipt: odd is narrow, even is wide.
 */
const NARROW = { id: 1 };
const WIDE = { id: 2 };
/**
 * Company 101 has no layout of its own and therefore gets the common receipt.
 */
const receiptOf = (change: Partial<Printed> = {}, settings: TicketPrintSettings = {}, paper = WIDE, company = '101') =>
  read(receiptRows(printedValues({ ...printed, ...change }), settings, company, paper));

test('the common receipt, on the wide paper and on the narrow one', () => {
  const wide = receiptOf();
  expect(wide).toEqual([
    'Hoàng Lan | tolvan.app',
    '09:05 20/12/2026 | lan',
    '<gap>',
    '<V1>',
    'VP 1 - 028\nĐường 1',
    '<separator>',
    'A A  → Điểm D  B ',
    'Ngày đi: 25/12/2026 07:30 | Ghế (1): A1',
    'Xe giường nằm | Số xe: 51B-123.45',
    'Giá: 200.000 đ/vé | Tổng tiền: 170.000 đ Coupon: 30.000 đ (X)',
    '<separator>',
    'An - 0901',
    'Đón: A ',
    'Trả: Điểm D',
    'In vé: lan',
    'Quý khách vui lòng có mặt trước giờ khởi hành 30 phút.',
  ]);
  const narrow = receiptOf({}, {}, NARROW);
  expect([narrow[1], narrow.at(-1)]).toEqual(['Hoàng Lan', '<ic_logo_kwb>']);
  expect(narrow.length).toBe(wide.length);
});

test('a grouped receipt names each value once, adds up what is paid, and has one code for all', () => {
  const rows = receiptOf({ isGrouped: true }, { enabledEachFare: true });
  // The fares add up to 200.000 + 200.000 + 250.000 = 650.000, and three coupon shares of 30.000
  // bring the total to 560.000, while the list of fares names 200.000 once.
  expect(rows).toEqual(
    expect.arrayContaining([
      '<V1, V2>',
      'Ngày đi: 25/12/2026 07:30 | Ghế (3): A1, A2, B3',
      'Giá: 650.000 đ Giá vé: 200.000 đ/vé, 250.000 đ/vé | Tổng tiền: 560.000 đ Coupon: 90.000 đ (X, )',
      'An, Bình - 0901, 0902',
    ]),
  );
});

test('whoever gets on after midnight reads the date of their stop', () => {
  // Boarding at the second stop means 22:30 plus 2:15, so 00:45 on the 26th. The grouped receipt
  // lists dates and times apart, each in the order of the tickets.
  const late = { ...printed.tickets[0], fromArea: '1~4|1|D|Bến D' } as never;
  const night = { trip: { ...trip, time: '22:30' }, tickets: [late, ...printed.tickets.slice(1)] };
  expect(receiptOf(night)).toContain('Ngày đi: 26/12/2026 00:45 | Ghế (1): A1');
  expect(receiptOf({ ...night, isGrouped: true })).toContain(
    'Ngày đi: 26/12/2026, 25/12/2026 00:45, 22:30 | Ghế (3): A1, A2, B3',
  );
});

test.each<[string, Partial<TicketPrintSettings>, string | RegExp, boolean]>([
  ['no bus number', { disabledLicense: true }, /Số xe/, false],
  ['neither description nor bus number', { disabledLicense: true, disabledDescription: true }, /giường nằm/, false],
  ['no price', { disabledFare: true }, /Giá:/, false],
  ['another word for the price', { labelFare: 'Cước:' }, /Cước: 200.000 đ\/vé/, true],
  ['the time to be there', { showOnBoardingTime: true }, 'Đón: A (07:00)', true],
  ['no word of the maker', { disabledKWB: true }, /tolvan/, false],
  ['a policy of its own', { policy: 'Không đổi trả' }, 'Không đổi trả', true],
])('settings may ask for %s', (_what, settings, line, isThere) => {
  const rows = receiptOf({ tickets: [{ ...printed.tickets[0], onBoardingTime: '07:00' } as never] }, settings);
  // A string must equal a whole row, whereas a pattern may match inside one; the yes or no from
  // `some` lets a case ask for absence too.
  expect(rows.some((row) => (typeof line === 'string' ? row === line : line.test(row)))).toBe(isThere);
});

// An area id above 0 is enough to make it a shuttle. Area 77 is listed and gives its name; 5 is
// not, so the text is empty and the stop A takes its place.
test.each([
  [
    'a shuttle to a place in a known area',
    { pickUpTransitInfo: '|12 Lê Lợi||||', pickUpPointArea: '77' },
    'TC Đón: 12 Lê Lợi Thủ Đức ',
  ],
  ['a shuttle with an area alone', { pickUpPointArea: '77' }, 'TC Đón: Thủ Đức '],
  ['a shuttle that knows neither', { pickUpPointArea: '5' }, 'TC Đón: A '],
  ['a place of its own', { pickUpInfo: 'Ngã tư||||' }, 'Đón: Ngã tư '],
])('%s', (_what, place, line) => {
  expect(receiptOf({ tickets: [{ ...printed.tickets[0], ...place } as never] })).toContain(line);
});

test('a receipt says that it is paid when it is', () => {
  // Company 202 is used because its bilingual layout prints the status, which the common receipt
  // leaves out.
  const paid = printed.tickets.map((ticket) => ({ ...ticket, status: 2 }));
  expect(receiptOf({ tickets: paid }, {}, WIDE, '202')).toContain('Trạng Thái | Status: Thanh toán');
});

test.each([
  [
    'bilingual',
    '202',
    ['Số | Num.: V1', 'Trạng Thái | Status: Chưa thanh toán', 'Giá Vé | Price: 200.000 VNĐ', '<ic_logo_kwb>'],
  ],
  ['headed by its legal identity', '321', ['<ic_logo_321>', 'Giá vé: 200.000 đ', 'Xuất bến: A', 'Phòng vé: VP 1']],
  [
    'that leads to an app',
    '331',
    ['<https://canhdieu.example/app>', 'Ngày, giờ đi: 07:30, 25/12/2026', 'BSX - SĐT theo xe: 51B-123.45 0901, 0902'],
  ],
  [
    'like an e-invoice',
    '341',
    ['Ngày 25 tháng 12 năm 2026', 'Ngày 20 tháng 12 năm 2026', 'Mã tra cứu: V1', 'Powered by tolvan.app'],
  ],
])('an operator has a receipt %s, on both papers', (_what, company, lines) => {
  const rows = receiptOf({}, {}, WIDE, company);
  // The expected lines are a sample: other rows may stand among them, and their order is not
  // checked.
  expect(rows).toEqual(expect.arrayContaining(lines));
  // The paper matters to the common receipt alone, so an operator's rows must not change with it.
  expect(receiptOf({}, {}, NARROW, company)).toEqual(rows);
  // Only the whole id counts.
  expect(receiptOf({}, {}, WIDE, `1${company}`)).toEqual(receiptOf());
});

test('a slip tells whom to pick up; its settings rename and hide', () => {
  const slip = (change: Partial<Printed>, settings = {}) =>
    read(transitSlip(printedValues({ ...printed, ...change }), settings));
  expect(slip({})).toEqual([
    ...['Hoàng Lan', 'PHIẾU TRUNG CHUYỂN', '<separator>', 'A - B - C', 'Giờ chạy: 07:30 | Ngày: 25/12/2026'],
    ...['Tên: An', 'ĐT: 0901 | Số vé: 1', 'Ghế: A1', 'Đón: A', 'Xe: 51B-123.45', 'Ghi chú: ', '<ic_logo_kwb>'],
  ]);
  const own = { tripNames: { 12: 'Tuyến sáng' }, disabledRowDateTime: true, disabledCode: true, labelSeat: 'Chỗ: ' };
  // The slice skips the company, the title and the separator. Key 12 is the trip's `baseId`.
  // Without the shared row, time and date get rows of their own; without the code the right edge
  // is empty, hence the bar that ends the phone row.
  expect(slip({ isGrouped: true }, own).slice(3, 9)).toEqual([
    ...['Tuyến sáng', 'Giờ chạy: 07:30', 'Ngày: 25/12/2026', 'Tên: An, Bình', 'ĐT: 0901, 0902 |', 'Chỗ: A1, A2, B3'],
  ]);
});

// Without a height the picture keeps its proportions: 1800 * 384 / 600 = 1152. A given height
// wins, so 200 stands where the proportions would give 900.
test.each([
  [{ width: 384 }, [600, 1800], { width: 384, height: 1152 }],
  [{ width: 576, height: 200 }, [576, 900], { width: 576, height: 200 }],
] as const)('a page on paper %j', (paper, size, page) => {
  expect(pageOn(paper, 'jpeg', size)).toMatchObject({ ...page, uri: 'jpeg' });
});

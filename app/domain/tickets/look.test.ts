import type { TicketRecord, TripTicket } from '@/domain/records';
import { calculatorFinalFare, ticketViews, toColor, type SeatPalette } from '.';
import { ticketWith } from './testing';

const palette: SeatPalette = {
  seatPaidColor: 'paid',
  seatInfoBookedColor: 'booked',
  seatNotInfoBookedColor: 'held',
  seatNotPaidColor: 'no charge',
  seatToLvAnPaidColor: 'maker',
  seatInternalPaidColor: 'own client',
  seatDepositedColor: 'deposit',
  seatConveniencePaidColor: 'store',
};

const deposit = { depositAmount: 50, depositInfo: 'x' };
const surcharged = { isDeposit: 1, paymentInfo: '7:ToLvAn:', surChargeUser: 'lan' };
const cancelled = { status: 3, paymentSource: 1 };

test.each<[string, Partial<TripTicket>, string]>([
  ['booked on a deposit through the maker', { status: 1, ...deposit, ...surcharged }, 'maker'],
  ['booked on a deposit with the driver', { status: 1, ...deposit, paymentInfo: '4:Tài xế:' }, 'deposit'],
  ['booked on a deposit nobody collected', { status: 1, depositAmount: 50, isDeposit: 1, code: 'A' }, 'booked'],
  ['booked with a customer', { status: 1, customerInfo: '||||09' }, 'booked'],
  ['held', { status: 1 }, 'held'],
  ['without a charge', { status: 5, paymentInfo: '1:' }, 'no charge'],
  ['of no status', { status: 0 }, 'booked'],
  ['of a status that cannot be read', { status: NaN }, 'booked'],
  ['cancelled unpaid', { status: 3, paymentInfo: '1:Quầy:' }, 'border'],
  ['paid at the office, deposit or not', { status: 2, paymentInfo: '1:Quầy:', isDeposit: 1 }, 'paid'],
  ['paid online', { status: 2, paymentInfo: '5:Online:' }, 'paid'],
  ['paid online through the maker', { status: 2, paymentInfo: '5:Online:', tolvanPaymentInfo: '7:' }, 'maker'],
  ['paid by an agent with a collected deposit', { status: 2, paymentInfo: '6:Đại lý:', ...deposit }, 'paid'],
  ['paid by an agent with an open deposit', { status: 2, paymentInfo: '6:Đại lý:', depositAmount: 50 }, 'deposit'],
  ['on deposit with a surcharge of the maker', { status: 2, ...surcharged }, 'maker'],
  ['cancelled on deposit', { ...cancelled, isDeposit: 1 }, 'paid'],
  ['paid through the maker', { status: 2, paymentInfo: '7:ToLvAn:' }, 'maker'],
  ['paid by online code', { status: 2, paymentInfo: '7:ToLvAn:5:Online:1|virtual_account_qr' }, 'paid'],
  ['of the own site, by transfer', { status: 2, paymentInfo: '7:ToLvAn:2', ticketSource: 700 }, 'paid'],
  ['of the own app', { status: 2, paymentInfo: '7:ToLvAn:', ticketSource: 800 }, 'own client'],
  ['paid at a store', { status: 2, paymentInfo: '8:CHGN:' }, 'store'],
  ['paid at a store through the maker', { status: 2, paymentInfo: '8:CHGN:', tolvanPaymentInfo: '7:' }, 'maker'],
  ['paid as no charge', { status: 2, paymentInfo: '9:VIP:' }, 'no charge'],
  ['paid to the vehicle owner', { status: 2, paymentInfo: '10:Chủ xe:' }, 'store'],
  ['cancelled, paid to the driver', { ...cancelled, paymentInfo: '4:Tài xế:' }, 'paid'],
  ['cancelled, collected at home', { ...cancelled, paymentInfo: '3:Nhà:' }, '#FFFFFF border'],
  ['paid otherwise through the maker', { status: 2, paymentInfo: '13:', tolvanPaymentInfo: '7:' }, 'maker'],
  ['paid otherwise', { status: 2, paymentInfo: '13:Phụ xe:' }, 'paid'],
])('a ticket %s', (_name, fields, expected) => {
  const { backgroundColor, borderWidth } = toColor(ticketWith(fields), 'light', palette).eSeatStyle;
  expect([backgroundColor, borderWidth && 'border'].filter(Boolean).join(' ')).toBe(expected);
});

test('texts stay readable on dark seats and on cancelled ones', () => {
  const codes = (fields: Partial<TripTicket>) =>
    (['light', 'dark'] as const).map((scheme) => toColor(ticketWith(fields), scheme, palette).eCodeStyle.color);
  expect(codes({ status: 5 })).toEqual(['#FFFFFF', '#FFFFFF']);
  expect(codes({ status: 3 })).toEqual(['#000000', '#FFFFFF']);
  expect(codes({ ...cancelled, paymentInfo: '9:' })).toEqual(['#000000', '#FFFFFF']);
  const own = toColor(ticketWith({ status: 2, paymentInfo: '7:', ticketSource: 700 }), 'light', palette);
  expect([own.eInternalStyle.color, own.ePhoneStyle.color]).toEqual(['#CCCCCC', '#64FFFF']);
  expect(toColor(undefined, 'light', palette)).toMatchObject({
    eSeatStyle: { borderWidth: 1 },
    eCodeStyle: {},
  });
});

test.each([
  [{ fare: 300_000, discount: 20_000, couponValue: 50_000, totalTickets: 2, pickUpSurcharge: 10_000 }, 265_000],
  [{ fare: '300000', couponValue: 50_000 }, 300_000],
  [{ fare: 300_000, couponValue: 50_000, totalTickets: 0, eatingFare: 5_000 }, 305_000],
  [{ fare: 20_000, couponValue: 50_000, totalTickets: 2 }, -5_000],
  [{ fare: 20_000, couponValue: 50_000, totalTickets: 1, eatingFare: 5_000 }, 5_000],
  [{ fare: 0, couponValue: 50_000, totalTickets: 2, status: 5 }, 0],
  [undefined, 0],
])('the final fare of %j', (parts, expected) => {
  expect(calculatorFinalFare(parts)).toBe(expected);
});

test.each<[string, string, Partial<TicketRecord>]>([
  ['RidAV', '', { ticketSource: 700, paymentInfo: '1:Quầy:7|1|VP1|' }],
  ['VP1', 'Tại văn phòng', { paymentInfo: '1:Quầy:7|1|VP1|' }],
  ['Tài xế thu', 'Tài xế thu', { paymentInfo: '4:Tài xế:' }],
  ['KWB', 'KWB', { agentInfo: '1|2|androidapp' }],
  ['DL9', 'DL9', { agentInfo: '9|3|DL9|Đại lý: Chín' }],
])('a ticket sold by %s', (source, payment, fields) => {
  const view = ticketViews(palette)(ticketWith({ status: 1, ...fields }), 'light');
  expect(view).toMatchObject({ source, payment });
});

test('a ticket is read once', () => {
  const viewOf = ticketViews(palette);
  const one = ticketWith({
    status: 1,
    fare: 1_250_000,
    customerInfo: '|||Lan|0901',
    printStatus: 0,
    isConfirmed: true,
    boardingStatus: 1,
    couponCode: 'X',
    tolvanPaymentInfo: '1:0:',
  });
  const view = viewOf(one, 'light');
  expect(view).toMatchObject({
    name: 'Lan',
    phone: '0901',
    fare: '1.250.000',
    marks: ['printed', 'confirmed', 'boarded', 'voucher'],
    pickUp: { name: 'A', isTransit: false },
    isPaidAtOperator: true,
  });
  expect(viewOf(one, 'light')).toBe(view);
  expect(viewOf(one, 'dark')).not.toBe(view);
});

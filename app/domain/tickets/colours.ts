import { PaymentTypeUtil } from '@/domain/payments';
import { TicketStatus, type TicketRecord } from '@/domain/records';

export type SeatColour =
  | 'seatPaidColor'
  | 'seatInfoBookedColor'
  | 'seatNotInfoBookedColor'
  | 'seatNotPaidColor'
  | 'seatToLvAnPaidColor'
  | 'seatInternalPaidColor'
  | 'seatDepositedColor'
  | 'seatConveniencePaidColor';

export type SeatPalette = Readonly<Record<SeatColour, string>>;
export type Scheme = 'dark' | 'light';

interface Colour {
  color?: string;
}

/** What a ticket changes in the look of its seat. */
export interface SeatStyle {
  eSeatStyle: { backgroundColor?: string; borderWidth?: number };
  eCodeStyle: Colour;
  eTextStyle: Colour;
  /** Captions, caller, creator */
  eInternalStyle: Colour;
  ePhoneStyle: Colour;
}

/** The fields that colour a seat. */
export type Coloured = Pick<
  TicketRecord,
  | 'status'
  | 'code'
  | 'customerInfo'
  | 'paymentSource'
  | 'paymentInfo'
  | 'tolvanPaymentInfo'
  | 'isDeposit'
  | 'depositAmount'
  | 'depositInfo'
  | 'ticketSource'
  | 'surcharge'
  | 'surChargeUser'
>;

interface Look {
  seat?: SeatColour | 'white';
  hasBorder?: boolean;
  text?: string;
  internal?: string;
  phone?: string;
}

type Test = (ticket: Coloured) => boolean;

const WHITE = '#FFFFFF';

/** The colon belongs to the prefix: "1:" is neither "10:" nor "13:". */
const pays =
  (...prefixes: string[]): Test =>
  ({ paymentInfo }) =>
    prefixes.some((prefix) => paymentInfo.startsWith(prefix));
const isPaidToMaker: Test = ({ tolvanPaymentInfo }) => tolvanPaymentInfo.startsWith('7:');
const isOwnClient: Test = ({ ticketSource }) => ticketSource === 700 || ticketSource === 800;
const isTransfer: Test = ({ paymentInfo }) => ['2', '5'].includes(PaymentTypeUtil.getSubType(paymentInfo));

const is =
  (status: number): Test =>
  (ticket) =>
    ticket.status === status;
const both =
  (...tests: Test[]): Test =>
  (ticket) =>
    tests.every((test) => test(ticket));

const isBooked = is(TicketStatus.BOOKED);
const isCancelled = is(TicketStatus.CANCELLED);
const isUnpaid: Test = ({ status, paymentSource }) =>
  status !== TicketStatus.PAID && (status !== TicketStatus.CANCELLED || paymentSource === 0);
const statuses: ReadonlySet<number> = new Set(Object.values(TicketStatus));
const isUnknown: Test = ({ status }) => !statuses.has(status);

const hasMakerSurcharge: Test = (ticket) =>
  Boolean(ticket.isDeposit) && pays('7:')(ticket) && (ticket.surcharge > 0 || ticket.surChargeUser !== '');
const isBookedOnDeposit: Test = (ticket) =>
  isBooked(ticket) &&
  ticket.depositAmount > 0 &&
  ticket.depositInfo !== '' &&
  (Boolean(ticket.isDeposit) || pays('6:', '4:', '13:')(ticket));
const isPaidOnDeposit: Test = (ticket) => Boolean(ticket.isDeposit) || (ticket.depositAmount > 0 && pays('6:')(ticket));

const paid: Look = { seat: 'seatPaidColor' };
const paidToMaker: Look = { seat: 'seatToLvAnPaidColor' };
const deposited: Look = { seat: 'seatDepositedColor' };
const noCharge: Look = { seat: 'seatNotPaidColor', text: WHITE };
const atStore: Look = { seat: 'seatConveniencePaidColor' };

type Row = readonly [Test, Look];

const free: Look = { hasBorder: true };
const infoBooked: Look = { seat: 'seatInfoBookedColor' };
const notInfoBooked: Look = { seat: 'seatNotInfoBookedColor' };
const hasInfo: Test = ({ code, customerInfo }) => Boolean(code || customerInfo);

/** The first row that fits decides. A seat and the card of a booking differ where nobody was charged, and by transfer. */
const lookTable = (uncharged: readonly Row[], transfers: readonly Row[]): readonly Row[] => [
  [both(isBookedOnDeposit, hasMakerSurcharge), paidToMaker],
  [isBookedOnDeposit, deposited],
  [both(isBooked, hasInfo), infoBooked],
  [isBooked, notInfoBooked],
  [is(TicketStatus.NO_CHARGE), noCharge],
  ...uncharged,
  [isUnpaid, { hasBorder: true }],
  [pays('1:', '2:'), paid],
  [both(pays('5:'), isPaidToMaker), paidToMaker],
  [pays('5:'), paid],
  [both(isPaidOnDeposit, (ticket) => isCancelled(ticket) || ticket.depositInfo !== ''), paid],
  [both(isPaidOnDeposit, hasMakerSurcharge), paidToMaker],
  [isPaidOnDeposit, deposited],
  [both(pays('7:ToLvAn:2', '7:ToLvAn:5'), isOwnClient), paid],
  [both(pays('7:'), isOwnClient), { seat: 'seatInternalPaidColor', internal: '#CCCCCC', phone: '#64FFFF' }],
  ...transfers,
  [pays('7:'), paidToMaker],
  [both(pays('8:'), isPaidToMaker), paidToMaker],
  [pays('8:'), atStore],
  [pays('9:'), noCharge],
  [pays('10:'), atStore],
  [both(isCancelled, pays('4:')), paid],
  [isCancelled, { seat: 'white', hasBorder: true }],
  [isPaidToMaker, paidToMaker],
  [() => true, paid],
];

// Whatever the status is, nobody may take the seat for a free one.
const seatRows = lookTable([[isUnknown, infoBooked]], [[both(pays('7:'), isTransfer), paid]]);
const cardRows = lookTable(
  [
    [both(isCancelled, isUnpaid, hasInfo), infoBooked],
    [both(isCancelled, isUnpaid), notInfoBooked],
  ],
  [],
);

const lookIn = (rows: readonly Row[], ticket: Coloured) => rows.find(([fits]) => fits(ticket))?.[1] ?? free;

const colour = (color?: string): Colour => (color ? { color } : {});

/** How a seat looks by its ticket's status and payment. Each call gives a record of its own. */
export function toColor(ticket: Coloured | null | undefined, scheme: Scheme, palette: SeatPalette): SeatStyle {
  const look = ticket ? lookIn(seatRows, ticket) : free;
  const { seat, hasBorder, text, internal, phone } = look;
  const codeOfCancelled = scheme === 'dark' ? WHITE : '#000000';
  return {
    eSeatStyle: {
      ...(seat ? { backgroundColor: seat === 'white' ? WHITE : palette[seat] } : {}),
      ...(hasBorder ? { borderWidth: 1 } : {}),
    },
    eCodeStyle: colour(ticket?.status === TicketStatus.CANCELLED ? codeOfCancelled : text),
    eTextStyle: colour(text),
    eInternalStyle: colour(internal),
    ePhoneStyle: colour(phone),
  };
}

/** How the card of a whole booking looks. Without a ground it takes the theme's. */
export interface CardLook {
  ground?: SeatColour | 'white';
  /** On dark grounds: the title alone, or all but the title. */
  white?: 'title' | 'body';
}

export function cardLook(booking: Coloured): CardLook {
  const { seat, text, phone } = lookIn(cardRows, booking);
  return { ground: seat, white: text ? 'body' : phone ? 'title' : undefined };
}

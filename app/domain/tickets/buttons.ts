import type { JsConfig, SystemConfig } from '@/domain/company';
import { CustomerInfoUtil } from '@/domain/packed';
import { PaymentType } from '@/domain/payments';
import { CloseStatus, type PaymentRecord, type TicketRecord } from '@/domain/records';
import type { TicketAbility, TicketUser } from './access';
import { isEnableBoarding } from './boarding';
import { isCancelledTrip, isPaid, isSoldByMaker } from './gates';
import type { Selection, TripState } from './outcomes';
import { isPrinted } from './printing';

export type TicketButton =
  | 'cancel'
  | 'update'
  | 'pay'
  | 'payQR'
  | 'confirm'
  | 'unconfirm'
  | 'board'
  | 'move'
  | 'exchange'
  | 'print'
  | 'printPaid'
  | 'reopenPrinting'
  | 'printTransit'
  | 'history';

export interface ButtonRules extends Partial<
  Pick<JsConfig, 'printTicketOnlyOnce'> & Pick<SystemConfig, 'ePrintConfig' | 'ePrintSaveConfig'>
> {
  payments: readonly Pick<PaymentRecord, 'type'>[];
}

type Offer = (selection: Selection, rules: ButtonRules) => boolean;

const some =
  (test: (ticket: TicketRecord) => boolean): Offer =>
  (selection) =>
    selection.some(test);
const not =
  (offer: Offer): Offer =>
  (selection, rules) =>
    !offer(selection, rules);
const all =
  (...offers: Offer[]): Offer =>
  (selection, rules) =>
    offers.every((offer) => offer(selection, rules));

const isSettled = some((ticket) => isPaid(ticket) || ticket.fare === 0);
const canTransfer: Offer = (selection, { payments }) =>
  payments.some(({ type }) => type === PaymentType.ONLINE_QR) &&
  selection.every(
    ({ bookingCode, paymentInfo, depositAmount, customerInfo }) =>
      bookingCode === selection[0]?.bookingCode &&
      (paymentInfo === '' || paymentInfo.startsWith('7:ToLvAn:5')) &&
      depositAmount <= 0 &&
      CustomerInfoUtil.getPhone(customerInfo) !== '',
  );
const isConfirmed: Offer = ([first]) => Boolean(first?.isConfirmed);
const isLocked: Offer = (selection, { printTicketOnlyOnce }) =>
  Boolean(printTicketOnlyOnce) && selection.some(isPrinted);
const always: Offer = () => true;

interface Row {
  button: TicketButton;
  isOffered: Offer;
  ability?: TicketAbility;
}

/** In what one screen's buttons differ from another's. */
export interface ButtonPlace {
  /** Offered on a trip that has been confirmed, too */
  lasting: readonly TicketButton[];
  /** The screen has another way to do it */
  hidden: readonly TicketButton[];
}

export const onSeatMap: ButtonPlace = { lasting: ['confirm', 'unconfirm', 'history'], hidden: ['update'] };
export const inTripUnit: ButtonPlace = { lasting: ['history'], hidden: [] };

/** In the order in which they are drawn. */
const rows: readonly Row[] = [
  { button: 'cancel', ability: 'cancel', isOffered: not(some(isSoldByMaker)) },
  { button: 'update', ability: 'update', isOffered: always },
  { button: 'pay', ability: 'pay', isOffered: not(isSettled) },
  { button: 'payQR', ability: 'pay', isOffered: all(not(isSettled), canTransfer) },
  { button: 'confirm', ability: 'confirm', isOffered: not(isConfirmed) },
  { button: 'unconfirm', ability: 'confirm', isOffered: isConfirmed },
  {
    button: 'board',
    isOffered: (selection) => selection.every((ticket) => isEnableBoarding(ticket.boardingStatus)),
  },
  { button: 'move', ability: 'move', isOffered: always },
  { button: 'exchange', ability: 'exchange', isOffered: always },
  {
    button: 'print',
    ability: 'print',
    isOffered: all(not(isLocked), (_, rules) => Boolean(rules.ePrintConfig?.isDisplay)),
  },
  {
    button: 'printPaid',
    ability: 'print',
    isOffered: all(not(isLocked), (_, rules) => Boolean(rules.ePrintSaveConfig?.isDisplay)),
  },
  { button: 'reopenPrinting', ability: 'open', isOffered: isLocked },
  { button: 'printTransit', isOffered: always },
  { button: 'history', isOffered: always },
];

/** They take money, which a cancelled trip must not. */
const forMoney: readonly TicketButton[] = ['pay', 'payQR', 'printPaid'];

/** What can be done with the selected tickets. Each action asks its own rule again when it is pressed. */
export function ticketButtons(
  selection: Selection,
  trip: TripState,
  user: TicketUser,
  rules: ButtonRules,
  { lasting, hidden }: ButtonPlace = onSeatMap,
): TicketButton[] {
  if (selection.length === 0) return [];
  return rows
    .filter(({ button }) => !hidden.includes(button))
    .filter(({ button }) => trip.closeStatus !== CloseStatus.CONFIRMED || lasting.includes(button))
    .filter(({ button }) => !isCancelledTrip(trip) || !forMoney.includes(button))
    .filter(({ ability, isOffered }) => (!ability || user.can(ability)) && isOffered(selection, rules))
    .map(({ button }) => button);
}

import { Right } from '@/core/rights';
import { CloseStatus, InfoStatus, TicketStatus, type TicketRecord, type TripRecord } from '@/domain/records';
import { isPastDeparture } from '@/domain/trips';
import type { TicketUser } from './access';
import { refuse, type Refusal, type RefusalText, type Selection, type TripState } from './outcomes';

type Rule = readonly [closeStatus: number, right: Right, text?: RefusalText];

const firstMissing = (rules: readonly Rule[], { closeStatus }: TripState, user: TicketUser): Refusal | undefined => {
  const rule = rules.find(([status, right]) => status === closeStatus && !user.isGranted(right));
  return rule && refuse(rule[2]);
};

const bookingRules: readonly Rule[] = [
  [CloseStatus.NOT_DEPARTED, Right.SELL_BEFORE_DEPARTURE, 'error_idled_ticket'],
  [CloseStatus.DEPARTED, Right.SELL_ON_DEPARTED, 'error_exported_ticket'],
  [CloseStatus.CONFIRMED, Right.VIEW_CONFIRMED],
];

/** Nothing is sold on a cancelled trip any more, and no money taken; its passengers are still looked after. */
export const isCancelledTrip = ({ infoStatus }: Partial<Pick<TripRecord, 'infoStatus'>>) =>
  infoStatus === InfoStatus.CANCELLED;

/** Why a user may not hold seats on a trip. */
export function bookingRefusal(
  trip: Pick<TripRecord, 'date' | 'time'> & TripState,
  user: TicketUser,
  now: number,
): Refusal | undefined {
  if (isCancelledTrip(trip)) return refuse('text_cancelled_trip');
  return isPastDeparture(trip, now) && !user.isGranted(Right.SELL_AFTER_TIME)
    ? refuse('error_after_ticket')
    : firstMissing(bookingRules, trip, user);
}

const viewRules: readonly Rule[] = [
  [CloseStatus.NOT_DEPARTED, Right.VIEW_BEFORE_DEPARTURE, 'error_view_idled_ticket'],
  [CloseStatus.DEPARTED, Right.VIEW_DEPARTED, 'error_view_exported_ticket'],
  [CloseStatus.CONFIRMED, Right.VIEW_CONFIRMED, 'error_view_confirmed_ticket'],
];

/** Why a user may not open a trip's tickets and passenger lists. */
export const viewRefusal = (trip: TripState, user: TicketUser) => firstMissing(viewRules, trip, user);

/** Only a right opens the seats of a trip that has been confirmed. */
export const isClosedTo = ({ closeStatus }: TripState, user: TicketUser) =>
  closeStatus === CloseStatus.CONFIRMED && !user.isGranted(Right.VIEW_CONFIRMED);

const hasCancelFee = ({ code, cancelFee }: TicketRecord) => code !== '' && cancelFee > 0;

const cancelBookedRules: readonly Rule[] = [
  [CloseStatus.NOT_DEPARTED, Right.CANCEL_BOOKED, 'error_cancel_idled_booked_ticket'],
  [CloseStatus.DEPARTED, Right.CANCEL_BOOKED_DEPARTED, 'error_cancel_exported_booked_ticket'],
];
const cancelPaidRules: readonly Rule[] = [
  [CloseStatus.NOT_DEPARTED, Right.CANCEL_PAID, 'error_cancel_idled_paid_ticket'],
  [CloseStatus.DEPARTED, Right.CANCEL_PAID_DEPARTED, 'error_cancel_exported_paid_ticket'],
];

/** A seat that is only held has no code yet. */
export const isHeld = ({ status, code }: Pick<TicketRecord, 'status' | 'code'>) =>
  status === TicketStatus.BOOKED && code === '';

/** What is issued without a charge counts as paid. */
export const isPaid = ({ status }: Pick<TicketRecord, 'status'>) =>
  status === TicketStatus.PAID || status === TicketStatus.NO_CHARGE;

/** Paid through the maker's channel, which alone can give the money back. */
export const isSoldByMaker = ({
  paymentInfo,
  tolvanPaymentInfo,
}: Pick<TicketRecord, 'paymentInfo' | 'tolvanPaymentInfo'>) =>
  paymentInfo === '7:ToLvAn:' && !tolvanPaymentInfo.startsWith('1:');

/** Why a user may not cancel these tickets. Seats that are only held pass. */
export function cancelRefusal(selection: Selection, trip: TripState, user: TicketUser): Refusal | undefined {
  const hasBooked = selection.some(({ status, code }) => status === TicketStatus.BOOKED && code !== '');
  const rules = [...(hasBooked ? cancelBookedRules : []), ...(selection.some(isPaid) ? cancelPaidRules : [])];
  const refusal = firstMissing(rules, trip, user);
  if (refusal) return refusal;
  return selection.some(hasCancelFee) && !user.isGranted(Right.CANCEL_WITH_FEE)
    ? refuse('error_cancel_cancel_fee_ticket')
    : undefined;
}

/** Whether a cancelled ticket may get a new seat: money that was paid for it may have been given back. */
export const isRestorable = (
  { paymentInfo, paymentSource }: Pick<TicketRecord, 'paymentInfo' | 'paymentSource'>,
  arePaidMoved: boolean,
) => arePaidMoved || paymentInfo === '' || paymentSource === 0;

const moveRules: readonly Rule[] = [
  [CloseStatus.NOT_DEPARTED, Right.MOVE_BEFORE_DEPARTURE, 'error_move_idled_ticket'],
  [CloseStatus.DEPARTED, Right.MOVE_DEPARTED, 'error_move_exported_ticket'],
];

/** Why a user may not move these tickets away; the selection goes with the refusal. */
export function moveRefusal(selection: Selection, trip: TripState, user: TicketUser): Refusal | undefined {
  const feeRefusal =
    selection.some(hasCancelFee) && !user.isGranted(Right.MOVE_WITH_CANCEL_FEE)
      ? refuse('error_move_cancel_fee_ticket')
      : undefined;
  const refusal = firstMissing(moveRules, trip, user) ?? feeRefusal;
  return refusal && { ...refusal, isSelectionDropped: true };
}

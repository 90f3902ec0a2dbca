import { Right } from '@/core/rights';
import { isBetweenDate } from '@/domain/dates';
import { CloseStatus, InfoStatus, TicketStatus, type TicketRecord, type TripRecord } from '@/domain/records';
import { isPastDeparture, wallClock } from '@/domain/trips';
import type { TicketUser } from './access';
import { wayRefusal } from './needs';
import { refuse, type Refusal, type Selection, type TripState } from './outcomes';

/** Nothing is sold on a cancelled trip any more, and no money taken; its passengers are still looked after. */
export const isCancelledTrip = ({ infoStatus }: Partial<Pick<TripRecord, 'infoStatus'>>) =>
  infoStatus === InfoStatus.CANCELLED;

/** The company says how far from today its users work. */
export const isOpenDate = (date: string, { dates }: TicketUser, now: number) =>
  date === wallClock(now).date || isBetweenDate(date, dates);

/** Why a user may not hold seats on a trip. */
export function bookingRefusal(
  trip: Pick<TripRecord, 'date' | 'time'> & TripState,
  user: TicketUser,
  now: number,
): Refusal | undefined {
  if (isCancelledTrip(trip)) return refuse('text_cancelled_trip');
  return (
    (isPastDeparture(trip, now) ? wayRefusal('holdLate', trip, user) : undefined) ??
    wayRefusal('hold', trip, user) ??
    (isOpenDate(trip.date, user, now) ? undefined : refuse('toast_not_permission'))
  );
}

/** Only a right opens the seats of a trip that has been confirmed. */
export const isClosedTo = ({ closeStatus }: TripState, user: TicketUser) =>
  closeStatus === CloseStatus.CONFIRMED && !user.isGranted(Right.VIEW_CONFIRMED);

const hasCancelFee = ({ code, cancelFee }: TicketRecord) => code !== '' && cancelFee > 0;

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
  return (
    (hasBooked ? wayRefusal('cancelBooked', trip, user) : undefined) ??
    (selection.some(isPaid) ? wayRefusal('cancelPaid', trip, user) : undefined) ??
    (selection.some(hasCancelFee) ? wayRefusal('cancelWithFee', trip, user) : undefined)
  );
}

/** Why a user may not move these tickets away; the selection goes with the refusal. */
export function moveRefusal(selection: Selection, trip: TripState, user: TicketUser): Refusal | undefined {
  const refusal =
    wayRefusal('move', trip, user) ??
    (selection.some(hasCancelFee) ? wayRefusal('moveWithFee', trip, user) : undefined);
  return refusal && { ...refusal, isSelectionDropped: true };
}

/**
 * Whether a cancelled ticket of a trip may get a new seat: it has to leave that trip's list, as one that moves, and money
 * that was paid for it may have been given back.
 */
export function isRestorable(ticket: TicketRecord, trip: TripState, user: TicketUser, arePaidMoved: boolean): boolean {
  const isUnpaid = ticket.paymentInfo === '' || ticket.paymentSource === 0;
  return (arePaidMoved || isUnpaid) && !moveRefusal([ticket], trip, user);
}

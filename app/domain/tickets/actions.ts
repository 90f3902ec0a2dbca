import type { CallingStatus } from '@/domain/records';
import type { TicketUser } from './access';
import { isEnableBoarding } from './boarding';
import { boardingFields } from './calls';
import { cancelRefusal, moveRefusal } from './gates';
import { entryOf, missing, refuse, type Outcome, type Selection, type TripState } from './outcomes';

export const cancelTickets = (selection: Selection, trip: TripState, user: TicketUser): Outcome =>
  missing(user, 'cancel') ?? cancelRefusal(selection, trip, user) ?? { kind: 'open', screen: 'TicketCancel' };

/** The first ticket decides for all whether they are confirmed or no longer so. */
export function confirmTickets(selection: Selection, user: TicketUser): Outcome {
  const isConfirmed = selection[0]?.isConfirmed ? 0 : 1;
  const tickets = selection.map((ticket) => entryOf(ticket, { is_opx_confirmed: isConfirmed }));
  return missing(user, 'confirm') ?? { kind: 'write', tickets };
}

/** Those who are aboard already stay out of it. */
export function boardTickets(selection: Selection, callingStatuses: readonly CallingStatus[]): Outcome {
  const boarding = selection.filter(({ boardingStatus }) => isEnableBoarding(boardingStatus));
  if (boarding.length === 0) return refuse('error_valid_boarding_ticket');
  const tickets = boarding.map((ticket) => entryOf(ticket, boardingFields(callingStatuses)));
  const yes = { kind: 'write', tickets, then: 'dropSelection' } as const;
  return { kind: 'ask', question: 'boarding', tickets: boarding, yes };
}

/** The tickets move one by one to the free seats that are tapped from now on. */
export const startMoving = (selection: Selection, trip: TripState, user: TicketUser): Outcome =>
  missing(user, 'move') ??
  (selection.length === 0 ? refuse() : undefined) ??
  moveRefusal(selection, trip, user) ?? { kind: 'start', mode: 'moving' };

/** Further seats would have to share the coupon. */
export function startAdding(selection: Selection, user: TicketUser): Outcome {
  const hasCoupon = selection.some(({ couponCode, couponValue }) => couponCode !== '' || couponValue !== 0);
  const refusal = missing(user, 'add') ?? (hasCoupon ? refuse('error_cancel_add_coupon_ticket') : undefined);
  return refusal ?? { kind: 'start', mode: 'adding' };
}

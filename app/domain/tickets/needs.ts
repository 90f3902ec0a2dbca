import { Right } from '@/core/rights';
import { CloseStatus } from '@/domain/records';
import type { TicketAbility, TicketUser } from './access';
import { refuse, type Refusal, type RefusalText, type TripState } from './outcomes';

/** What a seller wants to do about a trip's tickets, whatever button, list or notice leads there. */
export type SellerWay =
  | 'see'
  | 'hold'
  | 'holdLate'
  | 'pay'
  | 'cancelBooked'
  | 'cancelPaid'
  | 'cancelWithFee'
  | 'move'
  | 'moveWithFee'
  | 'arrive'
  | 'discount'
  | 'sellOnline';

type Need = ({ right: Right } | { ability: TicketAbility }) & {
  /** Only a trip of this close status asks for it. */
  on?: number;
  /** What is said to whoever lacks it. */
  text?: RefusalText;
};

/** What each way needs. Every door to it asks here, and so does the screen behind before it sends anything. */
const needs: Readonly<Record<SellerWay, readonly Need[]>> = {
  see: [
    { on: CloseStatus.NOT_DEPARTED, right: Right.VIEW_BEFORE_DEPARTURE, text: 'error_view_idled_ticket' },
    { on: CloseStatus.DEPARTED, right: Right.VIEW_DEPARTED, text: 'error_view_exported_ticket' },
    { on: CloseStatus.CONFIRMED, right: Right.VIEW_CONFIRMED, text: 'error_view_confirmed_ticket' },
  ],
  hold: [
    { on: CloseStatus.NOT_DEPARTED, right: Right.SELL_BEFORE_DEPARTURE, text: 'error_idled_ticket' },
    { on: CloseStatus.DEPARTED, right: Right.SELL_ON_DEPARTED, text: 'error_exported_ticket' },
    { on: CloseStatus.CONFIRMED, right: Right.VIEW_CONFIRMED },
  ],
  holdLate: [{ right: Right.SELL_AFTER_TIME, text: 'error_after_ticket' }],
  pay: [{ ability: 'pay', text: 'toast_not_permission' }],
  cancelBooked: [
    { on: CloseStatus.NOT_DEPARTED, right: Right.CANCEL_BOOKED, text: 'error_cancel_idled_booked_ticket' },
    { on: CloseStatus.DEPARTED, right: Right.CANCEL_BOOKED_DEPARTED, text: 'error_cancel_exported_booked_ticket' },
  ],
  cancelPaid: [
    { on: CloseStatus.NOT_DEPARTED, right: Right.CANCEL_PAID, text: 'error_cancel_idled_paid_ticket' },
    { on: CloseStatus.DEPARTED, right: Right.CANCEL_PAID_DEPARTED, text: 'error_cancel_exported_paid_ticket' },
  ],
  cancelWithFee: [{ right: Right.CANCEL_WITH_FEE, text: 'error_cancel_cancel_fee_ticket' }],
  move: [
    { on: CloseStatus.NOT_DEPARTED, right: Right.MOVE_BEFORE_DEPARTURE, text: 'error_move_idled_ticket' },
    { on: CloseStatus.DEPARTED, right: Right.MOVE_DEPARTED, text: 'error_move_exported_ticket' },
  ],
  moveWithFee: [{ right: Right.MOVE_WITH_CANCEL_FEE, text: 'error_move_cancel_fee_ticket' }],
  /** Onto a trip, from another one. */
  arrive: [{ on: CloseStatus.DEPARTED, right: Right.MOVE_TO_DEPARTED, text: 'error_move_to_exported_ticket' }],
  discount: [{ right: Right.DISCOUNT_TRIP, text: 'toast_not_permission' }],
  sellOnline: [{ right: Right.SELL_TRIP_ONLINE, text: 'toast_not_permission' }],
};

/** Why a user may not go this way on a trip. */
export function wayRefusal(way: SellerWay, { closeStatus }: TripState, user: TicketUser): Refusal | undefined {
  const isMet = (need: Need) => ('right' in need ? user.isGranted(need.right) : user.can(need.ability));
  const lacking = needs[way].find((need) => (need.on === undefined || need.on === closeStatus) && !isMet(need));
  return lacking && refuse(lacking.text);
}

import { Toast } from '@/core/dialogs';
import { strings } from '@/core/texts';
import { TicketStore } from '@/data/stores';
import { wayRefusal, type Refusal, type SellerWay, type TripState } from '@/domain/tickets';
import { ticketUser } from './user';

/** Says why an action on tickets is not done; some refusals are silent. */
export function tellRefusal({ text, isSelectionDropped }: Refusal) {
  if (isSelectionDropped) TicketStore.reset();
  if (text) Toast.show(strings(text));
}

/** Whether the signed-in user may go this way on a trip, for what is only drawn then. */
export const isOpenWay = (way: SellerWay, trip: TripState) => !wayRefusal(way, trip, ticketUser());

/** The same at a press: whoever may not is told why. */
export function passes(way: SellerWay, trip: TripState): boolean {
  const refusal = wayRefusal(way, trip, ticketUser());
  if (refusal) tellRefusal(refusal);
  return !refusal;
}

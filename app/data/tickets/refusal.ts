import { Toast } from '@/core/dialogs';
import { strings } from '@/core/texts';
import { TicketStore } from '@/data/stores';
import type { Refusal } from '@/domain/tickets';

/** Says why an action on tickets is not done; some refusals are silent. */
export function tellRefusal({ text, isSelectionDropped }: Refusal) {
  if (isSelectionDropped) TicketStore.reset();
  if (text) Toast.show(strings(text));
}

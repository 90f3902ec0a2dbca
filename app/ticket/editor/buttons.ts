import { Toast } from '@/core/dialogs';
import { strings } from '@/core/texts';
import { TicketStore } from '@/data/stores';
import type { TripTicket } from '@/domain/records';
import { answerFrom } from '@/ui/screen';
import type { Navigation } from '@/ui/screen';
import { track, type Desk } from './desk';
import { issue } from './document/issuing';
import { printDocuments } from './document/papers';
import { cancel, save } from './saving';

/** What the buttons do that send the form. Once it is done, `onDone` frees the way out and the screen closes. */
export function buttonsOf(desk: Desk, navigation: Navigation, onDone: () => void) {
  const { frame, sending, view } = desk;
  /** A user who has left the form meanwhile sees what has become of the tickets. */
  function close() {
    onDone();
    if (!answerFrom<'TicketDetail'>(navigation, true)) void TicketStore.reloadTicket();
  }
  return {
    async save() {
      const isPaying = view().mode === 'pay';
      const outcome = await sending.send(() => save(desk));
      if (outcome !== 'refused') track(`click_button_${isPaying ? 'pay' : 'update'}`, outcome !== 'invalid');
      if (outcome === 'invalid') void frame.showRefusal(view().errors);
      if (outcome !== 'saved') return;
      if (!isPaying) {
        void TicketStore.reloadTicket();
        Toast.show(strings('toast_ticket'));
      }
      close();
    },
    async issue() {
      const outcome = await sending.send(() => issue(desk));
      track('click_button_update', outcome !== 'invalid');
      if (outcome === 'invalid') void frame.showRefusal(view().errors);
    },
    print() {
      const { kind, known } = view().document;
      void printDocuments(
        kind,
        known.map(({ id }) => id),
      );
    },
    async cancel(tickets?: readonly TripTicket[]) {
      const outcome = await sending.send(() => cancel(desk, tickets));
      track('click_button_cancel');
      if (outcome === 'saved') close();
    },
  };
}

import { useRef, useState } from 'react';
import { Toast } from '@/core/dialogs';
import { answer } from '@/core/navigation';
import { strings } from '@/core/texts';
import { TicketStore } from '@/data/stores';
import type { Navigation } from '@/ui/screen';
import { track, type Desk } from './desk';
import { cancel, save, type SaveOutcome } from './saving';

/** The buttons that send the form: one request at a time, and the screen closes once it is done. */
export function useSending(desk: Desk, navigation: Navigation, onDone: () => void) {
  const isUnderWay = useRef(false);
  const [isBusy, setBusy] = useState(false);

  async function send(work: () => Promise<SaveOutcome>): Promise<SaveOutcome> {
    if (isUnderWay.current) return 'refused';
    isUnderWay.current = true;
    setBusy(true);
    const outcome = await work();
    isUnderWay.current = false;
    setBusy(false);
    return outcome;
  }
  /** Whoever has left the form meanwhile must not be sent back once more. */
  function close() {
    onDone();
    if (navigation.isFocused()) answer<'TicketDetail'>(true);
  }

  return {
    isBusy,
    async save() {
      const isPaying = desk.view().mode === 'pay';
      const outcome = await send(() => save(desk));
      if (outcome !== 'refused') {
        track(`click_button_${isPaying ? 'pay' : 'update'}`, outcome !== 'invalid');
      }
      if (outcome !== 'saved') return outcome;
      if (!isPaying) {
        void TicketStore.reloadTicket();
        Toast.show(strings('toast_ticket'));
      }
      close();
      return outcome;
    },
    async cancel() {
      const outcome = await send(() => cancel(desk));
      track('click_button_cancel');
      if (outcome === 'saved') close();
    },
  };
}

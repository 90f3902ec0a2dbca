import { useRef, useState } from 'react';
import { ask, type RouteName, type ParamOf } from '@/core/navigation';
import { KWBHandler } from '@/core/system';
import { trackerOf } from '@/core/tracking';
import { SessionStore, TicketStore } from '@/data/stores';
import { passes, type Passenger } from '@/data/tickets';
import { showOnMap } from '@/data/trips';
import type { TripTicket } from '@/domain/records';
import type { CallingPopupHandle } from './CallingStatusPopup';

export type PassengerAction = (passenger: Passenger) => void;
export type ListActions = ReturnType<typeof useListActions>['on'];

/** What was selected on the seat map is not acted on from a list. */
function selectAlone(ticket: TripTicket) {
  TicketStore.reset();
  TicketStore.select([ticket]);
}

/** Opens a screen that works on the selected tickets, with one of them. */
async function openFor<Name extends RouteName>(ticket: TripTicket, name: Name, param?: ParamOf<Name>) {
  selectAlone(ticket);
  const hasChanged = await ask(name, param);
  // It leaves the ticket selected, and the seat map would open with it.
  TicketStore.letGo(new Set([ticket.id]));
  if (hasChanged) void TicketStore.reloadTicket();
}

/** All that can be done with the passengers of one list; `screen` is its name in the usage statistics. */
export function useListActions(screen: string) {
  const popup = useRef<CallingPopupHandle>(null);
  const [on] = useState(() => {
    const track = trackerOf(screen);
    return {
      call({ phone }: Passenger) {
        void KWBHandler.dial(phone);
        track('click_button_call');
      },
      showSeat({ ticket }: Passenger) {
        showOnMap({ tickets: [ticket.id] });
        track('click_item');
      },
      noteCall({ ticket }: Passenger) {
        popup.current?.show(ticket);
      },
      edit({ ticket }: Passenger) {
        const { trip } = SessionStore;
        if (trip && passes('see', trip)) void openFor(ticket, 'TicketDetail', { mode: 'detail' });
      },
      openHistory({ ticket }: Passenger) {
        void openFor(ticket, 'TicketHistory');
        track('click_button_history');
      },
      /** The seat of a cancelled ticket may have been sold and cancelled again: only the ticket tells whose it is. */
      openOwnHistory({ ticket }: Passenger) {
        void ask('TicketHistory', { ids: [ticket.id] });
        track('click_button_history');
      },
      /** The user picks the new seat on the map. */
      restore({ ticket }: Passenger) {
        selectAlone(ticket);
        showOnMap({ tickets: [], move: true });
      },
    };
  });
  return { popup, on };
}

/*
 * Lists the cancelled tickets of the session trip by seat and decides for each row whether a
 * restore is offered. The drafts of the store are sorted, turned into passengers and wrapped with
 * their loading state, which `LoadedList` passes on to the list. `useListActions` supplies the
 * handlers.
 */
import { FlashList } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { AppSession } from '@/core/session';
import { SessionStore, TicketStore } from '@/data/stores';
import { passengersOf, ticketUser, type Passenger } from '@/data/tickets';
import { compareSeats } from '@/domain/seats';
import { isRestorable } from '@/domain/tickets';
import { KWBView } from '@/ui';
import { LoadedList } from '@/ui/load';
import { appStyles } from '@/ui/theme';
import { loadedTickets } from './loadedTickets';
import { CancelledItem } from './PassengerItem';
import { useListActions } from './useListActions';

const Gap = () => <KWBView define="space" style={appStyles.space} />;
/**
 * A ticket with an empty id is keyed by its position, so that two of them do not share one key.
 */
const keyOf = ({ ticket }: Passenger, index: number) => ticket.id || String(index);

/** The cancelled tickets of the session trip, which may get a new seat. */
export const CancelledPassengers = observer(function CancelledPassengers() {
  const { on } = useListActions('screen_eir_cancel');
  const arePaidMoved = Boolean(AppSession.systemConfig.allowMovePaidCanceledTicket);
  const { trip } = SessionStore;
  const user = ticketUser();
  // `sort` works in place, so it gets a copy and the drafts in the store keep their own order.
  const bySeat = [...TicketStore.drafts].sort((a, b) => compareSeats(a.seatInfo, b.seatInfo));
  return (
    <LoadedList loaded={loadedTickets(passengersOf(bySeat, trip))}>
      {(list) => (
        <FlashList
          {...list}
          keyExtractor={keyOf}
          renderItem={({ item }) => (
            <CancelledItem
              passenger={item}
              canRestore={trip !== undefined && isRestorable(item.ticket, trip, user, arePaidMoved)}
              on={on}
            />
          )}
          ItemSeparatorComponent={Gap}
        />
      )}
    </LoadedList>
  );
});

import { FlashList } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useDeferredValue, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { SessionStore, TicketStore } from '@/data/stores';
import { passengersOf, type Passenger } from '@/data/tickets';
import { calledWith } from '@/domain/tickets';
import { ChoiceChips, KWBView } from '@/ui';
import { LoadedList } from '@/ui/load';
import { appStyles } from '@/ui/theme';
import { CallingStatusPopup } from './CallingStatusPopup';
import { loadedTickets } from './loadedTickets';
import { PassengerItem } from './PassengerItem';
import { useListActions, type ListActions } from './useListActions';

const results = () => [
  { id: 0, name: strings('text_calling_status_zero') },
  { id: 1, name: strings('text_calling_status_positive') },
  { id: -1, name: strings('text_calling_status_negative') },
];

const Gap = () => <KWBView define="space" style={appStyles.space} />;

/**
 * The list keeps the passenger at its top in place. One who was called just now moves down among the others, where it
 * must not follow: whoever is to be called next is above.
 */
const keyOf = ({ ticket }: Passenger) => `${ticket.id} ${ticket.callingStatus}`;

interface CalledProps {
  /** The outcomes of the calls; nothing chosen means all. */
  chosen: readonly number[];
  on: ListActions;
}

const CalledPassengers = observer(function CalledPassengers({ chosen, on }: CalledProps) {
  const passengers = passengersOf(
    calledWith(TicketStore.tickets, chosen, AppSession.systemConfig.callingStatuses ?? []),
    SessionStore.trip,
  );
  return (
    <LoadedList loaded={loadedTickets(passengers)}>
      {(list) => (
        <FlashList
          {...list}
          keyExtractor={keyOf}
          renderItem={({ item }) => <PassengerItem passenger={item} on={on} />}
          ItemSeparatorComponent={Gap}
        />
      )}
    </LoadedList>
  );
});

const nothing: readonly number[] = [];

/** Everybody who travels on the session trip: those who are still to be called first. */
export const AllPassengers = observer(function AllPassengers() {
  const { popup, on } = useListActions('screen_eir_all');
  const [chosen, choose] = useState(nothing);
  const statuses = AppSession.systemConfig.callingStatuses ?? [];
  const hasGroups = statuses.some(({ status }) => status !== statuses[0]?.status);
  // A touched chip shows at once, its passengers a moment later.
  const wanted = useDeferredValue(hasGroups ? chosen : nothing);
  return (
    <View style={styles.page}>
      {hasGroups && (
        <KWBView define="content" style={styles.chips}>
          <ChoiceChips isSmall choices={results()} chosen={chosen} onChange={choose} />
        </KWBView>
      )}
      {/* Another choice begins at its top. */}
      <CalledPassengers key={String(wanted)} chosen={wanted} on={on} />
      <CallingStatusPopup ref={popup} />
    </View>
  );
});

const styles = StyleSheet.create({ page: { flex: 1 }, chips: { paddingVertical: 10, paddingHorizontal: 15 } });

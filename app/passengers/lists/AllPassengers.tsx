import { FlashList } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { TicketStore } from '@/data/stores';
import { passengersOf, type Passenger } from '@/data/tickets';
import { calledWith } from '@/domain/tickets';
import { ChoiceChips, KWBView } from '@/ui';
import { LoadedList } from '@/ui/load';
import { appStyles } from '@/ui/theme';
import { CallingStatusPopup } from './CallingStatusPopup';
import { loadedTickets } from './loadedTickets';
import { PassengerItem } from './PassengerItem';
import { useListActions } from './useListActions';

const results = () => [
  { id: 0, name: strings('text_calling_status_zero') },
  { id: 1, name: strings('text_calling_status_positive') },
  { id: -1, name: strings('text_calling_status_negative') },
];

const Gap = () => <KWBView define="space" style={appStyles.space} />;
const keyOf = ({ ticket }: Passenger, index: number) => ticket.id || String(index);

/** Everybody who travels on the session trip: those who are still to be called first. */
export default observer(function AllPassengers() {
  const { popup, on } = useListActions('screen_eir_all');
  const [chosen, choose] = useState<readonly number[]>([]);
  const statuses = AppSession.systemConfig.callingStatuses ?? [];
  const hasGroups = statuses.some(({ status }) => status !== statuses[0]?.status);
  const passengers = passengersOf(calledWith(TicketStore.tickets, hasGroups ? chosen : [], statuses));
  return (
    <View style={styles.page}>
      {hasGroups && (
        <KWBView define="content" style={styles.chips}>
          <ChoiceChips choices={results()} chosen={chosen} onChange={choose} />
        </KWBView>
      )}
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
      <CallingStatusPopup ref={popup} />
    </View>
  );
});

const styles = StyleSheet.create({ page: { flex: 1 }, chips: { padding: 10 } });

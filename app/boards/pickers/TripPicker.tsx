import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { answer } from '@/core/navigation';
import { strings } from '@/core/texts';
import { SessionStore, TicketStore } from '@/data/stores';
import { InfoStatus, type TripRecord } from '@/domain/records';
import { tripKey } from '@/domain/trips';
import { ItemList, KWBContainer } from '@/ui';
import { LoadedList, loadedOf } from '@/ui/load';
import { renderHeaderBackImage, useScreen, type ScreenProps } from '@/ui/screen';

const tripMap = { value: 'id', text: 'time', subtext: 'name' } as const;

/** A planned trip has no id of its own: two routes may leave at the same time. */
const rowOf = (trip: TripRecord) => ({ id: tripKey(trip), time: trip.pickUpTime || trip.time, name: trip.name, trip });

/** Tickets that are being moved, or come back on another trip, stay selected. */
function choose(trip: TripRecord) {
  if (!TicketStore.moving && !TicketStore.rounding) TicketStore.reset();
  SessionStore.setTrip(trip);
  answer<'TripPicker'>(true);
}

/** The trips of the chosen day and route. A tap sells the seats of one. */
export default observer(function TripPicker({ navigation, route }: ScreenProps) {
  useScreen({
    navigation,
    route,
    setOptions: () => navigation.setOptions({ headerLeft: renderHeaderBackImage }),
  });
  useEffect(() => void (SessionStore.trips.length > 0 ? SessionStore.fetchSession() : SessionStore.reload()), []);
  const { trip, trips } = SessionStore;
  const open = trips.filter(({ infoStatus }) => infoStatus !== InfoStatus.CANCELLED);
  return (
    <KWBContainer style={styles.list}>
      <LoadedList
        loaded={loadedOf(SessionStore, open)}
        empty={{ text: strings('text_no_departure'), onRetry: () => void SessionStore.reload() }}
      >
        {({ data, refreshControl }) => (
          <ItemList
            source={data.map(rowOf)}
            map={tripMap}
            picked={trip ? [rowOf(trip)] : []}
            refreshControl={refreshControl}
            onPress={(row) => choose(row.trip)}
          />
        )}
      </LoadedList>
    </KWBContainer>
  );
});

const styles = StyleSheet.create({ list: { paddingTop: 10 } });

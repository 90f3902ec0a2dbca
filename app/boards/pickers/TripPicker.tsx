import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { answer } from '@/core/navigation';
import { strings } from '@/core/texts';
import { SessionStore, TicketStore } from '@/data/stores';
import { InfoStatus, type TripRecord } from '@/domain/records';
import { tripKey } from '@/domain/trips';
import { EmptyState, ItemList, KWBContainer } from '@/ui';
import { Loading } from '@/ui/load';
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

function load() {
  if (SessionStore.trips.length === 0) SessionStore.setRefreshing(true);
  void SessionStore.fetchSession();
}

/** The trips of the chosen day and route. A tap sells the seats of one. */
export default observer(function TripPicker({ navigation, route }: ScreenProps) {
  useScreen({
    navigation,
    route,
    setOptions: () => navigation.setOptions({ headerLeft: renderHeaderBackImage }),
  });
  useEffect(load, []);
  const { trip, failure, refreshing } = SessionStore;
  const trips = SessionStore.trips.filter(({ infoStatus }) => infoStatus !== InfoStatus.CANCELLED);
  if (trips.length === 0) {
    return (
      <KWBContainer>
        {refreshing ? (
          <Loading />
        ) : (
          <View style={styles.empty}>
            <EmptyState failure={failure} text={strings('text_no_departure')} onRetry={load} />
          </View>
        )}
      </KWBContainer>
    );
  }
  return (
    <KWBContainer style={{ paddingTop: 10 }}>
      <ItemList
        source={trips.map(rowOf)}
        map={tripMap}
        picked={trip ? [rowOf(trip)] : []}
        onPress={(row) => choose(row.trip)}
      />
    </KWBContainer>
  );
});

const styles = StyleSheet.create({ empty: { flex: 1, justifyContent: 'center' } });

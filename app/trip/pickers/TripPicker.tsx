import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { answer } from '@/core/navigation';
import { SessionStore, TicketStore } from '@/data/stores';
import { InfoStatus, type TripRecord } from '@/domain/records';
import { ItemList, KWBContainer } from '@/ui';
import { renderHeaderBackImage, useScreen, type ScreenProps } from '@/ui/screen';

const tripMap = { value: 'id', text: 'time', subtext: 'name' } as const;


/** Tickets that are being moved, or come back on another trip, stay selected. */
function choose(trip: TripRecord) {
  if (!TicketStore.moving && !TicketStore.rounding) TicketStore.reset();
  SessionStore.setTrip(trip);
  answer(true);
}

/** The trips of the chosen day and route. A tap sells the seats of one. */
export default observer(function TripPicker({ navigation, route }: ScreenProps) {
  useScreen({
    navigation,
    route,
    setOptions: () => navigation.setOptions({ headerLeft: renderHeaderBackImage }),
  });
  useEffect(() => void SessionStore.fetchSession(), []);
  const { trip } = SessionStore;
  return (
    <KWBContainer style={{ paddingTop: 10 }}>
      <ItemList
        source={SessionStore.trips.filter(({ infoStatus }) => infoStatus !== InfoStatus.CANCELLED)}
        map={tripMap}
        renderText={({ time, pickUpTime }) => pickUpTime || time}
        picked={trip ? [trip] : []}
        onPress={choose}
      />
    </KWBContainer>
  );
});

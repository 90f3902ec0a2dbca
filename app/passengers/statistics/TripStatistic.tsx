import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { unasked } from '@/core/latest';
import { strings } from '@/core/texts';
import { SessionStore, TicketStore } from '@/data/stores';
import { KWBSync } from '@/data/sync';
import { TripFigures, useOfficeSales } from '@/trip/figures';
import { tripHeader } from '@/trip/header';
import { EmptyState, KWBContainer, KWBScrollView, KWBText } from '@/ui';
import { PullToRefresh } from '@/ui/load';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { TripInformation } from './TripInformation';

/** Its record counts what was sold: with every ticket that a colleague sells it is read again, as the tickets are. */
const followSales = () =>
  reaction(
    () => TicketStore.tickets,
    () => void unasked(SessionStore.fetchSession),
    { fireImmediately: true },
  );

/** What runs the session trip, how full it is, and who sold its seats. */
export default observer(function TripStatistic({ navigation, route }: ScreenProps) {
  useScreen<'TripStatistic'>({ navigation, route, setOptions: () => navigation.setOptions(tripHeader) });
  const { trip, refreshing } = SessionStore;
  const sales = useOfficeSales(trip);
  useEffect(followSales, []);

  /** The tickets follow live messages by themselves. */
  async function refresh() {
    SessionStore.setRefreshing(true);
    await KWBSync.syncTemplate();
    await SessionStore.fetchSession();
    void sales.reload();
  }

  return (
    <KWBContainer>
      {trip ? (
        <KWBScrollView
          autoFocus={false}
          contentContainerStyle={{ padding: 15, gap: 15 }}
          refreshControl={<PullToRefresh refreshing={refreshing} onRefresh={() => void refresh()} />}
        >
          <TripInformation trip={trip} />
          {trip.isContract && <KWBText as="title">{strings('text_statistic_trip')}</KWBText>}
          <TripFigures trip={trip} sales={sales} />
        </KWBScrollView>
      ) : (
        <EmptyState text={strings('text_no_departure')} />
      )}
    </KWBContainer>
  );
});

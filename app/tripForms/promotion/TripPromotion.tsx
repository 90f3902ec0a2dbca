import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { RootNavigation } from '@/core/navigation';
import { strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { TripStore } from '@/data/stores';
import { isOpenWay } from '@/data/tickets';
import { CloseStatus, InfoStatus, type TripRecord } from '@/domain/records';
import { isPastDeparture, tripKey } from '@/domain/trips';
import type { TripTabProps } from '@/trip/tab';
import { EmptyState, KWBText } from '@/ui';
import { Loading, PullToRefresh, StaleNotice } from '@/ui/load';
import { TripCampaignCard } from './TripCampaignCard';
import { FareCard } from './FareCard';

const track = trackerOf('screen_trip_promotion');

const isOpen = (trip: TripRecord) =>
  !isPastDeparture(trip, Date.now()) &&
  trip.closeStatus === CloseStatus.NOT_DEPARTED &&
  trip.infoStatus !== InfoStatus.CANCELLED;

/** Reads the fares of the trip shown, and tells how that went. */
function useFares(trip: TripRecord | undefined) {
  const subject = trip ? tripKey(trip) : '';
  const [read, setRead] = useState({ subject: '', isFailed: false });
  const [isReading, setReading] = useState(false);
  async function reload() {
    setReading(true);
    const outcome = await TripStore.fetchFare();
    setRead({ subject, isFailed: outcome === 'failed' });
    setReading(false);
  }
  useEffect(() => {
    void TripStore.fetchFare().then((outcome) => setRead({ subject, isFailed: outcome === 'failed' }));
  }, [subject]);
  return { reload: () => void reload(), isReading, isRead: read.subject === subject, isFailed: read.isFailed };
}

/** What passengers pay on the trip worked on, and the campaigns that lower it. */
export default observer(function TripPromotion({ getDefaultParam }: TripTabProps) {
  const { target: trip, fares, seatFares } = TripStore;
  const { reload, isReading, isRead, isFailed } = useFares(trip);
  if (!trip) return <EmptyState text={strings('text_no_departure')} />;
  if (seatFares.length === 0 && !isRead) return <Loading />;

  if (seatFares.length === 0 && isFailed) {
    return <EmptyState text={strings('message_alert_no_connection')} isRetrying={isReading} onRetry={reload} />;
  }

  function create() {
    const { imgbb, slack, form } = getDefaultParam();
    track('click_button_campaign');
    RootNavigation.navigate('TripDiscount', { mode: 'create', imgbb, slack, form });
  }
  const isPriced = fares.length > 0 && seatFares.length > 0;
  return (
    <ScrollView
      contentContainerStyle={styles.page}
      refreshControl={<PullToRefresh refreshing={isReading} onRefresh={reload} />}
    >
      <KWBText as="heading">{strings('text_manage_price_and_promotion')}</KWBText>
      {isFailed && seatFares.length > 0 && (
        <StaleNotice text={strings('message_alert_no_connection')} onPress={reload} />
      )}
      <FareCard key={tripKey(trip)} fares={seatFares} />
      <TripCampaignCard
        campaigns={seatFares[0]?.campaigns ?? []}
        onPress={({ id }) => {
          track('click_item_campaign');
          RootNavigation.navigate('TripDiscount', { mode: 'detail', campaignId: String(id) });
        }}
        onNew={isPriced && isOpen(trip) && isOpenWay('discount', trip) ? create : undefined}
      />
    </ScrollView>
  );
});

const styles = StyleSheet.create({ page: { padding: 15, gap: 20 } });

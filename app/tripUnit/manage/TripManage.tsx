import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { TicketStore, TripStore } from '@/data/stores';
import { compareSeats } from '@/domain/seats';
import { seatCodes } from '@/trip/actions/summary';
import { SeatStore } from '@/trip/store';
import { TextSheet } from '@/trip/writing/TextSheet';
import { EmptyState, KWBActionSheet, KWBText } from '@/ui';
import { afterFrame } from '@/ui/afterFrame';
import { ListSheet } from '@/ui/form';
import { PullToRefresh, StaleNotice } from '@/ui/load';
import { nextSurface } from '@/ui/overlay';
import { appStyles, useColors } from '@/ui/theme';
import { SeatGrid } from '../grid/SeatGrid';
import { refresh } from '../life';
import { TicketPanel } from '../panel/TicketPanel';
import { CountPanel } from './CountPanel';
import { UnitStore } from '../store';
import { PAGE_EDGE } from './measures';
import { actionSheet, choiceSheet, noteSheet } from './sheets';
import { StatusRow } from './StatusRow';

/** Passengers whose seats this bus lacks stand nowhere on the canvas. The seat map lists them, to be moved. */
const Misplaced = observer(function Misplaced() {
  const { danger } = useColors();
  const { incorrect } = SeatStore.occupancy?.cells ?? {};
  if (!incorrect || incorrect.size === 0) return null;
  return (
    <KWBText style={[appStyles.subtext, { color: danger }]}>
      {`${strings('text_list_incorrect')}: ${seatCodes([...incorrect.keys()].sort(compareSeats))}`}
    </KWBText>
  );
});

/** The seats may be older than those of the service; or nobody knows who sits where. */
const Seats = observer(function Seats() {
  const { loaded, failure, refreshing } = TicketStore;
  if (!loaded && failure) {
    return <EmptyState failure={failure} isRetrying={refreshing} onRetry={() => void TicketStore.reload()} />;
  }
  if (SeatStore.plan.floors.length === 0) return <EmptyState text={strings('text_no_seat_plan')} />;
  return (
    <View style={styles.seats}>
      {failure && !refreshing && (
        <StaleNotice text={strings('message_alert_no_connection')} onPress={() => void TicketStore.reload()} />
      )}
      <Misplaced />
      <SeatGrid />
    </View>
  );
});

/** Follows the stores by itself, so that a reload draws nothing else anew. */
const Pull = observer(function Pull(props: object) {
  return <PullToRefresh {...props} refreshing={TripStore.refreshing || TicketStore.refreshing} onRefresh={refresh} />;
});

/** What the panel of picked seats takes from a short page, it takes from the top: the seats stay in sight. */
function useSeatsInSight() {
  const page = useRef<ScrollView>(null);
  const onLayout = () => {
    const hasPicked = UnitStore.shown.picked.length > 0;
    // Another seat comes to lie under the finger.
    nextSurface();
    afterFrame(() => (hasPicked ? page.current?.scrollToEnd() : page.current?.scrollTo({ y: 0 })));
  };
  return { ref: page, onLayout };
}

/** Where the trip stands, who sits where, and all that can be done about it. */
export const TripManage = observer(function TripManage() {
  const { target: trip } = TripStore;
  const page = useSeatsInSight();
  if (!trip) return <EmptyState text={strings('text_no_departure')} />;
  return (
    <View style={styles.tab}>
      <ScrollView {...page} contentContainerStyle={styles.page} refreshControl={<Pull />}>
        <StatusRow trip={trip} />
        <CountPanel trip={trip} />
        <Seats />
      </ScrollView>
      <TicketPanel />
      <KWBActionSheet ref={actionSheet} />
      <ListSheet ref={choiceSheet} />
      <TextSheet ref={noteSheet} />
    </View>
  );
});

const styles = StyleSheet.create({
  tab: { flex: 1 },
  page: { flexGrow: 1, padding: PAGE_EDGE, paddingBottom: 0, gap: 8 },
  seats: { flexGrow: 1, flexBasis: 0, minHeight: 230, gap: 6 },
});

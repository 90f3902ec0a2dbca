import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { TicketStore, TripStore } from '@/data/stores';
import { compareSeats } from '@/domain/seats';
import { seatCodes } from '@/trip/actions/summary';
import { SeatStore } from '@/trip/store';
import { TextSheet } from '@/trip/writing/TextSheet';
import { EmptyState, KWBActionSheet, KWBText } from '@/ui';
import { ListSheet } from '@/ui/form';
import { PullToRefresh, StaleNotice } from '@/ui/load';
import { appStyles, useColors } from '@/ui/theme';
import { SeatGrid } from '../grid/SeatGrid';
import { refresh } from '../life';
import { TicketPanel } from '../panel/TicketPanel';
import { CountPanel } from './CountPanel';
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
    <>
      {failure && !refreshing && (
        <StaleNotice text={strings('message_alert_no_connection')} onPress={() => void TicketStore.reload()} />
      )}
      <Misplaced />
      <SeatGrid />
    </>
  );
});

/** Follows the stores by itself, so that a reload draws nothing else anew. */
const Pull = observer(function Pull(props: object) {
  return <PullToRefresh {...props} refreshing={TripStore.refreshing || TicketStore.refreshing} onRefresh={refresh} />;
});

/** Where the trip stands, who sits where, and all that can be done about it. */
export const TripManage = observer(function TripManage() {
  const { target: trip } = TripStore;
  if (!trip) return <EmptyState text={strings('text_no_departure')} />;
  return (
    <View style={styles.tab}>
      <ScrollView contentContainerStyle={styles.page} refreshControl={<Pull />}>
        <StatusRow trip={trip} />
        <CountPanel trip={trip} />
        <View style={styles.seats}>
          <Seats />
        </View>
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
  seats: { flexGrow: 1, flexBasis: 0, minHeight: 230 },
});

import { FlashList } from '@shopify/flash-list';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { KWBHandler } from '@/core/system';
import { strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { SessionStore, TicketStore } from '@/data/stores';
import type { TripRecord } from '@/domain/records';
import { SeatKeyUtil } from '@/domain/seats';
import { toColor } from '@/domain/tickets';
import { Bold, EmptyState, KWBContainer, KWBText, Separator } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { appStyles, colors, useScheme } from '@/ui/theme';
import { passengerRows, type PassengerRow } from './rows';

const track = trackerOf('screen_ticket_list');

function call(phone: string) {
  track('click_button_call');
  void KWBHandler.openUrl(`tel:${phone}`);
}

interface SummaryProps {
  seat: string;
  count: number;
  trip: TripRecord | undefined;
}

function Summary({ seat, count, trip }: SummaryProps) {
  const { time = '', date = '', name = '' } = trip ?? {};
  return (
    <View style={[appStyles.row, styles.summary]}>
      <View style={styles.seat}>
        <View style={styles.tag}>
          <KWBText style={[appStyles.title, styles.code]}>{seat}</KWBText>
        </View>
        <KWBText define="text" style={appStyles.heading}>
          <Bold>{String(count)}</Bold> {strings('text_ticket').toLowerCase()}
        </KWBText>
      </View>
      <View style={styles.trip}>
        <KWBText define="text" style={appStyles.heading}>
          {strings('text_belong_into_trip')} <Bold>{time}</Bold> {strings('text_date')}{' '}
          <Bold>{DateUtil.convertLocal(date)}</Bold>
        </KWBText>
        <KWBText define="text" style={appStyles.heading}>
          {strings('text_route')} <Bold>{name}</Bold>
        </KWBText>
      </View>
    </View>
  );
}

function Passenger({ row }: { row: PassengerRow }) {
  const { ticket, phone, name, isMasked, from, to, arrival } = row;
  const scheme = useScheme();
  const { eSeatStyle } = toColor(ticket, scheme, colors);
  return (
    <View style={styles.passenger}>
      <View style={styles.who}>
        <View style={[styles.dot, eSeatStyle]} />
        <KWBText as="text" style={styles.name}>
          {isMasked || phone === '' ? (
            phone
          ) : (
            <KWBText accessibilityRole="link" define="highlight" onPress={() => call(phone)}>
              {phone}
            </KWBText>
          )}
          {` - ${name}`}
        </KWBText>
      </View>
      <KWBText define="text" style={appStyles.heading}>{`${strings('text_short_pick_up')}: ${from}`}</KWBText>
      <KWBText define="text" style={appStyles.heading}>{`${strings('text_short_drop_off')}: ${to}`}</KWBText>
      <KWBText as="subtext">{arrival}</KWBText>
    </View>
  );
}

const keyOf = ({ ticket }: PassengerRow, index: number) => ticket.id || String(index);

/** Everybody who has one seat of the trip, each on a stretch of their own. */
export default function TicketList({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'TicketList'>({ navigation, route });
  // The map may go on to another trip meanwhile: both stay as they were opened.
  const [{ trip, rows }] = useState(() => {
    const onSeat = TicketStore.tickets.filter(({ seatInfo }) => seatInfo === defaultParam.seatInfo);
    return { trip: SessionStore.trip, rows: passengerRows(onSeat, SessionStore.trip) };
  });
  useEffect(() => () => TicketStore.reset(), []);
  return (
    <KWBContainer>
      <Summary seat={SeatKeyUtil.getCode(rows[0]?.ticket.seatInfo ?? '')} count={rows.length} trip={trip} />
      <Separator />
      <FlashList
        data={rows}
        keyExtractor={keyOf}
        renderItem={({ item }) => <Passenger row={item} />}
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={EmptyState}
      />
    </KWBContainer>
  );
}

const styles = StyleSheet.create({
  summary: { alignItems: 'flex-start', gap: 15, padding: 15 },
  seat: { alignItems: 'center', gap: 5 },
  tag: {
    minWidth: 50,
    minHeight: 43,
    alignItems: 'center',
    padding: 10,
    borderRadius: 4,
    backgroundColor: colors.inactiveTagColor,
  },
  code: { color: colors.primaryTextColor },
  trip: { flex: 1, gap: 5 },
  passenger: { padding: 15, gap: 5 },
  who: { flexDirection: 'row', gap: 10 },
  dot: { width: 10, height: 10, borderRadius: 5, marginTop: 7 },
  name: { flex: 1 },
});

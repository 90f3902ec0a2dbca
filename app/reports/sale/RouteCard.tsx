/*
 * Shows how the seats of one route sell on a day, with a track for booked and paid seats and a
 * table of trips that can be unfolded. The table is mounted at the first unfolding and then stays
 * mounted, with a flag that tells it whether to show. That way a card that nobody opens reads no
 * trips, and an opened one keeps its table's state while it is folded.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RouteSales } from '@/domain/reports';
import { percentOf } from '@/domain/trips';
import { Bold, KWBAction, KWBIcon, KWBShadow, KWBText, KWBView } from '@/ui';
import { appStyles, colors, metrics, useColors } from '@/ui/theme';
import { TripTable } from './TripTable';

/**
 * The date is not shown on the card; it is passed on to the table, which reads the trips of that
 * day.
 */
interface RouteCardProps {
  route: RouteSales;
  date: string;
}

/** The seats of a route on one day, and its trips once they are asked for. */
export const RouteCard = memo(function RouteCard({ route, date }: RouteCardProps) {
  const { background, link, hide } = useColors();
  const [isOpen, setOpen] = useState(false);
  // Turns true at the first press and is not set back, so it decides whether the table is mounted,
  // while the other flag decides whether it is visible.
  const [wasOpen, setWasOpen] = useState(false);
  const { name, total, sold, free, booked, paid, trips } = route;
  // Both are parts of all seats, not of the sold ones. With 40 seats, 10 booked and 20 paid, the
  // track is filled for 25% and 50%, and the last quarter keeps its ground colour.
  const [bookedShare, paidShare] = [percentOf(booked, total), percentOf(paid, total)];

  const toggle = () => {
    // If the table were unmounted on folding instead, its hook would start afresh each time and
    // could not fall back on trips that it has read before.
    setOpen(!isOpen);
    setWasOpen(true);
  };
  return (
    <KWBShadow style={[styles.card, { backgroundColor: background }]}>
      <Bold as="text">{name}</Bold>
      <View style={styles.row}>
        <KWBText as="heading">
          Đã bán <Bold>{sold}</Bold> / {total} ghế
        </KWBText>
        <Bold as="heading">{percentOf(sold, total)}%</Bold>
      </View>
      <View style={[styles.track, { backgroundColor: hide }]}>
        <View style={{ width: `${bookedShare}%`, backgroundColor: colors.cherryHint }} />
        <View style={{ width: `${paidShare}%`, backgroundColor: colors.orange }} />
      </View>
      <View style={styles.row}>
        <KWBText as="heading">
          Đặt chỗ <Bold>{booked}</Bold>
        </KWBText>
        <KWBText as="heading">
          Thanh toán <Bold>{paid}</Bold>
        </KWBText>
        <KWBText as="heading">
          Trống <Bold>{free}</Bold>
        </KWBText>
      </View>
      <KWBView define="divider" style={[styles.row, styles.foot]}>
        <KWBText as="heading">{trips} chuyến</KWBText>
        <KWBAction
          title={isOpen ? 'Thu gọn' : 'Xem chi tiết'}
          style={styles.fold}
          titleStyle={styles.action}
          iconRight={<KWBIcon name={isOpen ? 'chevron-up-outline' : 'chevron-down-outline'} size={16} color={link} />}
          onPress={toggle}
        />
      </KWBView>
      {wasOpen && <TripTable date={date} routeId={route.routeId} isOpen={isOpen} />}
    </KWBShadow>
  );
});

/**
 * The track hides what runs over its edge, so shares that add up to more than 100% do not leave
 * the card.
 */
const styles = StyleSheet.create({
  card: { padding: 12, gap: 8 },
  row: { ...appStyles.row, flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 10 },
  track: { flexDirection: 'row', height: 8, borderRadius: 4, overflow: 'hidden' },
  action: { fontSize: metrics.normalText },
  fold: { gap: 4 },
  foot: { borderTopWidth: 1, paddingTop: 4 },
});

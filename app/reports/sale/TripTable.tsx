import { memo, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { timeUntil, type TripSales } from '@/domain/reports';
import { percentOf } from '@/domain/trips';
import { KWBRollView, KWBSkeleton, KWBText, KWBView } from '@/ui';
import { useLoad } from '@/ui/load';
import { appStyles, colors, fonts, useColors } from '@/ui/theme';
import { Unread } from '../parts/Unread';
import { readTrips } from './readSeats';

interface TripTableProps {
  date: string;
  routeId: string;
  isOpen: boolean;
}

const headers = ['Chuyến', 'Tỉ lệ', 'Đã bán', 'Trống', 'Khởi hành sau'];

function TripRow({ trip, left }: { trip: TripSales; left: string | undefined }) {
  const { hide } = useColors();
  const { time, isEnhanced, total, sold, free } = trip;
  const share = percentOf(sold, total);
  return (
    <KWBView define="divider" style={[styles.row, styles.line, !left && styles.departed]}>
      <KWBText as="heading" style={styles.time}>
        {time}
        {isEnhanced && <KWBText style={styles.bold}> TC</KWBText>}
      </KWBText>
      <View style={styles.share}>
        <View style={[styles.track, { backgroundColor: hide }]}>
          <View style={[styles.fill, { width: `${Math.min(share, 100)}%` }]} />
        </View>
        <KWBText as="heading">{share}%</KWBText>
      </View>
      <KWBText as="heading" style={styles.sold}>
        {sold}/{total}
      </KWBText>
      <KWBText as="heading" style={styles.free}>
        {free}
      </KWBText>
      <KWBText as="heading" style={styles.left}>
        {left ?? 'Đã khởi hành'}
      </KWBText>
    </KWBView>
  );
}

/** The trips of a route. They are read each time that the table is unfolded. */
export const TripTable = memo(function TripTable({ date, routeId, isOpen }: TripTableProps) {
  const trips = useLoad(`${date} ${routeId}`, () => readTrips(date, routeId));
  const wasOpen = useRef(isOpen);
  const { reload } = trips;
  useEffect(() => {
    if (isOpen && !wasOpen.current) void reload();
    wasOpen.current = isOpen;
  }, [isOpen, reload]);

  if (!isOpen) return null;
  if (trips.state === 'loading' || trips.isReloading) {
    return (
      <KWBSkeleton style={styles.bones}>
        {headers.slice(2).map((name) => (
          <View key={name} style={styles.bone} />
        ))}
      </KWBSkeleton>
    );
  }
  const now = Date.now();
  return (
    <>
      {trips.state === 'ready' && (
        <KWBRollView>
          <View>
            <KWBView define="search" style={styles.row}>
              {headers.map((title, index) => (
                <KWBText key={title} as="blockquote" allowFontScaling={false} style={columns[index]}>
                  {title}
                </KWBText>
              ))}
            </KWBView>
            {trips.data.data.map((trip) => {
              const leaves = DateUtil.millisecond(`${date} ${trip.time}`, 'YYYY-MM-DD HH:mm');
              return <TripRow key={trip.time} trip={trip} left={timeUntil(leaves, now)} />;
            })}
          </View>
        </KWBRollView>
      )}
      {trips.failure && <Unread failure={trips.failure} onRetry={() => void reload()} />}
    </>
  );
});

const styles = StyleSheet.create({
  row: { ...appStyles.row, minHeight: 36, gap: 6 },
  line: { borderTopWidth: 1 },
  departed: { opacity: 0.5 },
  time: { width: 62, paddingLeft: 4 },
  share: { ...appStyles.row, width: 74, gap: 4 },
  sold: { width: 48 },
  free: { width: 34 },
  left: { width: 92 },
  bold: { fontFamily: fonts.bold },
  track: { width: 32, height: 6, borderRadius: 3, overflow: 'hidden' },
  fill: { height: '100%', backgroundColor: colors.orange },
  bones: { gap: 8 },
  bone: { height: 28, borderRadius: 4 },
});

const columns = [styles.time, styles.share, styles.sold, styles.free, styles.left];

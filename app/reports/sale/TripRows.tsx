/*
 * Draws the table of a route's trips, with the header apart from the rows. The rows are mounted in
 * portions, frame by frame, so that a long list does not hold up the unfolding, while the room for
 * all of them is reserved from the start. Each departure is compared with one moment taken at
 * mounting, and trips that have left are faded. Header and rows take their widths from the same
 * styles, which keeps the columns aligned.
 */
import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { timeUntil, type TripSales } from '@/domain/reports';
import { percentOf } from '@/domain/trips';
import { Bold, KWBText, KWBView } from '@/ui';
import { afterFrame } from '@/ui/afterFrame';
import { appStyles, colors, LOCKED, useColors } from '@/ui/theme';

/**
 * Each new portion draws the parent again. Rows that stand already get the same trip and the same
 * text, so memo lets them be skipped.
 */
const TripRow = memo(function TripRow({ trip, left }: { trip: TripSales; left: string | undefined }) {
  const { hide } = useColors();
  const { time, isEnhanced, total, sold, free } = trip;
  // The text shows the share as it is, but the fill is cut at 100%, so an oversold trip can read
  // more than a full bar.
  const share = percentOf(sold, total);
  return (
    <KWBView define="divider" style={[styles.row, styles.line, !left && styles.departed]}>
      <KWBText as="heading" allowFontScaling={false} style={styles.time}>
        {time}
        {isEnhanced && <Bold> TC</Bold>}
      </KWBText>
      <View style={styles.share}>
        <KWBText as="heading" allowFontScaling={false}>
          {share}%
        </KWBText>
        <View style={[styles.track, { backgroundColor: hide }]}>
          <View style={[styles.fill, { width: `${Math.min(share, 100)}%` }]} />
        </View>
      </View>
      <KWBText as="heading" allowFontScaling={false} style={styles.sold}>
        {sold}/{total}
      </KWBText>
      <KWBText as="heading" allowFontScaling={false} style={styles.free}>
        {free}
      </KWBText>
      <KWBText as="heading" allowFontScaling={false} style={styles.left}>
        {left ?? 'Đã khởi hành'}
      </KWBText>
    </KWBView>
  );
});

/** So many rows are drawn within one picture of the screen. */
const PORTION = 4;

/** The first rows stand at once, the others follow picture by picture into the room that is kept for them. */
export function TripRows({ trips, date }: { trips: readonly TripSales[]; date: string }) {
  // With 10 trips the count goes 4, 8, 12 and stops there, as 12 covers them all; slicing past the
  // end does no harm.
  const [count, setCount] = useState(PORTION);
  // The function itself is passed, so React calls it once at mounting. The times left therefore do
  // not count down; they are worked out anew when the rows are mounted again, as after folding and
  // unfolding.
  const [now] = useState(Date.now);
  const isWhole = count >= trips.length;
  // What afterFrame returns is given to React as the cleanup of the effect. Each larger count
  // starts the next step, until the list is whole.
  useEffect(() => (isWhole ? undefined : afterFrame(() => setCount(count + PORTION))), [count, isWhole]);
  return (
    <View style={{ minHeight: trips.length * ROW }}>
      {trips.slice(0, count).map((trip, index) => {
        // At 06:10 a trip of 05:00 the same day has no time left, so its row is faded and says
        // that it has departed, while one of 23:00 shows "16g50ph".
        const leaves = DateUtil.millisecond(`${date} ${trip.time}`, 'YYYY-MM-DD HH:mm');
        // A second bus may leave at the same time.
        return <TripRow key={index} trip={trip} left={timeUntil(leaves, now)} />;
      })}
    </View>
  );
}

/**
 * The least height of a row, and the room kept for each trip: 10 trips reserve 360 before they are
 * all drawn. Were the two to differ, the page would shift while the rows come in.
 */
const ROW = 36;

const styles = StyleSheet.create({
  row: { ...appStyles.row, minHeight: ROW, gap: 4 },
  line: { borderTopWidth: 1 },
  departed: { opacity: LOCKED },
  time: { width: 66, paddingLeft: 2 },
  share: { width: 38, gap: 2 },
  sold: { width: 44 },
  free: { width: 38 },
  /** What the phone leaves; on a small one the words stand below each other. */
  left: { flex: 1 },
  track: { width: 32, height: 4, borderRadius: 2, overflow: 'hidden' },
  fill: { height: '100%', backgroundColor: colors.orange },
});

/**
 * Must stay below the styles, which it reads as soon as the module is loaded. The order is that of
 * the cells in a row.
 */
const columns = [
  { title: 'Chuyến', style: styles.time },
  { title: 'Tỉ lệ', style: styles.share },
  { title: 'Đã bán', style: styles.sold },
  { title: 'Trống', style: styles.free },
  { title: 'Khởi hành sau', style: styles.left },
];

export const TripHeader = () => (
  <KWBView define="search" style={styles.row}>
    {columns.map(({ title, style }) => (
      <KWBText key={title} as="blockquote" allowFontScaling={false} style={style}>
        {title}
      </KWBText>
    ))}
  </KWBView>
);

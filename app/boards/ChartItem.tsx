import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import type { OccupancyStatistic } from '@/domain/trips';
import { KWBPieChart, KWBText } from '@/ui';
import { appStyles, colors, fonts, metrics, useColors } from '@/ui/theme';
import { percent } from './figures';

const states = [
  ['exported', 'text_exported', undefined],
  ['confirmed', 'text_confirmed', colors.orange],
  ['enhanced', 'text_enhanced', colors.green],
  ['canceled', 'text_canceled', colors.smoke],
] as const;

const RING = 130;
const HOLE = 0.75;
const sliceColors = [colors.yellow, colors.pink, colors.lightGray] as const;

/** The trips of a day by their state, and how its seats are sold. */
export const ChartItem = memo(function ChartItem({ chart }: { chart: OccupancyStatistic }) {
  const { primary, gray, divider } = useColors();
  const { sum, totalSeats, totalActualSeats, totalPaidSeats, totalBookedSeats } = chart;
  const shareOf = (seats: number) => (totalActualSeats > 0 ? percent(seats / totalActualSeats) : 0);
  const [paid, booked] = [shareOf(totalPaidSeats), shareOf(totalBookedSeats)];
  const [paidColor, bookedColor, emptyColor] = sliceColors;
  const legend = [
    ['text_paid', totalPaidSeats, paidColor],
    ['text_booked', totalBookedSeats, bookedColor],
    ['text_empty', totalActualSeats - totalPaidSeats - totalBookedSeats, emptyColor],
    ['text_lock', totalSeats - totalActualSeats, gray],
  ] as const;
  return (
    <View style={[styles.card, { borderColor: divider }]}>
      <View style={styles.states}>
        {states.map(([state, label, color = primary]) => (
          <View key={state} style={styles.state}>
            <KWBText define="text" style={styles.count}>
              {chart[state]}
            </KWBText>
            <View style={[styles.bar, { backgroundColor: gray }]}>
              <View style={[styles.part, { width: `${(100 * chart[state]) / sum}%`, backgroundColor: color }]} />
            </View>
            <KWBText as="blockquote" numberOfLines={1}>
              {strings(label)}
            </KWBText>
          </View>
        ))}
      </View>
      <View style={styles.seats}>
        <View style={styles.ring}>
          {/* An oversold day has no empty seats, and is sold all around. */}
          <KWBPieChart
            widthAndHeight={RING}
            series={[paid, booked, Math.max(100 - paid - booked, 0)]}
            sliceColor={sliceColors}
            coverRadius={HOLE}
            style={StyleSheet.absoluteFill}
          />
          <KWBText define="text" style={styles.share}>
            {shareOf(totalPaidSeats + totalBookedSeats)}
            <KWBText style={styles.sign}>%</KWBText>
          </KWBText>
        </View>
        <View style={styles.legend}>
          {legend.map(([label, seats, color]) => (
            <View key={label} style={styles.entry}>
              <View style={[styles.dot, { backgroundColor: color, borderColor: divider }]} />
              <KWBText define="text" style={appStyles.subtext}>
                <KWBText style={{ fontFamily: fonts.bold }}>{seats}</KWBText>
                {` ${strings(label).toLowerCase()}`}
              </KWBText>
            </View>
          ))}
        </View>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  card: { marginHorizontal: 15, marginBottom: 10, padding: 12, gap: 15, borderWidth: 1, borderRadius: 8 },
  states: { flexDirection: 'row', gap: 10 },
  state: { flex: 1, gap: 4 },
  count: { fontFamily: fonts.bold, fontSize: metrics.largeText },
  bar: { height: 4, borderRadius: 2, overflow: 'hidden' },
  part: { height: 4 },
  seats: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  ring: { width: RING, height: RING, alignItems: 'center', justifyContent: 'center' },
  share: { fontFamily: fonts.bold, fontSize: metrics.megaLargeText },
  sign: { fontSize: metrics.normalText },
  legend: { flex: 1, gap: 8 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 12, height: 12, borderRadius: 6, borderWidth: 1 },
});

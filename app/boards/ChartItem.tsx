import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import type { OccupancyStatistic } from '@/domain/trips';
import { SeatRing } from '@/trip/figures';
import { KWBText } from '@/ui';
import { colors, fonts, metrics, useColors } from '@/ui/theme';

const states = [
  ['exported', 'text_exported', undefined],
  ['confirmed', 'text_confirmed', colors.orange],
  ['enhanced', 'text_enhanced', colors.green],
  ['canceled', 'text_canceled', colors.smoke],
] as const;

const RING = 130;

/** The trips of a day by their state, and how its seats are sold. */
export const ChartItem = memo(function ChartItem({ chart }: { chart: OccupancyStatistic }) {
  const { primary, gray, divider } = useColors();
  const { sum, totalSeats, totalActualSeats: capacity, totalPaidSeats: paid, totalBookedSeats: booked } = chart;
  const seats = { paid, booked, empty: capacity - paid - booked, locked: totalSeats - capacity, capacity };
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
            <KWBText as="blockquote" numberOfLines={2}>
              {strings(label)}
            </KWBText>
          </View>
        ))}
      </View>
      <SeatRing seats={seats} size={RING} />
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
});

import { StyleSheet, View } from 'react-native';
import { strings, type TextKey } from '@/core/texts';
import { percentOf, type SeatFigures } from '@/domain/trips';
import { Bold, KWBPieChart, KWBText } from '@/ui';
import { colors, fonts, metrics, useColors } from '@/ui/theme';

const HOLE = 0.75;
const sliceColors = [colors.seatPaidColor, colors.seatInfoBookedColor, colors.lightGray] as const;

/** "● 12 đã thanh toán" */
export function Legend({ label, count, color }: { label: TextKey; count: number; color: string }) {
  const { divider } = useColors();
  return (
    <View style={styles.entry}>
      <View style={[styles.dot, { backgroundColor: color, borderColor: divider }]} />
      <KWBText as="subtext" style={styles.shrink}>
        <Bold>{count}</Bold>
        {` ${strings(label).toLowerCase()}`}
      </KWBText>
    </View>
  );
}

/** How the seats of one trip or of many are sold. */
export function SeatRing({ seats, size }: { seats: SeatFigures; size: number }) {
  const { hide } = useColors();
  const { paid, booked, empty, locked, capacity } = seats;
  const [paidShare, bookedShare] = [percentOf(paid, capacity), percentOf(booked, capacity)];
  const [paidColor, bookedColor, emptyColor] = sliceColors;
  return (
    <View style={styles.seats}>
      <View style={[styles.ring, { width: size, height: size }]}>
        {/* What is oversold has no empty seats, and is sold all around. */}
        <KWBPieChart
          widthAndHeight={size}
          series={[paidShare, bookedShare, Math.max(100 - paidShare - bookedShare, 0)]}
          sliceColor={sliceColors}
          coverRadius={HOLE}
          style={StyleSheet.absoluteFill}
        />
        <KWBText define="text" style={styles.share}>
          {percentOf(paid + booked, capacity)}
          <KWBText style={styles.sign}>%</KWBText>
        </KWBText>
      </View>
      <View style={styles.legend}>
        <Legend label="text_paid" count={paid} color={paidColor} />
        <Legend label="text_booked" count={booked} color={bookedColor} />
        <Legend label="text_empty" count={empty} color={emptyColor} />
        <Legend label="text_lock" count={locked} color={hide} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  seats: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  ring: { alignItems: 'center', justifyContent: 'center' },
  share: { fontFamily: fonts.bold, fontSize: metrics.megaLargeText },
  sign: { fontSize: metrics.normalText },
  legend: { flex: 1, gap: 8 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 12, height: 12, borderRadius: 6, borderWidth: 1 },
  shrink: { flexShrink: 1 },
});

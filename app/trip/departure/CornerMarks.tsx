import { StyleSheet, View } from 'react-native';
import type { ShownTrip } from '@/domain/trips';
import { KWBIcon, KWBText } from '@/ui';
import { colors, fonts, metrics, useColors } from '@/ui/theme';

/** How far the marks stand out above a card and beside it. */
export const MARKS_BEYOND = 10;

interface CornerMarksProps {
  trip: Pick<ShownTrip, 'isGoodsOnly' | 'isEnhanced' | 'isContract'>;
  /** Where the card itself does not say that its bus is rented out. */
  marksContract: boolean;
}

/** Over the top right corner of a trip: for goods alone, added to the timetable, rented out. */
export function CornerMarks({ trip, marksContract }: CornerMarksProps) {
  const { tertiary, grey0, hide, background } = useColors();
  const { isGoodsOnly, isEnhanced } = trip;
  const isRented = trip.isContract && marksContract;
  if (!isGoodsOnly && !isEnhanced && !isRented) return null;
  return (
    <View pointerEvents="none" style={styles.marks}>
      {isGoodsOnly && (
        <View style={[styles.goods, { backgroundColor: background }]}>
          <KWBIcon name="cube-outline" size={16} color={tertiary} />
        </View>
      )}
      {isEnhanced && (
        <KWBText
          allowFontScaling={false}
          style={[styles.mark, { color: grey0, borderColor: grey0, backgroundColor: hide }]}
        >
          TC
        </KWBText>
      )}
      {isRented && (
        <KWBText allowFontScaling={false} style={[styles.mark, styles.rented]}>
          HĐ
        </KWBText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  marks: { position: 'absolute', top: -MARKS_BEYOND, right: -MARKS_BEYOND / 2, flexDirection: 'row', gap: 2 },
  goods: { borderRadius: 4, padding: 1 },
  mark: {
    overflow: 'hidden',
    paddingHorizontal: 3,
    borderWidth: 1,
    borderRadius: 4,
    fontFamily: fonts.medium,
    fontSize: metrics.tinyText,
  },
  rented: { color: colors.purple, borderColor: colors.purple, backgroundColor: colors.purpleHint },
});

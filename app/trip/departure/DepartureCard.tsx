import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';
import { SessionStore } from '@/data/stores';
import type { ShownTrip } from '@/domain/trips';
import { KWBText } from '@/ui';
import { colors, fonts, metrics, useColors } from '@/ui/theme';
import { CornerMarks } from './CornerMarks';
import { OccupancyBar } from './OccupancyBar';
import { MARK, ToneMark } from './ToneMark';

interface DepartureCardProps {
  trip: ShownTrip;
  /** Tells the card from those beside it: the plate on one route, else the route. */
  caption: string;
  isChosen?: boolean;
  /** Its width, at least. */
  style?: StyleProp<ViewStyle>;
  /** What else the card says, below. */
  children?: ReactNode;
  onPress: () => void;
  onLongPress?: () => void;
}

/** A trip as a small card: when it leaves, how full it is, and what is special about it. */
export const DepartureCard = observer(function DepartureCard(props: DepartureCardProps) {
  const { trip, caption, isChosen = false, style, children, onPress, onLongPress } = props;
  const { background, primary, divider } = useColors();
  const { isStageMode } = SessionStore;
  const saysMore = isStageMode || caption !== '' || trip.isContract || trip.note !== '';
  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-selected={isChosen}
      activeOpacity={0.6}
      style={[styles.card, { backgroundColor: background, borderColor: isChosen ? primary : divider }, style]}
      onPress={onPress}
      onLongPress={onLongPress}
    >
      <OccupancyBar trip={trip} style={styles.bar}>
        <ToneMark tone={trip.tone} style={styles.tone} />
        <KWBText allowFontScaling={false} style={[styles.time, trip.isCancelled && styles.cancelled]}>
          {trip.time}
        </KWBText>
        <View style={styles.places}>
          <KWBText allowFontScaling={false} style={styles.sold}>
            {trip.sold}
          </KWBText>
          <KWBText allowFontScaling={false} style={styles.capacity}>{`|${trip.capacity}`}</KWBText>
        </View>
      </OccupancyBar>
      {saysMore && (
        <View style={[styles.line, (isStageMode || trip.isContract) && styles.wrap]}>
          {isStageMode && (
            <KWBText define="subtext" numberOfLines={1} style={styles.caption}>
              {`(${trip.departure})`}
            </KWBText>
          )}
          <KWBText define="text" numberOfLines={1} style={styles.caption}>
            {caption}
          </KWBText>
          {!isStageMode && trip.isContract && (
            <KWBText allowFontScaling={false} numberOfLines={1} style={styles.rented}>
              XE HĐ
            </KWBText>
          )}
          {!isStageMode && !trip.isContract && trip.note !== '' && (
            <KWBText define="text" numberOfLines={1} style={styles.note}>
              {trip.note}
            </KWBText>
          )}
        </View>
      )}
      {children}
      <CornerMarks trip={trip} marksContract={isStageMode} />
    </TouchableOpacity>
  );
});

/** On the narrowest phones three cards stand beside each other: also with large texts there is room for both numbers. */
const { isNarrow } = metrics;

/** The height of a line of numbers. */
const LINE = 20;

const styles = StyleSheet.create({
  card: { minHeight: 54, borderWidth: 2, borderRadius: 8 },
  bar: {
    height: 25,
    paddingLeft: MARK + (isNarrow ? 1 : 2),
    paddingRight: isNarrow ? 2 : 5,
    gap: isNarrow ? 2 : 5,
    borderTopLeftRadius: 6,
    borderTopRightRadius: 6,
  },
  tone: { position: 'absolute', left: 0, top: 0, bottom: 0 },
  time: {
    fontFamily: fonts.bold,
    fontSize: isNarrow ? metrics.smallText : metrics.normalText,
    color: colors.primaryTextColor,
  },
  cancelled: { textDecorationLine: 'line-through' },
  // Where there is no room for both, the capacity falls out of sight: the number of sold seats is never cut.
  places: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    alignItems: 'flex-start',
    height: LINE,
    overflow: 'hidden',
  },
  sold: {
    lineHeight: LINE,
    fontFamily: fonts.bold,
    fontSize: metrics.smallText,
    color: colors.primaryTextColor,
  },
  capacity: { lineHeight: LINE, fontFamily: fonts.light, fontSize: metrics.tinyText, color: colors.metricTextColor },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 5,
    paddingTop: 5,
    paddingHorizontal: 5,
    minHeight: 25,
  },
  // What a narrow card has no room for beside the rest stands below, and stays whole. Lines that may wrap are slow to draw.
  wrap: { flexWrap: 'wrap' },
  caption: { flexShrink: 1, fontFamily: fonts.medium, fontSize: metrics.smallText },
  // What tells the card from others stays whole before the note does.
  note: { flex: 1, textAlign: 'right', fontFamily: fonts.regular, fontSize: metrics.smallText },
  rented: {
    marginLeft: 'auto',
    overflow: 'hidden',
    paddingHorizontal: 4,
    borderRadius: 4,
    fontFamily: fonts.medium,
    fontSize: metrics.tinyText,
    color: colors.purple,
    backgroundColor: colors.purpleHint,
  },
});

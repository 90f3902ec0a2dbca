/*
 * Draws one large number with its unit or stars, and a mark for how it compares with the days
 * before. The figures are worked out once and shared by the number, the stars and the mark. The
 * room decides the layout: the mark stands above the unit beside the number, or on a line of its
 * own below.
 */
import { StyleSheet, View } from 'react-native';
import { FormatUtil } from '@/core/numbers';
import { numberOfChart, unitOf, type NumberFigures } from '@/domain/reports';
import { KWBIcon, KWBRating, KWBText } from '@/ui';
import { useFrame } from '@/ui/overlay';
import { colors, fonts, metrics, readableOn, useColors } from '@/ui/theme';
import type { DrawingProps } from './drawing';

const directions = {
  up: { sign: '▲', color: colors.increaseTextColor },
  down: { sign: '▼', color: colors.decreaseTextColor },
} as const;

function TrendMark({ trend, change }: NumberFigures) {
  const { background } = useColors();
  // A number that stayed the same gets a short grey bar in place of an arrow.
  if (trend === 'same') return <View style={styles.same} />;
  if (trend === 'new') {
    return <KWBIcon type="material-community" name="infinity" size={18} color={colors.idleTextColor} />;
  }
  // Past this line the trend is up or down, the two keys that directions has.
  if (!trend) return null;
  const { sign, color } = directions[trend];
  // The arrow carries the sign, so the number is shown without it: a fall of -12 reads ▼12%. Only
  // the number's colour is fitted to the background.
  return (
    <KWBText style={[styles.change, { color: readableOn(background, color) }]}>
      <KWBText style={{ color }}>{sign}</KWBText>
      {FormatUtil.formatNumber(Math.abs(change))}%
    </KWBText>
  );
}

/** On phones less wide, half a card has no room for a change beside its number. */
const ROOMY = 375;

/** One number, and how it has changed. */
export function NumberFigure({ card, answer: { info, now, before } }: DrawingProps) {
  const figures = numberOfChart(now, before, card);
  const { width } = useFrame();
  // A half card on a screen 360 wide is tight; at 375 it is not, and a whole card never is.
  const isTight = card.isHalf && width < ROOMY;
  const trend = <TrendMark {...figures} />;
  const unit = card.isRating ? (
    <KWBRating isReadOnly showRating={false} size={14} value={figures.value} />
  ) : (
    <KWBText as="blockquote">{(unitOf(now, card.metric) ?? info).unit}</KWBText>
  );
  return (
    <View>
      <View style={[styles.line, isTight && !card.isRating && styles.tight]}>
        <KWBText as="text" allowFontScaling={false} style={styles.value}>
          {FormatUtil.formatNumber(figures.value)}
        </KWBText>
        {isTight ? (
          unit
        ) : (
          <View>
            {trend}
            {unit}
          </View>
        )}
      </View>
      {isTight && trend}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  tight: { alignItems: 'baseline', columnGap: 4 },
  value: { fontFamily: fonts.bold, fontSize: metrics.megaLargeText },
  change: { fontFamily: fonts.medium, fontSize: metrics.smallText },
  same: { width: 14, height: 4, marginVertical: 7, borderRadius: 2, backgroundColor: colors.idleTextColor },
});

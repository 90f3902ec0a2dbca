/*
 * Draws a chart's shares as a ring and lists their names beside it, each with a swatch. Ring and
 * list are made from the same array, so a slice and its name share one colour.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { SLICES, slicesOfChart } from '@/domain/reports';
import { KWBText } from '@/ui';
import { LabelledRing } from '@/ui/charts/LabelledRing';
import { appStyles, colors, useColors } from '@/ui/theme';
import type { DrawingProps } from './drawing';

const SIZE = 164;

/** The shares of a whole, beside their names. */
export function PieFigure({ card, answer: { now } }: DrawingProps) {
  const { hide } = useColors();
  // The palette is for the first SLICES entries. An entry after them takes the muted colour, and
  // so does one for which the palette has no colour at its index.
  const slices = slicesOfChart(now, card, strings('text_other')).map(({ name, value, share }, index) => ({
    name,
    value,
    label: `${share}%`,
    color: index < SLICES ? (colors.pieColor[index] ?? hide) : hide,
  }));
  // Without slices there is neither a ring nor an empty list.
  if (slices.length === 0) return null;
  return (
    <View style={styles.row}>
      <LabelledRing size={SIZE} slices={slices} />
      <View style={styles.names}>
        {slices.map(({ name, color }, index) => (
          <View key={index} style={styles.name}>
            <View style={[styles.swatch, { backgroundColor: color }]} />
            <KWBText as="heading" numberOfLines={2} style={styles.text}>
              {name}
            </KWBText>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // On a narrow phone the names go below the ring.
  row: { ...appStyles.row, flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
  names: { flexGrow: 1, flexBasis: 160, gap: 8 },
  name: { ...appStyles.row, gap: 6 },
  swatch: { width: 14, height: 14, borderRadius: 3 },
  text: { flex: 1 },
});

/*
 * Draws bars stacked from several columns, with a table below that lists the first of them and
 * serves as the legend. The card's metrics set the order of everything: the parts of a bar, their
 * colours, the table's heads and its values all go by the index of the column. A change to that
 * order therefore moves them together.
 */
import { StyleSheet, View } from 'react-native';
import { FormatUtil } from '@/core/numbers';
import { strings } from '@/core/texts';
import { stacksOfChart, unitOf } from '@/domain/reports';
import { KWBText, KWBView } from '@/ui';
import { Stacks } from '@/ui/charts/Stacks';
import { useFrame } from '@/ui/overlay';
import { appStyles, colors } from '@/ui/theme';
import type { DrawingProps } from './drawing';

/** So many of the bars stand in the table, too. */
const LISTED = 10;

/** Bars made of several parts, and the first of them as a table. */
export function StackFigure({ card: { metrics: columns = [] }, answer: { now } }: DrawingProps) {
  // The drawing gets the frame's width less EDGES, so 390 leaves 340. The 50 is the page's padding
  // of 15 and the card's of 10, on both sides; if either changes, EDGES has to follow.
  const { width } = useFrame();
  const stacks = stacksOfChart(now, columns);
  if (stacks.length === 0) return null;
  // When unitOf finds nothing for a column, spreading undefined adds nothing: the column keeps its
  // colour and its place, but has no label or unit.
  const series = columns.map((column, index) => ({
    column,
    color: colors.stackedBarColor[index] ?? colors.rankColor,
    ...unitOf(now, column),
  }));
  // Twelve stacks give ten rows and a last one of dots, with a cell for place, name and each
  // column so that it lines up with the rows above. Exactly ten give no dots. A value missing at a
  // column's index is shown as 0.
  return (
    <>
      <Stacks stacks={stacks} colors={series.map(({ color }) => color)} width={width - EDGES} />
      <View>
        <KWBView define="search" style={styles.row}>
          <KWBText as="blockquote" style={styles.place}>
            {strings('text_no')}
          </KWBText>
          <KWBText as="blockquote" style={styles.name}>
            {strings('text_name')}
          </KWBText>
          {series.map(({ column, color, label }) => (
            <View key={column} style={[styles.value, styles.head]}>
              <View style={[styles.swatch, { backgroundColor: color }]} />
              <KWBText as="blockquote">{label}</KWBText>
            </View>
          ))}
        </KWBView>
        {stacks.slice(0, LISTED).map(({ name, values }, index) => (
          <KWBView key={index} define="divider" style={[styles.row, styles.line]}>
            <KWBText as="heading" style={styles.place}>
              {index + 1}
            </KWBText>
            <KWBText as="heading" style={styles.name}>
              {name}
            </KWBText>
            {series.map(({ column, unit }, at) => (
              <KWBText key={column} as="heading" style={styles.value}>
                {FormatUtil.formatNumber(values[at] ?? 0)}
                <KWBText as="blockquote"> {unit}</KWBText>
              </KWBText>
            ))}
          </KWBView>
        ))}
        {stacks.length > LISTED && (
          <KWBView define="divider" style={[styles.row, styles.line]}>
            {[styles.place, styles.name, ...series.map(() => styles.value)].map((style, index) => (
              <KWBText key={index} as="heading" style={style}>
                ...
              </KWBText>
            ))}
          </KWBView>
        )}
      </View>
    </>
  );
}

/** Around the drawing: the page's and the card's. */
const EDGES = 50;

const styles = StyleSheet.create({
  row: { ...appStyles.row, minHeight: 36, paddingVertical: 4, gap: 6 },
  line: { borderTopWidth: 1 },
  head: { ...appStyles.row, justifyContent: 'flex-end', gap: 4 },
  place: { width: 24, textAlign: 'center' },
  /** A word without an end is broken, too. */
  name: { flex: 1 },
  value: { width: 70, textAlign: 'right' },
  swatch: { width: 10, height: 10, borderRadius: 2 },
});

import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { KWBText } from '../basics/KWBText';
import { KWBView } from '../basics/KWBView';
import { appStyles, colors } from '../theme';

export interface Bar {
  name: string;
  value: number;
  /** The value as the user reads it. */
  label: string;
}

interface BarsProps {
  bars: readonly Bar[];
  color: string;
}

const GRID = [0, 25, 50, 75, 100] as const;

/** The bars whose label stands inside: those longer than half the average one. */
export function longBars(bars: readonly Bar[]): ReadonlySet<Bar> {
  const least = bars.reduce((sum, { value }) => sum + value, 0) / bars.length / 2;
  return new Set(bars.filter(({ value }) => value > least));
}

/** A ranking: lying bars below each other, each beside its name. */
export const Bars = memo(function Bars({ bars, color }: BarsProps) {
  const longest = Math.max(...bars.map(({ value }) => value), 0);
  const long = longBars(bars);
  return (
    <View>
      {bars.map((bar, index) => {
        const width = `${longest > 0 ? (Math.max(bar.value, 0) / longest) * 100 : 0}%` as const;
        const isLong = long.has(bar);
        return (
          <View key={index} style={styles.row}>
            <KWBText as="heading" style={styles.name}>
              {bar.name}
            </KWBText>
            <View style={styles.area}>
              {GRID.map((place) => (
                <KWBView key={place} define="stroke" style={[styles.line, { left: `${place}%` }]} />
              ))}
              {/* What of a label does not fit into its bar goes on in the colour of texts. */}
              {isLong && (
                <KWBText aria-hidden as="heading" numberOfLines={1} style={[styles.label, styles.inside]}>
                  {bar.label}
                </KWBText>
              )}
              <View style={[styles.bar, { width, backgroundColor: color }]}>
                {isLong && (
                  <KWBText numberOfLines={1} style={[appStyles.heading, styles.label, styles.inside, styles.onBar]}>
                    {bar.label}
                  </KWBText>
                )}
              </View>
              {!isLong && (
                <KWBText as="heading" numberOfLines={1} style={styles.label}>
                  {bar.label}
                </KWBText>
              )}
            </View>
          </View>
        );
      })}
    </View>
  );
});

const HEIGHT = 22;
const LABEL = 200;

const styles = StyleSheet.create({
  row: { ...appStyles.row, minHeight: 36, gap: 8 },
  name: { width: '44%', textAlign: 'right', paddingVertical: 4 },
  area: { flex: 1, flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  line: { position: 'absolute', top: 0, bottom: 0, width: 1, opacity: 0.5 },
  bar: { minHeight: HEIGHT, overflow: 'hidden' },
  label: { lineHeight: HEIGHT, paddingLeft: 4 },
  /** Browsers would cut a single line to the length of its bar. */
  inside: { position: 'absolute', left: 0, width: LABEL, maxWidth: LABEL },
  /** Makes its bar as high as itself. */
  onBar: { position: 'relative', color: colors.black },
});

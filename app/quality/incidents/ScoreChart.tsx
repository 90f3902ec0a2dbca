/*
 * Draws the scores in two layers: an SVG with grid, steps and dots, and over it native views for
 * the numbers and the last marker. Both use the positions from `chartPoints`, so the drawing has
 * to keep the same width and origin as the view around it. An unknown score is an undefined point,
 * which gets no dot or number and breaks the line. The periods are labelled below in equal
 * columns.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Line } from 'react-native-svg';
import { bandOf } from '@/domain/quality';
import { percentText } from '@/reports';
import { KWBImage, KWBText } from '@/ui';
import { appStyles, colors, fonts, useColors } from '@/ui/theme';
import { dotPictures } from './pictures';
import { chartPoints, periodLabel, type ChartPoint } from './scoreLine';

interface ScoreChartProps {
  /** The first day of each half month. */
  periods: readonly string[];
  /** Their scores in per cent, as far as they are known. */
  values: readonly (number | undefined)[];
  /** Of the last score */
  color: string;
  /**
   * Width of the drawing and of the view around it alike; one unit of the SVG is thus one unit of
   * layout.
   */
  width: number;
}

const HEIGHT = 170;
/**
 * Room for a number above a point: at this height it starts at 30 - 10 - 18 = 2, still inside the
 * view.
 */
const TOP = 30;
/** Below the lowest points, which would else be cut off. */
const BOTTOM = 14;
/**
 * Half of it, 13, hangs below a last point on the ground line and fits into `BOTTOM`.
 */
const MARKER = 26;
const LABEL = { height: 18, distance: 10 };

/** The score of several half months as a line: grey up to the last step, which has the colour of what it led to. */
export function ScoreChart({ periods, values, color, width }: ScoreChartProps) {
  const { divider, background } = useColors();
  const points = chartPoints(values, { width, height: HEIGHT, top: TOP });
  // Undefined if the last score is unknown; the upright line and the marker are then left out.
  // Otherwise it is the very object in `points`, so `point !== last` can tell it by identity.
  const last = points.at(-1);
  const column = width / periods.length;
  return (
    <View style={{ width }}>
      <Svg width={width} height={HEIGHT + BOTTOM}>
        {periods.map((period, index) => {
          // One line per period, spread evenly from `HEIGHT` up to `TOP`. Six periods give steps
          // of 140 / 5 = 28: 170, 142 and so on to 30. There must be at least two periods, as one
          // would divide by zero.
          const y = HEIGHT - (index * (HEIGHT - TOP)) / (periods.length - 1);
          return <Line key={period} x2={width} y1={y} y2={y} stroke={divider} strokeDasharray="4 4" />;
        })}
        {last && <Line x1={last.x} x2={last.x} y2={HEIGHT} stroke={divider} />}
        {points.slice(1).map((to, index) => {
          // `slice(1)` shifts the index by one, so this is the point before `to`.
          const from = points[index];
          // Six points make five steps, of which the last has index 4, or 6 - 2.
          const isLast = index === points.length - 2;
          // A gap at either end drops the step, so one unknown score in the middle takes two steps
          // away.
          if (!from || !to) return null;
          return (
            <Line
              key={to.x}
              x1={from.x}
              y1={from.y}
              x2={to.x}
              y2={to.y}
              stroke={isLast ? color : colors.cinder}
              strokeWidth={2}
              strokeDasharray={isLast ? '6 4' : undefined}
            />
          );
        })}
        {points.map(
          (point) =>
            point &&
            point !== last && (
              <Circle
                key={point.x}
                cx={point.x}
                cy={point.y}
                r={5}
                fill={background}
                stroke={colors.cinder}
                strokeWidth={2}
              />
            ),
        )}
      </Svg>
      {points.map((point) => point && point !== last && <Value key={point.x} point={point} width={column} />)}
      {last && (
        <KWBImage
          source={dotPictures[bandOf(last.value)]}
          style={{ ...styles.marker, left: last.x - MARKER / 2, top: last.y - MARKER / 2 }}
        />
      )}
      <View style={styles.periods}>
        {periods.map((period, index) => {
          const [part, month] = periodLabel(period, index === periods.length - 1);
          return (
            <View key={period} style={styles.period}>
              <KWBText define="text" allowFontScaling={false} style={styles.part}>
                {part}
              </KWBText>
              <KWBText as="blockquote" allowFontScaling={false}>
                {month}
              </KWBText>
            </View>
          );
        })}
      </View>
    </View>
  );
}

/**
 * The box is as wide as a column and centred on the point, which leaves its text room to both
 * sides.
 */
function Value({ point, width }: { point: ChartPoint; width: number }) {
  const { background } = useColors();
  const { x, y, value, isHighest } = point;
  // The highest point has its number below, the others above: at y = 100 the box starts at 110 or
  // at 72.
  const top = isHighest ? y + LABEL.distance : y - LABEL.distance - LABEL.height;
  return (
    <View style={[styles.value, { width, left: x - width / 2, top }]}>
      <KWBText as="blockquote" allowFontScaling={false} style={{ backgroundColor: background }}>
        {percentText(value)}
      </KWBText>
    </View>
  );
}

const styles = StyleSheet.create({
  marker: { position: 'absolute', width: MARKER, height: MARKER },
  /** The line stays behind its letters. */
  value: { position: 'absolute', height: LABEL.height, alignItems: 'center' },
  periods: { flexDirection: 'row' },
  period: { flex: 1, alignItems: 'center' },
  part: { ...appStyles.blockquote, fontFamily: fonts.bold },
});

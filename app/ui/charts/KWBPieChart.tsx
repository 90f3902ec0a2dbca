import { arc } from 'd3-shape';
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Circle, G, Path } from 'react-native-svg';

interface KWBPieChartProps {
  widthAndHeight: number;
  series: readonly number[];
  sliceColor: readonly string[];
  /** The hole's share of the radius, from 0 to 1. */
  coverRadius?: number;
  coverFill?: string;
  /** Around each slice: the ground's colour leaves gaps between them. */
  edge?: string;
  style?: StyleProp<ViewStyle>;
}

const EDGE = 2;

/** The outline of each value's slice, clockwise from the top; nothing when the values cannot be drawn. */
export function slicesOf(series: readonly number[], radius: number, hole = 0): string[] {
  const sum = series.reduce((total, value) => total + value, 0);
  if (!(sum > 0) || series.some((value) => value < 0) || hole < 0 || hole > 1) return [];
  const draw = arc<{ startAngle: number; endAngle: number }>()
    .innerRadius(hole * radius)
    .outerRadius(radius);
  const turn = (2 * Math.PI) / sum;
  let passed = 0;
  return series.map((value) => {
    const startAngle = passed * turn;
    passed += value;
    return draw({ startAngle, endAngle: passed * turn }) ?? '';
  });
}

/** A pie, or with a hole a ring. */
export const KWBPieChart = memo(function KWBPieChart(props: KWBPieChartProps) {
  const { widthAndHeight, series, sliceColor, coverRadius = 0, coverFill, edge, style } = props;
  const middle = widthAndHeight / 2;
  const radius = edge ? middle - EDGE / 2 : middle;
  const slices = slicesOf(series, radius, coverRadius);
  if (slices.length === 0 || sliceColor.length !== series.length) return null;
  return (
    <Svg width={widthAndHeight} height={widthAndHeight} style={style}>
      <G x={middle} y={middle}>
        {slices.map((slice, index) => (
          <Path
            key={index}
            d={slice}
            fill={sliceColor[index]}
            stroke={series[index] ? edge : undefined}
            strokeWidth={edge && EDGE}
          />
        ))}
        {coverRadius > 0 && coverFill && <Circle r={coverRadius * radius} fill={coverFill} />}
      </G>
    </Svg>
  );
});

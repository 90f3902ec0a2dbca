import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { KWBText } from '../basics/KWBText';
import { KWBView } from '../basics/KWBView';
import { metrics } from '../theme';
import { NAMES_HEIGHT, turnOf } from './turn';

export interface Stack {
  name: string;
  /** One for each series, from the bottom up. */
  values: readonly number[];
}

interface StacksProps {
  stacks: readonly Stack[];
  /** One for each series. */
  colors: readonly string[];
  width: number;
  height?: number;
}

/** The bars of each series as one outline, on a ground of one unit a stack and a height of 1. */
export function outlinesOf(stacks: readonly Stack[]): string[] {
  const sums = stacks.map(({ values }) => values.reduce((sum, value) => sum + Math.max(value, 0), 0));
  const highest = Math.max(...sums, 0) || 1;
  const outlines: string[] = [];
  stacks.forEach(({ values }, place) => {
    let top = 1;
    values.forEach((value, series) => {
      const height = Math.max(value, 0) / highest;
      top -= height;
      if (height > 0) outlines[series] = `${outlines[series] ?? ''}M${place + 0.15},${top}h0.7v${height}h-0.7z`;
    });
  });
  return outlines;
}

const GRID = [0, 1, 2, 3, 4] as const;

/** Standing bars, each made of several parts, above their names. */
export const Stacks = memo(function Stacks({ stacks, colors, width, height = 180 }: StacksProps) {
  const { angle, length, step } = turnOf(stacks.length, width);
  const band = width / stacks.length;
  return (
    <View style={{ width }}>
      <View style={{ height }}>
        {GRID.map((line) => (
          <KWBView
            key={line}
            define="stroke"
            style={[styles.line, { top: (line * (height - 1)) / (GRID.length - 1) }]}
          />
        ))}
        <Svg
          style={styles.bars}
          width={width}
          height={height}
          viewBox={`0 0 ${stacks.length} 1`}
          preserveAspectRatio="none"
        >
          {outlinesOf(stacks).map((outline, series) => (
            <Path key={series} d={outline} fill={colors[series]} />
          ))}
        </Svg>
      </View>
      <View style={styles.names}>
        {stacks.map(({ name }, place) =>
          place % step === 0 ? (
            <KWBText
              key={place}
              as="letter"
              allowFontScaling={false}
              numberOfLines={1}
              style={[
                styles.name,
                { width: length, left: (place + 0.5) * band - length / 2, transform: [{ rotate: `${-angle}deg` }] },
              ]}
            >
              {name}
            </KWBText>
          ) : null,
        )}
      </View>
    </View>
  );
});

const LINE = 12;

const styles = StyleSheet.create({
  line: { position: 'absolute', left: 0, right: 0, height: 1 },
  bars: { position: 'absolute' },
  names: { height: NAMES_HEIGHT, marginTop: 4 },
  name: {
    position: 'absolute',
    top: (NAMES_HEIGHT - LINE) / 2,
    lineHeight: LINE,
    fontSize: metrics.atomText,
    textAlign: 'center',
  },
});

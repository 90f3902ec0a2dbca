import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { KWBText } from '../basics/KWBText';
import { useColors, useScheme } from '../theme';
import { KWBPieChart } from './KWBPieChart';

interface RingSlice {
  value: number;
  label: string;
  color: string;
}

interface LabelledRingProps {
  size: number;
  slices: readonly RingSlice[];
}

/** Between two labels there has to be so much of the circle, or they lie on one another. */
const GAP = Math.PI / 8;
const TURN = 2 * Math.PI;

/** Where the labels stand, clockwise from the top: in the middle of their slices, unless these are too thin for that. */
export function labelAngles(values: readonly number[]): number[] {
  const sum = values.reduce((total, value) => total + value, 0);
  let passed = 0;
  const angles = values.map((value, index) => {
    if (sum <= 0) return ((index + 0.5) * TURN) / values.length;
    passed += value;
    return ((passed - value / 2) / sum) * TURN;
  });
  const last = angles.length - 1;
  for (let at = 1; at <= last; at += 1) angles[at] = Math.max(angles[at] ?? 0, (angles[at - 1] ?? 0) + GAP);
  // Pushed over the top they would meet the first ones.
  let limit = (angles[0] ?? 0) + TURN - GAP;
  for (let at = last; at > 0; at -= 1) {
    angles[at] = Math.min(angles[at] ?? 0, limit);
    limit = (angles[at] ?? 0) - GAP;
  }
  return angles;
}

/** A ring whose slices carry a label each, just outside. */
export const LabelledRing = memo(function LabelledRing({ size, slices }: LabelledRingProps) {
  const { grey0 } = useColors();
  // The darkest slices are lost on a dark card.
  const edge = useScheme() === 'dark' ? grey0 : undefined;
  const ring = size - 2 * ROOM;
  const reach = ring / 2 + ROOM / 2;
  return (
    <View style={{ width: size, height: size }}>
      <KWBPieChart
        widthAndHeight={ring}
        series={slices.map(({ value }) => value)}
        sliceColor={slices.map(({ color }) => color)}
        coverRadius={0.6}
        edge={edge}
        style={styles.ring}
      />
      {labelAngles(slices.map(({ value }) => value)).map((angle, index) => (
        <KWBText
          key={index}
          as="blockquote"
          allowFontScaling={false}
          define="text"
          style={[
            styles.label,
            {
              left: size / 2 + reach * Math.sin(angle) - WIDTH / 2,
              top: size / 2 - reach * Math.cos(angle) - LINE / 2,
            },
          ]}
        >
          {slices[index]?.label}
        </KWBText>
      ))}
    </View>
  );
});

const ROOM = 30;
const WIDTH = 40;
const LINE = 18;

const styles = StyleSheet.create({
  ring: { position: 'absolute', left: ROOM, top: ROOM },
  label: { position: 'absolute', width: WIDTH, lineHeight: LINE, textAlign: 'center' },
});

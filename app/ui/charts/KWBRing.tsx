/*
 * Draws a full circle in the ground colour and over it a second one, dashed so that only the given
 * share shows, with the children centred on top.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

interface KWBRingProps {
  size: number;
  thickness: number;
  /** From 0 to 1; what lies beyond draws as a full ring. */
  share: number;
  color: string;
  ground: string;
  style?: StyleProp<ViewStyle>;
  /** Stands in the middle. */
  children?: ReactNode;
}

/** One share of a whole, clockwise from the top. */
export function KWBRing({ size, thickness, share, color, ground, style, children }: KWBRingProps) {
  // A stroke lies half on each side of its radius: size 100 and thickness 10 give 45, so the outer
  // edge just reaches 50.
  const radius = (size - thickness) / 2;
  const length = 2 * Math.PI * radius;
  // A share of 0.25 at radius 45 draws a dash of about 71 out of 283. The gap is a whole
  // circumference, so no second dash begins.
  const shown = Math.min(Math.max(share, 0), 1);
  const circle = { cx: size / 2, cy: size / 2, r: radius, strokeWidth: thickness, fill: 'none' };
  return (
    <View style={[styles.frame, { width: size, height: size }, style]}>
      <Svg width={size} height={size} style={StyleSheet.absoluteFill}>
        <Circle {...circle} stroke={ground} />
        {shown > 0 && (
          <Circle
            {...circle}
            stroke={color}
            strokeDasharray={`${shown * length} ${length}`}
            transform={`rotate(-90 ${size / 2} ${size / 2})`}
          />
        )}
      </Svg>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { alignItems: 'center', justifyContent: 'center' } });

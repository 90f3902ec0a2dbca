import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { ShownTrip } from '@/domain/trips';
import { barGround, fillColor } from './tones';

interface OccupancyBarProps {
  trip: Pick<ShownTrip, 'progress' | 'isEnhanced'>;
  style?: StyleProp<ViewStyle>;
  /** Stands on the bar. */
  children?: ReactNode;
}

/** How full a trip is. One that is oversold shows as full. */
export const OccupancyBar = ({ trip, style, children }: OccupancyBarProps) => (
  <View style={[styles.bar, style]}>
    <View style={[styles.fill, { width: `${Math.min(trip.progress, 1) * 100}%`, backgroundColor: fillColor(trip) }]} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden', backgroundColor: barGround },
  fill: { position: 'absolute', left: 0, top: 0, bottom: 0 },
});

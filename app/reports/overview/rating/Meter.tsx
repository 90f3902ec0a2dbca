/*
 * Draws a bar whose filled part stands for a share, cut to the range from 0 to 1 so that the fill
 * can neither be negative nor exceed the bar.
 */
import { StyleSheet, View } from 'react-native';
import { useColors } from '@/ui/theme';

interface MeterProps {
  /** From 0 to 1 */
  share: number;
  color: string;
}

/** A bar that is filled so far. */
export function Meter({ share, color }: MeterProps) {
  const { hide } = useColors();
  // A share of 0.25 becomes "25%", while 1.3 is cut to "100%" and -0.2 to "0%".
  const width = `${Math.min(Math.max(share, 0), 1) * 100}%` as const;
  return (
    <View style={[styles.bar, { backgroundColor: hide }]}>
      <View style={[styles.fill, { width, backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 6, borderRadius: 3, overflow: 'hidden' },
  fill: { height: 6, borderRadius: 3 },
});

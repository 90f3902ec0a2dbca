import { StyleSheet, View } from 'react-native';
import { KWBIcon } from './KWBIcon';

/** Start, dashed line and end: they stand beside the two places of a journey. */
export const JourneyMarks = ({ color, lineColor = color }: { color?: string; lineColor?: string }) => (
  <View style={styles.marks}>
    <KWBIcon name="radio-button-on" size={16} color={color} />
    <View style={[styles.dashes, { borderColor: lineColor }]} />
    <KWBIcon name="location" size={16} color={color} />
  </View>
);

const styles = StyleSheet.create({
  marks: { alignItems: 'center', paddingVertical: 2 },
  // Android draws dashes only where all sides are alike.
  dashes: { flex: 1, width: 0, borderWidth: 0.5, borderStyle: 'dashed', opacity: 0.6, marginVertical: 2 },
});

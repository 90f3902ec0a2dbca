import { StyleSheet, View } from 'react-native';
import { useColors } from '../theme';
import { KWBShadow } from './KWBShadow';
import { KWBSkeleton } from './KWBSkeleton';

/** Holds the place of a card that is being read: a bar for each of its lines, so much of the card's width. */
export function CardSkeleton({ widths }: { widths: readonly `${number}%`[] }) {
  const { background } = useColors();
  return (
    <KWBShadow style={[styles.card, { backgroundColor: background }]}>
      <KWBSkeleton style={styles.lines}>
        {widths.map((width, index) => (
          <View key={index} style={[styles.bar, { width }]} />
        ))}
      </KWBSkeleton>
    </KWBShadow>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 15, marginTop: 15, padding: 15 },
  lines: { gap: 14 },
  bar: { height: 16, borderRadius: 4 },
});

import { StyleSheet, View } from 'react-native';
import { KWBShadow, KWBSkeleton } from '@/ui';
import { useColors } from '@/ui/theme';

const widths = ['90%', '75%', '60%', '45%', '30%'] as const;

/** Holds the place of a card that is being read. */
export function ReceiptSkeleton() {
  const { background } = useColors();
  return (
    <KWBShadow style={[styles.card, { backgroundColor: background }]}>
      <KWBSkeleton style={styles.lines}>
        {widths.map((width) => (
          <View key={width} style={[styles.bar, { width }]} />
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

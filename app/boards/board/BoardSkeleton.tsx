import { StyleSheet, View } from 'react-native';
import { KWBSkeleton } from '@/ui';
import { useColors } from '@/ui/theme';

/** Holds the place of a card of a board. */
export function BoardSkeleton() {
  const { divider } = useColors();
  return (
    <View style={[styles.card, { borderColor: divider }]}>
      <KWBSkeleton>
        <View style={styles.ring} />
        <View style={styles.name} />
        <View style={styles.counts} />
        <View style={styles.line} />
        <View style={styles.line} />
        <View style={styles.line} />
      </KWBSkeleton>
    </View>
  );
}

const beside = { position: 'absolute', left: 64, height: 14, borderRadius: 4 } as const;

const styles = StyleSheet.create({
  card: { marginTop: 10, marginHorizontal: 15, padding: 10, borderWidth: 1, borderRadius: 8 },
  ring: { width: 54, height: 54, borderRadius: 27 },
  name: { ...beside, top: 10, width: '45%' },
  counts: { ...beside, top: 32, width: '65%' },
  line: { height: 14, marginTop: 10, borderRadius: 4 },
});

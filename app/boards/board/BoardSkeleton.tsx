import { StyleSheet, View } from 'react-native';
import { KWBSkeleton } from '@/ui';
import { useColors } from '@/ui/theme';

const CARDS = 6;

/** The cards of a board that are still to come. */
export function BoardSkeleton() {
  const { divider } = useColors();
  return (
    <View role="progressbar" style={styles.list}>
      {Array.from({ length: CARDS }, (_, index) => (
        <View key={index} style={[styles.card, { borderColor: divider }]}>
          <KWBSkeleton>
            <View style={styles.ring} />
            <View style={styles.name} />
            <View style={styles.counts} />
            <View style={styles.line} />
            <View style={styles.line} />
            <View style={styles.line} />
          </KWBSkeleton>
        </View>
      ))}
    </View>
  );
}

const beside = { position: 'absolute', left: 64, height: 14, borderRadius: 4 } as const;

const styles = StyleSheet.create({
  list: { flex: 1, overflow: 'hidden' },
  card: { marginTop: 10, marginHorizontal: 15, padding: 10, borderWidth: 1, borderRadius: 8 },
  ring: { width: 54, height: 54, borderRadius: 27 },
  name: { ...beside, top: 10, width: '45%' },
  counts: { ...beside, top: 32, width: '65%' },
  line: { height: 14, marginTop: 10, borderRadius: 4 },
});

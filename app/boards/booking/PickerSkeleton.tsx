import { StyleSheet, View } from 'react-native';
import { inRows } from '@/domain/trips';
import { KWBSkeleton } from '@/ui';
import { useColors } from '@/ui/theme';
import { columnsOf } from './PickerLine';
import type { PickerView } from './view';

const cards = [0, 1, 2, 3, 4, 5];
const lines = { grid: ['45%', '80%'], list: ['35%', '60%', '50%', '90%'] } as const;

/** The cards that are still to come, in the shape that they will have. */
export function PickerSkeleton({ type }: Pick<PickerView, 'type'>) {
  const { divider } = useColors();
  return (
    <View role="progressbar" style={styles.list}>
      {inRows(cards, columnsOf(type)).map((row) => (
        <View key={row[0]} style={styles.row}>
          {row.map((card) => (
            <View key={card} style={[styles.card, { borderColor: divider }]}>
              <KWBSkeleton>
                {lines[type].map((width) => (
                  <View key={width} style={[styles.line, { width }]} />
                ))}
                <View style={styles.bar} />
              </KWBSkeleton>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, overflow: 'hidden' },
  row: { flexDirection: 'row', gap: 10, paddingHorizontal: 15, paddingBottom: 10 },
  card: { flex: 1, padding: 10, borderWidth: 1, borderRadius: 8 },
  line: { height: 16, marginBottom: 10, borderRadius: 4 },
  bar: { height: 8, borderRadius: 4 },
});

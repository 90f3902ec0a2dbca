/*
 * Draws grey cards in place of one row of trips while they load, as many as columnsOf gives for
 * the chosen view.
 */
import { StyleSheet, View } from 'react-native';
import { KWBSkeleton } from '@/ui';
import { useColors } from '@/ui/theme';
import { columnsOf } from './PickerLine';
import type { PickerView } from './view';

/**
 * Widths of the text lines in a card, from the top. They also serve as React keys, so a width may
 * not occur twice in one view.
 */
const lines = { grid: ['45%', '80%'], list: ['35%', '60%', '50%', '90%'] } as const;

/** Holds the place of a line of cards, in the shape that they will have. */
export function PickerSkeleton({ type }: Pick<PickerView, 'type'>) {
  const { divider } = useColors();
  return (
    <View style={styles.row}>
      {Array.from({ length: columnsOf(type) }, (_, index) => (
        <View key={index} style={[styles.card, { borderColor: divider }]}>
          <KWBSkeleton>
            {lines[type].map((width) => (
              <View key={width} style={[styles.line, { width }]} />
            ))}
            <View style={styles.bar} />
          </KWBSkeleton>
        </View>
      ))}
    </View>
  );
}

/**
 * The row repeats the gap and paddings of the row in PickerLine, so that cards do not shift
 * sideways when they replace it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, paddingHorizontal: 15, paddingBottom: 10 },
  card: { flex: 1, padding: 10, borderWidth: 1, borderRadius: 8 },
  line: { height: 16, marginBottom: 10, borderRadius: 4 },
  bar: { height: 8, borderRadius: 4 },
});

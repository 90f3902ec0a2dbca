/*
 * Draws one row of the trip picker, either trips side by side or a red rule with a text. The row
 * comes ready divided from outside; columnsOf is the shared measure of how many cells it may hold,
 * so dividing, drawing and placeholder agree. Being memoized, a line renders again when its row,
 * type or presses are other objects, which is why callers should keep these stable.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { tripKey, type PickerRow } from '@/domain/trips';
import { KWBText } from '@/ui';
import { appStyles, metrics, useColors } from '@/ui/theme';
import { AddTripItem, TripGridItem, TripListItem, type CardPresses } from './TripCards';
import type { PickerView } from './view';

const items = { grid: TripGridItem, list: TripListItem } as const;

/** A tablet has room for one more. */
export const columnsOf = (type: PickerView['type']) => (type === 'grid' ? 2 : 1) + (metrics.isTablet ? 1 : 0);

interface PickerLineProps {
  row: PickerRow;
  type: PickerView['type'];
  presses: CardPresses;
}

/** Trips side by side, or the line before those that have left. */
export const PickerLine = memo(function PickerLine({ row, type, presses }: PickerLineProps) {
  const { danger } = useColors();
  // A separator has no trips, so it has to leave before the code below reads `row.trips`.
  if (row.kind === 'line') {
    return (
      <View style={styles.separator}>
        <View style={[styles.rule, { backgroundColor: danger }]} />
        <KWBText as="error">{strings('text_after_trip')}</KWBText>
      </View>
    );
  }
  const Item = items[type];
  // Empty cells fill a short row, or its cards would stretch: in a tablet's grid of 3 columns, a
  // row of 2 trips gets 1 filler.
  return (
    <View style={styles.row}>
      {row.trips.map((trip) =>
        trip === 'add' ? (
          <AddTripItem key={trip} onPress={presses.add} />
        ) : (
          <Item key={tripKey(trip)} trip={trip} presses={presses} />
        ),
      )}
      {Array.from({ length: columnsOf(type) - row.trips.length }, (_, index) => (
        <View key={index} style={styles.filler} />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, paddingHorizontal: 15, paddingBottom: 10 },
  // As wide as a card, whose edges count beside its share of the row.
  filler: { flex: 1, paddingHorizontal: 11 },
  separator: { ...appStyles.row, gap: 10, paddingHorizontal: 15, paddingTop: 5, paddingBottom: 15 },
  rule: { flex: 1, height: 1 },
});

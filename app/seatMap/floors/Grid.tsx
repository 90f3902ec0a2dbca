import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { NO_SEAT, type PlannedFloor } from '@/domain/seats';
import { MapSeat } from './MapSeat';
import { GUTTER, useCell } from './measures';

/** A floor as it is built, with its aisles. */
export const Grid = memo(function Grid({ floor }: { floor: PlannedFloor }) {
  const { nColumn, places } = floor;
  const style = useCell(nColumn);
  return (
    <View style={[styles.grid, { width: nColumn * (style.width + GUTTER) }]}>
      {places.map((place, index) =>
        place === NO_SEAT ? (
          <View key={index} style={style} />
        ) : (
          <MapSeat key={place.key} seatKey={place.key} seatType="normal" view="out" style={style} />
        ),
      )}
    </View>
  );
});

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'center' } });

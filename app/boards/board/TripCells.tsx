/*
 * Draws one trip of a board as a cell in two sizes: a departure card with crew and bus at its
 * foot, or a slim bar with the time in it. Both pass the stored record through shownNow and draw
 * what it returns, while the presses are given the record itself, not the form made for drawing.
 * The cells are observers, so a change in an observable that is read during a render redraws that
 * cell by itself.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { SessionStore } from '@/data/stores';
import type { TripRecord } from '@/domain/records';
import type { ShownTrip } from '@/domain/trips';
import { BusLabel, CornerMarks, DepartureCard, OccupancyBar, shownNow, toneColors } from '@/trip/departure';
import { KWBText, KWBTouchableOpacity } from '@/ui';
import { colors, fonts, metrics } from '@/ui/theme';

/** What a tap and a long press on a trip do. */
export interface TripPresses {
  open: (trip: TripRecord) => void;
  offer: (trip: TripRecord) => void;
}

interface TripCellProps {
  trip: TripRecord;
  presses: TripPresses;
}

/** The crew, the plate and the kind of bus. */
function Foot({ trip, isStageMode }: { trip: ShownTrip; isStageMode: boolean }) {
  // A part is left out when its text is the empty string. The bus line stands as soon as plate or
  // label is filled: with a label alone the empty plate text still grows, which keeps the label at
  // the right end.
  const { drivers, plateNumber, label, note } = trip;
  return (
    <View style={styles.foot}>
      {isStageMode && note !== '' && (
        <KWBText define="text" numberOfLines={1} style={styles.small}>
          {note}
        </KWBText>
      )}
      {drivers !== '' && (
        <KWBText define="subtext" numberOfLines={2} style={styles.small}>
          {drivers}
        </KWBText>
      )}
      {(plateNumber !== '' || label !== '') && (
        <View style={styles.bus}>
          <KWBText define="text" numberOfLines={1} style={[styles.small, styles.plate]}>
            {plateNumber}
          </KWBText>
          <BusLabel trip={trip} />
        </View>
      )}
    </View>
  );
}

/** `code`: the route's, where the card has a single one. */
export const LargeCell = observer(function LargeCell({ trip, presses, code }: TripCellProps & { code: string }) {
  const shown = shownNow(trip);
  // The stage mode is read in this observer and handed down, because Foot is a plain component and
  // would not follow the store by itself.
  return (
    <DepartureCard
      trip={shown}
      caption={code}
      style={styles.cell}
      onPress={() => presses.open(trip)}
      onLongPress={() => presses.offer(trip)}
    >
      <Foot trip={shown} isStageMode={SessionStore.isStageMode} />
    </DepartureCard>
  );
});

/**
 * Takes no `code` and shows no crew or plate; the tone is told by the colour of the border.
 */
export const SmallCell = observer(function SmallCell({ trip, presses }: TripCellProps) {
  const shown = shownNow(trip);
  return (
    <KWBTouchableOpacity
      accessibilityRole="button"
      style={styles.cell}
      onPress={() => presses.open(trip)}
      onLongPress={() => presses.offer(trip)}
    >
      <OccupancyBar trip={shown} style={[styles.bar, { borderColor: toneColors[shown.tone] }]}>
        <KWBText allowFontScaling={false} style={[styles.time, shown.isCancelled && styles.cancelled]}>
          {shown.time}
        </KWBText>
      </OccupancyBar>
      <CornerMarks trip={shown} marksContract />
    </KWBTouchableOpacity>
  );
});

/**
 * The small bar is 28 high with a radius of 14, half of that, which rounds its ends fully. Its
 * borders of 2 leave 24 for the time, so that text does not follow the font size of the system.
 */
const styles = StyleSheet.create({
  cell: { flex: 1 },
  foot: { flexGrow: 1, justifyContent: 'flex-end', paddingHorizontal: 5, paddingBottom: 5, gap: 2 },
  small: { fontFamily: fonts.regular, fontSize: metrics.smallText },
  // On small phones a longer name of the kind of bus stands below the plate, which stays whole.
  bus: {
    flexDirection: 'row',
    flexWrap: metrics.widthScreen < 375 ? 'wrap' : 'nowrap',
    alignItems: 'center',
    columnGap: 4,
  },
  plate: { flexGrow: 1 },
  bar: { height: 28, borderWidth: 2, borderRadius: 14, justifyContent: 'center' },
  time: { fontFamily: fonts.bold, fontSize: metrics.normalText, color: colors.primaryTextColor },
  cancelled: { textDecorationLine: 'line-through' },
});

import { observer } from 'mobx-react-lite';
import { memo } from 'react';
import { StyleSheet, TouchableWithoutFeedback, View, type StyleProp, type ViewStyle } from 'react-native';
import { tripKey, type BoardRow, type TripCard } from '@/domain/trips';
import { KWBText, KWBTouchableOpacity, KWBView } from '@/ui';
import { appStyles, fonts, metrics, useColors } from '@/ui/theme';
import { CardCounts, CardHead } from './CardHead';
import { LargeCell, SmallCell, type TripPresses } from './TripCells';

export interface CardPresses extends TripPresses {
  add: (card: TripCard) => void;
}

export interface BoardPresses extends CardPresses {
  fold: (card: TripCard) => void;
  isOpen: (card: TripCard) => boolean;
}

interface BoardLineProps {
  row: BoardRow;
  presses: BoardPresses;
}

const IN_ROW = { large: 3, small: 5 } as const;

/** The last trips of a card keep the width of the others. */
const fillers = (count: number, style: ViewStyle) =>
  Array.from({ length: count }, (_, index) => <View key={index} style={style} />);

type BodyRow = Exclude<BoardRow, { kind: 'head' }>;

function Body({ row, presses }: { row: BodyRow; presses: BoardPresses }) {
  const { card } = row;
  switch (row.kind) {
    case 'counts':
      return <CardCounts card={card} onAdd={presses.add} />;
    case 'heading':
      return (
        <View style={styles.heading}>
          <KWBText define="text" numberOfLines={1} style={styles.name}>
            {row.name}
          </KWBText>
          <KWBView define="separator" style={[appStyles.separator, styles.line]} />
        </View>
      );
    case 'large':
    case 'small':
      return (
        <View style={styles.cells}>
          {row.trips.map((trip) =>
            row.kind === 'large' ? (
              <LargeCell key={tripKey(trip)} trip={trip} presses={presses} code={card.route?.code ?? ''} />
            ) : (
              <SmallCell key={tripKey(trip)} trip={trip} presses={presses} />
            ),
          )}
          {fillers(IN_ROW[row.kind] - row.trips.length, styles[row.kind])}
        </View>
      );
  }
}

interface HeadProps {
  card: TripCard;
  presses: BoardPresses;
  style: StyleProp<ViewStyle>;
}

const Head = observer(function Head({ card, presses, style }: HeadProps) {
  const isOpen = presses.isOpen(card);
  return (
    <KWBTouchableOpacity
      accessibilityRole="button"
      aria-expanded={isOpen}
      style={style}
      onPress={() => presses.fold(card)}
    >
      <CardHead card={card} isOpen={isOpen} />
    </KWBTouchableOpacity>
  );
});

/** One line of a card. A press anywhere beside its trips folds or unfolds it. */
export const BoardLine = memo(function BoardLine({ row, presses }: BoardLineProps) {
  const { divider, background } = useColors();
  const { card, isLast } = row;
  const frame = [styles.frame, { borderColor: divider, backgroundColor: background }, isLast && styles.bottom];
  if (row.kind === 'head') return <Head card={card} presses={presses} style={[frame, styles.top]} />;
  return (
    <TouchableWithoutFeedback accessible={false} onPress={() => presses.fold(card)}>
      <View style={frame}>
        <Body row={row} presses={presses} />
      </View>
    </TouchableWithoutFeedback>
  );
});

const styles = StyleSheet.create({
  frame: { marginHorizontal: 15, paddingHorizontal: 9, borderLeftWidth: 1, borderRightWidth: 1 },
  top: { marginTop: 10, borderTopWidth: 1, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  bottom: { paddingBottom: 10, borderBottomWidth: 1, borderBottomLeftRadius: 8, borderBottomRightRadius: 8 },
  heading: { ...appStyles.row, gap: 8, minHeight: 32, paddingTop: 6 },
  name: { flexShrink: 1, fontFamily: fonts.medium, fontSize: metrics.normalText },
  line: { flex: 1 },
  // The marks of a trip stand out above it.
  cells: { flexDirection: 'row', gap: 10, paddingTop: 10 },
  // The edges of a large cell count beside its share of the row.
  large: { flex: 1, paddingHorizontal: 2 },
  small: { flex: 1 },
});

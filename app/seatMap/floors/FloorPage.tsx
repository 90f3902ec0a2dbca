import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { reaction } from 'mobx';
import { useEffect, useRef, type RefObject } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { cellKey, type PlannedFloor, type PlannedSeat } from '@/domain/seats';
import { KWBScrollView, type FloatingHandle, type ScrollHandle } from '@/ui';
import { emptyPress } from '../actions/presses';
import { SeatMapStore } from '../store';
import { Grid } from './Grid';
import { MapSeat } from './MapSeat';
import { cardStyle, GUTTER, useCell } from './measures';
import { MisplacedSeats } from './MisplacedSeats';
import { PullMap } from './PullMap';

export interface FloorPageProps {
  floor: PlannedFloor;
  floating: RefObject<FloatingHandle | null>;
}

/** Runs when a seat of this floor has to come into view; a page that opens does so with the selected one. */
function useRevealed(floor: PlannedFloor, show: (index: number, isFar: boolean) => unknown) {
  const newest = useRef(show);
  newest.current = show;
  useEffect(() => {
    const bring = (seatKey: string, isFar: boolean) => {
      const index = floor.seats.findIndex(({ key }) => key === seatKey);
      if (index >= 0) newest.current(index, isFar);
    };
    const { revealed, marked } = SeatMapStore;
    if (revealed && marked.has(cellKey('normal', revealed.seatKey))) bring(revealed.seatKey, true);
    return reaction(
      () => SeatMapStore.revealed,
      (next) => next && bring(next.seatKey, next.isFar),
    );
  }, [floor]);
}

/** By then the bar at the bottom has taken its place. */
const SETTLED = 300;

export function GridPage({ floor, floating }: FloorPageProps) {
  const scroller = useRef<ScrollHandle>(null);
  const view = useRef({ offset: 0, height: 0, gridTop: 0 });
  const row = useCell(floor.nColumn).height + GUTTER;
  useRevealed(floor, (index) =>
    setTimeout(() => {
      const { offset, height, gridTop } = view.current;
      const bottom = gridTop + row * (floor.seats[index]?.row ?? 0);
      if (bottom > offset + height) scroller.current?.scrollToOffset(bottom - height);
      else if (bottom - row < offset) scroller.current?.scrollToOffset(bottom - row);
    }, SETTLED),
  );
  return (
    <KWBScrollView
      ref={scroller}
      autoFocus={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
      refreshControl={<PullMap />}
      onLayout={({ nativeEvent }) => {
        view.current.height = nativeEvent.layout.height;
      }}
      onScroll={(event) => {
        view.current.offset = event.nativeEvent.contentOffset.y;
        floating.current?.onScroll(event);
      }}
    >
      <MisplacedSeats view="out" columns={floor.nColumn} />
      <Pressable
        testID="seat-map-empty"
        accessible={false}
        style={styles.ground}
        onLayout={({ nativeEvent }) => {
          view.current.gridTop = nativeEvent.layout.y;
        }}
        onPress={emptyPress}
      >
        <Grid floor={floor} />
      </Pressable>
    </KWBScrollView>
  );
}

const card = ({ item }: { item: PlannedSeat }) => (
  <MapSeat seatKey={item.key} seatType="normal" view="in" style={cardStyle} />
);
const keyOf = ({ key }: PlannedSeat) => key;
const Foot = () => <View style={styles.foot} />;

export function CardPage({ floor, floating }: FloorPageProps) {
  const list = useRef<FlashListRef<PlannedSeat>>(null);
  useRevealed(floor, (index, isFar) => {
    if (isFar) setTimeout(() => void list.current?.scrollToIndex({ index, animated: true }), SETTLED);
  });
  return (
    <FlashList
      ref={list}
      data={floor.seats}
      renderItem={card}
      keyExtractor={keyOf}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.cards}
      ListHeaderComponent={<MisplacedSeats view="in" columns={floor.nColumn} />}
      ListFooterComponent={Foot}
      refreshControl={<PullMap />}
      onScroll={(event) => floating.current?.onScroll(event)}
    />
  );
}

/** The floating button covers no seat at the end. */
const FOOT = 75;

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  ground: { flex: 1, paddingBottom: FOOT },
  cards: { paddingHorizontal: GUTTER / 2 },
  foot: { height: FOOT },
});

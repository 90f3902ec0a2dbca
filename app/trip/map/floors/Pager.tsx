import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useLayoutEffect, useRef, useState, type RefObject } from 'react';
import { ScrollView, StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { SessionStore } from '@/data/stores';
import { tripKey } from '@/domain/trips';
import type { FloatingHandle } from '@/ui';
import { metrics } from '@/ui/theme';
import { whenIdle } from '../idle';
import { SeatMapStore, type SeatView } from '../store';
import { CardPage, GridPage, type FloorPageProps } from './FloorPage';

const WIDTH = metrics.widthScreen;

interface PageProps extends FloorPageProps {
  index: number;
  view: SeatView;
}

/** The floor shown is drawn at once, the others when there is nothing else to do. */
const Page = observer(function Page({ index, view, ...page }: PageProps) {
  const [isReady, setReady] = useState(false);
  const isShown = SeatMapStore.shownFloor === index;
  useEffect(() => whenIdle(() => setReady(true)), []);
  const Content = view === 'in' ? CardPage : GridPage;
  return <View style={styles.page}>{(isShown || isReady) && <Content {...page} />}</View>;
});

/** The floors side by side, turned by a swipe or from outside. */
export const Pager = observer(function Pager({ floating }: { floating: RefObject<FloatingHandle | null> }) {
  const scroller = useRef<ScrollView>(null);
  const page = useRef(SeatMapStore.shownFloor);
  /** Where a turn began: its first steps still lie on that page, which nobody has chosen again. */
  const left = useRef<number>(undefined);
  const { view } = SeatMapStore;
  const { floors } = SeatMapStore.plan;
  const { trip } = SessionStore;
  /** Another trip is seen from its top, where the tickets stand that have to be moved first. */
  const shown = `${view} ${trip ? tripKey(trip) : ''}`;

  useEffect(
    () =>
      reaction(
        () => SeatMapStore.shownFloor,
        (floor) => {
          if (floor === page.current) return;
          left.current = page.current;
          page.current = floor;
          scroller.current?.scrollTo({ x: floor * WIDTH, animated: true });
        },
      ),
    [],
  );

  /** The floors may come after the choice of one: with the next trip, or when a failed load is tried again. */
  const turnToShown = () => {
    page.current = SeatMapStore.shownFloor;
    scroller.current?.scrollTo({ x: page.current * WIDTH, animated: false });
  };
  // Browsers have laid the floors out by now, phones tell when they have.
  useLayoutEffect(turnToShown, [floors.length]);

  function settle({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    // Browsers tell the end of a turn also when the floors are gone, as if it had led to the first one.
    if (!scroller.current) return;
    const place = nativeEvent.contentOffset.x / WIDTH;
    const reached = Math.round(place);
    const isBetween = Math.abs(place - reached) > 0.01;
    if (isBetween) left.current = undefined;
    if (isBetween || reached === page.current || reached === left.current) return;
    page.current = reached;
    SeatMapStore.setFloor(reached);
  }

  return (
    <ScrollView
      ref={scroller}
      horizontal
      pagingEnabled
      scrollEnabled={floors.length > 1}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      style={styles.pager}
      onScroll={settle}
      onContentSizeChange={turnToShown}
    >
      {floors.map((floor, index) => (
        <Page key={`${shown} ${index}`} view={view} index={index} floor={floor} floating={floating} />
      ))}
    </ScrollView>
  );
});

const styles = StyleSheet.create({ pager: { flex: 1 }, page: { width: WIDTH, height: '100%' } });

import { useLayoutEffect, useMemo, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { KWBView } from '@/ui';
import { useStable } from '@/ui/useStable';

const ROW_HEIGHT = 56;
const HOLD = 250;
const QUICK = { duration: 150 };

/** Which row is held, and how far it was moved. */
interface Held {
  id: number;
  offset: number;
}

interface RowProps {
  id: number;
  /** The rows from top to bottom. */
  order: SharedValue<readonly number[]>;
  held: SharedValue<Held | null>;
  onDrop: (order: readonly number[]) => void;
  children: (isHeld: boolean) => ReactNode;
}

function Row({ id, order, held, onDrop, children }: RowProps) {
  /** Where it was picked up. */
  const start = useSharedValue(0);
  const [isHeld, setHeld] = useState(false);
  const drop = useStable((ids: readonly number[]) => {
    // Browsers send the click that ends a press only now.
    setTimeout(() => setHeld(false));
    onDrop(ids);
  });
  const gesture = useMemo(
    () =>
      Gesture.Pan()
        .activateAfterLongPress(HOLD)
        .onStart(() => {
          start.set(order.get().indexOf(id));
          held.set({ id, offset: 0 });
          scheduleOnRN(setHeld, true);
        })
        .onUpdate(({ translationY }) => {
          held.set({ id, offset: translationY });
          const ids = order.get();
          const place = Math.round(start.get() + translationY / ROW_HEIGHT);
          const to = Math.max(0, Math.min(ids.length - 1, place));
          if (ids[to] === id) return;
          const others = ids.filter((other) => other !== id);
          order.set([...others.slice(0, to), id, ...others.slice(to)]);
        })
        .onFinalize(() => {
          if (held.get()?.id !== id) return;
          held.set(null);
          scheduleOnRN(drop, order.get());
        }),
    [id, order, held, start, drop],
  );
  const place = useAnimatedStyle(() => {
    const isMoving = held.get()?.id === id;
    const top = isMoving
      ? start.get() * ROW_HEIGHT + (held.get()?.offset ?? 0)
      : withTiming(order.get().indexOf(id) * ROW_HEIGHT, QUICK);
    return { top, zIndex: isMoving ? 1 : 0, opacity: isMoving ? 0.9 : 1 };
  });
  return (
    <GestureDetector gesture={gesture}>
      <Animated.View style={[styles.row, place]}>{children(isHeld)}</Animated.View>
    </GestureDetector>
  );
}

interface DragRowsProps<Item> {
  items: readonly Item[];
  /** A row was dropped, perhaps where it was: the ids from top to bottom. */
  onDrop: (order: readonly number[]) => void;
  /** Letting go of a row that is held must not press what stands in it. */
  children: (item: Item, isHeld: boolean) => ReactNode;
}

/** A few rows of one height. One that is held for a moment can be dragged to another place. */
export function DragRows<Item extends { index: number }>({ items, onDrop, children }: DragRowsProps<Item>) {
  const ids = items.map(({ index }) => index);
  const order = useSharedValue<readonly number[]>(ids);
  const held = useSharedValue<Held | null>(null);
  const known = ids.join();
  useLayoutEffect(() => order.set(known ? known.split(',').map(Number) : []), [known, order]);
  // A row keeps its place among the drawn ones, whatever its place on the screen.
  const drawn = [...items].sort((one, other) => one.index - other.index);
  return (
    <GestureHandlerRootView style={{ height: items.length * ROW_HEIGHT }}>
      {drawn.map((item) => (
        <Row key={item.index} id={item.index} order={order} held={held} onDrop={onDrop}>
          {(isHeld) => (
            <KWBView define="content" style={styles.content}>
              {children(item, isHeld)}
            </KWBView>
          )}
        </Row>
      ))}
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  row: { position: 'absolute', left: 0, right: 0, height: ROW_HEIGHT },
  content: { flex: 1, justifyContent: 'center' },
});

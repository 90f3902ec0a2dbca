import { reaction } from 'mobx';
import { useEffect, useState, type ComponentType } from 'react';
import type { SeatMapBar } from '@/domain/seats';
import { SeatMapStore } from '../store';
import { AddingBar, MovingBar, PickedBar, RoundingBar } from './PickingBars';
import { TicketsBar } from './TicketsBar';

const bars: Readonly<Partial<Record<SeatMapBar, ComponentType>>> = {
  adding: AddingBar,
  moving: MovingBar,
  rounding: RoundingBar,
  tickets: TicketsBar,
  seats: PickedBar,
};

/** What stands at the bottom, a frame later than the seat that was touched: that one must answer at once. */
export function useBar(): SeatMapBar | undefined {
  const [bar, setBar] = useState(SeatMapStore.bar);
  useEffect(
    () =>
      reaction(
        () => SeatMapStore.bar,
        () => requestAnimationFrame(() => setBar(SeatMapStore.bar)),
      ),
    [],
  );
  return bar;
}

export function BottomBar() {
  const bar = useBar();
  const Bar = bar && bars[bar];
  return Bar ? <Bar /> : null;
}

import { makeAutoObservable, observableRef } from 'mobx';
import type { GroupBy } from '@/domain/seats';

/** Tickets that another screen wants to see selected on the seat map. */
export interface MapRequest {
  /** Seat keys or ticket codes; the first one is pressed. */
  seats: readonly string[];
  /** How their booking is gathered, where that is not the company's way. */
  groupBy?: GroupBy;
  /** They are to be moved at once. */
  isMove?: boolean;
}

/** One request waits until the map is open and has its tickets. A newer one takes its place. */
export const SeatMapRequest = makeAutoObservable(
  {
    waiting: undefined as MapRequest | undefined,
    leave(request: MapRequest) {
      this.waiting = request;
    },
    take() {
      this.waiting = undefined;
    },
  },
  { waiting: observableRef },
  { autoBind: true },
);

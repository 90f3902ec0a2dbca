/*
 * Builds the small world that the seat tests run in: one trip with four stops, one seat plan and
 * tickets placed on it. `sold` turns a list of tickets into an occupancy, and `mapOf` wraps that
 * occupancy in the map that a tap is judged by. Both use the same `trip`, so stop ids and times
 * agree between them.
 */
import type { TripRecord, TripTicket } from '@/domain/records';
import { ticketWith, userWith } from '@/domain/tickets/testing';
import { occupancy, seatPlan, stageView, type Occupancy, type OccupancyInput, type SeatMap, type StopChoice } from '.';

/** Two floors of two rows and two columns: A1 to A4 and B1 to B3. */
const seat = (code: string, floor: number, row: number, column: number) =>
  `1|1|1|${code}|${code}|${floor}|${row}|${column}`;
const seats = [
  seat('A1', 1, 1, 1),
  seat('A2', 1, 1, 2),
  seat('A3', 1, 2, 1),
  seat('A4', 1, 2, 2),
  seat('B1', 2, 1, 1),
  seat('B2', 2, 1, 2),
  seat('B3', 2, 2, 2),
];
export const templateInfo = ['8', '1|2|7|1|X|X', '1|2|2|4|1|1||Dưới', '1|2|2|3|2|1||Trên', 'd', 'd', ...seats].join(
  '~',
);

export const trip = {
  baseId: '12',
  date: '2024-05-01',
  time: '07:00',
  closeStatus: 0,
  isContract: false,
  routeInfo: '1~1|1|A|A~2|1|B|B~3|1|C|C~4|1|D|D',
} as TripRecord;

/** A ticket from one stop to another, "AD" being the whole way. */
export const ticket = (id: string, seatInfo: string, way = 'AD', more: Partial<TripTicket> = {}): TripTicket => {
  // The way "BD" gives the ids "2" and "4", the numbers that B and D carry in the trip's
  // `routeInfo`.
  const [fromId = '', toId = ''] = [...way].map((stop) => String('ABCD'.indexOf(stop) + 1));
  const [fromArea, toArea] = [...way].map((stop, end) => `1~${end ? toId : fromId}|1|${stop}|${stop}`);
  // The ids come after `more`, so an override cannot part them from `way`.
  return ticketWith({ id, seatInfo, fromArea, toArea, ...more, fromId, toId });
};

interface World extends Partial<OccupancyInput> {
  stops?: Partial<StopChoice>;
  locked?: string;
  rights?: string[];
}

export const sold = (
  tickets: TripTicket[],
  { stops, locked = '', rights = [], ...more }: World = {},
  before?: Occupancy,
) =>
  occupancy(
    {
      plan: seatPlan(templateInfo, locked),
      tickets,
      trip,
      view: stageView({ isStageMode: false, isFromArea: true, isToArea: true, ...stops }),
      user: userWith(rights),
      areCustomersHidden: false,
      groupBy: 'code',
      ...more,
    },
    before,
  );

/**
 * Months count from zero, so `now` is six o'clock on 1 May, an hour before the trip's time.
 */
export const mapOf = (taken: Occupancy, more: Partial<SeatMap> = {}): SeatMap => ({
  trip,
  occupancy: taken,
  user: userWith(['5003']),
  areContractsOpen: false,
  isRefreshing: false,
  now: new Date(2024, 4, 1, 6).getTime(),
  ...more,
});

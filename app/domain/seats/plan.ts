import { SeatTemplateInfoUtil, type DiagramSeat } from '@/domain/packed';
import { SeatKeyUtil, type Seat } from './seatKey';

/** A place of the grid without a seat. */
export const NO_SEAT = 1;

/** Seats in their rows and columns, which count from 1. What lies outside the grid is left out. */
export function toMatrix<S extends { row: number; column: number }>(
  rows: number,
  columns: number,
  seats: readonly S[],
): (S | typeof NO_SEAT)[][] {
  const grid = Array.from({ length: rows }, () => Array<S | typeof NO_SEAT>(columns).fill(NO_SEAT));
  for (const seat of seats) {
    const row = grid[seat.row - 1];
    if (row && seat.column >= 1 && seat.column <= columns) row[seat.column - 1] = seat;
  }
  return grid;
}

export interface PlannedSeat {
  key: string;
  code: string;
  /** From 0, as the floors are shown */
  floor: number;
  /** From 1 */
  row: number;
  column: number;
  /** Closed for sale on this trip */
  isLocked: boolean;
}

export interface PlannedFloor {
  name: string;
  nRow: number;
  nColumn: number;
  /** Row by row, with what stands between the seats */
  places: (PlannedSeat | typeof NO_SEAT)[];
  /** Row by row, without what stands between them */
  rows: PlannedSeat[][];
  seats: PlannedSeat[];
}

/** The vehicle as it is sold, without its tickets. */
export interface SeatPlan {
  floors: readonly PlannedFloor[];
  seats: ReadonlyMap<string, PlannedSeat>;
  /** Whether a seat lies where nothing is sold on this trip, also one that the vehicle does not have. */
  isLocked: (seatKey: string) => boolean;
}

const isSeat = (place: PlannedSeat | typeof NO_SEAT) => place !== NO_SEAT;

/** `lockPositions` are those that neither the template nor the vehicle opens again. */
export function seatPlan(templateInfo: string, lockPositions: string): SeatPlan {
  const diagram = SeatTemplateInfoUtil.getDiagram(templateInfo);
  const locked = new Set(lockPositions.split('~'));
  const isLocked = (seat: Seat) => locked.has(SeatKeyUtil.getShorten(seat));
  const planned = (seat: DiagramSeat): PlannedSeat => ({
    key: SeatKeyUtil.getPattern(seat),
    code: seat.code,
    floor: seat.floor - 1,
    row: seat.row,
    column: seat.column,
    isLocked: isLocked(seat),
  });
  const all = diagram.seats.map(planned);
  const floors = diagram.floors.map(({ name, nRow, nColumn }, index) => {
    const grid = toMatrix(
      nRow,
      nColumn,
      all.filter(({ floor }) => floor === index),
    );
    const rows = grid.map((row) => row.filter(isSeat));
    return { name, nRow, nColumn, places: grid.flat(), rows, seats: rows.flat() };
  });
  return {
    floors,
    seats: new Map(floors.flatMap(({ seats }) => seats.map((seat) => [seat.key, seat]))),
    isLocked: (seatKey) => isLocked(SeatKeyUtil.getSeat(seatKey)),
  };
}

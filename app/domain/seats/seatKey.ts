import { number, raw, record, type Codec } from '@/core/packed';

/** A seat's name and place; floor, row and column count from 1, and 0 is unknown. */
export interface Seat {
  code: string;
  floor: number;
  row: number;
  column: number;
}

const place: Codec<number> = { read: number.read, write: (value) => (value ? String(value) : '') };

/** Keys are compared as whole texts, so a code stays letter by letter what the seat layout says. */
const seatKey = record('|', { code: [0, raw], floor: [1, place], row: [2, place], column: [3, place] }, '|||');
const position = record('|', { floor: [0, place], row: [1, place], column: [2, place] }, '||');

export const SeatKeyUtil = {
  getSeat: (key: string): Seat => seatKey.read(key),
  getCode: (key: string) => key.split('|', 1)[0] ?? '',
  /** The digits of floor, row and column in a row: no order for vehicles of ten rows, see `compareSeats`. */
  getIndex(key: string): number {
    const { floor, row, column } = seatKey.read(key);
    return Number(`${floor}${row}${column}`);
  },
  getPattern: (seat?: Partial<Seat> | null) => (seat ? seatKey.write(seat) : ''),
  /** As lock lists name a seat */
  getShorten: (seat?: Partial<Seat> | null) => (seat ? position.write(seat) : ''),
};

export function compareSeats(a: string, b: string): number {
  const [first, second] = [seatKey.read(a), seatKey.read(b)];
  return first.floor - second.floor || first.row - second.row || first.column - second.column;
}

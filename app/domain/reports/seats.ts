/*
 * Adds up report columns into seat figures, either over a whole list of rows or, for routes and
 * trips, row by row by passing a list of one to the same sum. A separate helper words the time
 * left until a moment.
 */
import { numberIn, sumOf, type ReportRow } from './rows';

/** Seats that a day, a route or a departure offers, and what became of them. */
export interface SeatSales {
  total: number;
  sold: number;
  free: number;
  booked: number;
  paid: number;
}

export interface RouteSales extends SeatSales {
  routeId: string;
  name: string;
  trips: number;
}

export interface TripSales extends SeatSales {
  time: string;
  isEnhanced: boolean;
}

/**
 * Null or missing gives an empty text; a 0 stays "0".
 */
const textIn = (row: ReportRow, column: string) => String(row[column] ?? '');

export const seatSales = (rows: readonly ReportRow[]): SeatSales => ({
  total: sumOf(rows, 'Trip.sum_total_seats'),
  sold: sumOf(rows, 'Trip.sum_total_sold_seats'),
  free: sumOf(rows, 'Trip.sum_total_available_seats'),
  booked: sumOf(rows, 'Trip.sum_total_booked_seats'),
  paid: sumOf(rows, 'Trip.sum_total_paid_seats'),
});

export const routeSales = (rows: readonly ReportRow[]): RouteSales[] =>
  rows.map((row) => ({
    ...seatSales([row]),
    routeId: textIn(row, 'Trip.route_id'),
    name: textIn(row, 'Trip.name'),
    trips: numberIn(row, 'Trip.total_trips'),
  }));

/**
 * `isEnhanced` is true for "1"; "0", a missing value or a text that is no number gives false.
 */
export const tripSales = (rows: readonly ReportRow[]): TripSales[] =>
  rows.map((row) => ({
    ...seatSales([row]),
    time: textIn(row, 'Trip.time'),
    isEnhanced: numberIn(row, 'Trip.is_enhance') !== 0,
  }));

const MINUTE = 60_000;

/** How long until a moment, as "8g15ph"; nothing once it has passed. */
export function timeUntil(moment: number, now: number): string | undefined {
  if (now > moment) return undefined;
  // Seconds are dropped, and hours run on past a day: 1500 minutes give "25g0ph". Equal moments
  // give "0g0ph".
  const minutes = Math.floor((moment - now) / MINUTE);
  return `${Math.floor(minutes / 60)}g${minutes % 60}ph`;
}

import { DateUtil } from '@/core/dates';
import type { SearchResult } from '@/domain/records';

/** Rows that agree in these belong to one booking. */
const shared = [
  'status',
  'busOperatorStatus',
  'customerId',
  'customerPhone',
  'customerName',
  'routeId',
  'tripTime',
  'tripDate',
  'fromId',
  'toId',
  'code',
] as const;

function merged(rows: readonly SearchResult[], routeNames: ReadonlyMap<string, string>): SearchResult[] {
  const bookings = new Map<string, SearchResult>();
  for (const row of rows) {
    const routeName = routeNames.get(row.routeId);
    if (routeName === undefined) continue;
    const key = JSON.stringify(shared.map((field) => row[field]));
    const booking = bookings.get(key);
    if (booking) {
      booking.fareGroup += row.fareGroup;
      booking.seatGroup += `~${row.seatInfo}`;
      booking.id += `~${row.id}`;
    } else {
      bookings.set(key, { ...row, routeName });
    }
  }
  return [...bookings.values()];
}

/**
 * The rows of a ticket search by booking, on the routes that the user sells. Dates stand by their departure that is
 * nearest to now, bookings of a date by their two statuses.
 */
export function toResult(
  rows: readonly SearchResult[],
  routes: readonly { id: string; name: string }[],
  now: number,
): SearchResult[] {
  const bookings = merged(rows, new Map(routes.map(({ id, name }) => [id, name])));
  const distances = new Map<string, number>();
  for (const { tripDate, tripTime } of bookings) {
    const distance = Math.abs(DateUtil.millisecond(`${tripDate} ${tripTime}`, 'YYYY-MM-DD HH:mm') - now);
    distances.set(tripDate, Math.min(distance, distances.get(tripDate) ?? distance));
  }
  const distanceOf = ({ tripDate }: SearchResult) => distances.get(tripDate) ?? 0;
  return bookings.sort(
    (a, b) =>
      distanceOf(a) - distanceOf(b) ||
      Number(a.tripDate > b.tripDate) - Number(a.tripDate < b.tripDate) ||
      a.busOperatorStatus - b.busOperatorStatus ||
      a.status - b.status,
  );
}

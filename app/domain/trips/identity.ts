import { DateUtil } from '@/core/dates';
import type { TicketRecord, TripRecord } from '@/domain/records';

export type TripIdentity = Pick<TripRecord, 'baseId' | 'date' | 'time'>;

/** A trip is its route, date and time: a departure of the timetable has no id of its own. */
export const tripKey = ({ baseId, date, time }: TripIdentity) => `${baseId}|${date}|${time}`;

export const isSameTrip = (a: TripIdentity | null | undefined, b: TripIdentity | null | undefined) =>
  Boolean(a && b) && a?.baseId === b?.baseId && a?.date === b?.date && a?.time === b?.time;

/** The same trip in a fresh list. One that was moved to another time keeps its id; a planned one has none of its own. */
export function findAgain(trips: readonly TripRecord[], { baseId, id, time, isVirtual }: TripRecord) {
  const onRoute = trips.filter((trip) => trip.baseId === baseId);
  const moved = isVirtual ? undefined : onRoute.find((trip) => !trip.isVirtual && trip.id === id && id !== '');
  return moved ?? onRoute.find((trip) => trip.time === time);
}

/** Whether `now` is the departure of before, also where a colleague has taken it to another time of its day. */
export const isSameBus = (before: TripRecord | undefined, now: TripRecord | undefined) =>
  before !== undefined && now?.date === before.date && findAgain([now], before) !== undefined;

/** The trip that a ticket is on. */
export const tripOfTicket = (ticket: Pick<TicketRecord, 'routeId' | 'tripDate' | 'tripTime'>): TripIdentity => ({
  baseId: ticket.routeId,
  date: ticket.tripDate,
  time: ticket.tripTime,
});

/** What every write of a trip begins with. The made-up id of a planned trip stays here; the write gives it a real one. */
export function buildParamTrip(trip: TripIdentity & Pick<TripRecord, 'id' | 'isVirtual'>, companyId: string) {
  const { id, isVirtual, baseId: base, date, time } = trip;
  return {
    ...(isVirtual ? {} : { id }),
    company_id: companyId,
    base,
    date: DateUtil.convertServer(date),
    time,
  };
}

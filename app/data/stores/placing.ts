import { remembered } from '@/core/packed';
import { RouteInfoUtil } from '@/domain/packed';
import { TicketStatus, type TripRecord, type TripTicket } from '@/domain/records';

const REPLACED = 4;
const NO_SEAT = /(^|\|)0\|0\|0$/;

const areaOf = remembered(RouteInfoUtil.getArea);

/** A stop that a ticket does not name counts as the end of its trip. */
const namedArea = (packed: string, end: string) => (areaOf(packed).id === '' ? end : packed);

type Placed = Pick<TripRecord, 'routeInfo' | 'fromId' | 'time' | 'fromArea' | 'toArea'>;

/** From a time of day to its place among all of them; tickets without a time come last. */
function ranks(times: readonly string[]): ReadonlyMap<string, number> {
  const distinct = [...new Set(times)].sort((a, b) => Number(!a) - Number(!b) || (a < b ? -1 : 1));
  return new Map(distinct.map((time, rank) => [time, rank]));
}

/**
 * The tickets of a trip's answer: those that hold a seat, and the cancelled ones that the seat map still shows.
 * The records are completed where they are, since copying such long ones costs more than reading them.
 */
export function placeTickets(records: readonly TripTicket[], trip: Placed) {
  const points = RouteInfoUtil.getPoints(trip.routeInfo, trip.fromId, trip.time);
  const times = new Map(points.map(({ id, time }) => [id, time]));
  const boarding = ranks(records.map(({ onBoardingTime }) => onBoardingTime));
  const exits = ranks(records.map(({ onExitingTime }) => onExitingTime));

  const place = (ticket: TripTicket): TripTicket => {
    const fromArea = namedArea(ticket.fromArea, trip.fromArea);
    const toArea = namedArea(ticket.toArea, trip.toArea);
    const [from, to] = [areaOf(fromArea), areaOf(toArea)];
    const { pickUpPriority, dropOffPriority } = ticket;
    return Object.assign(ticket, {
      pickUpPriority: pickUpPriority < 1 ? (boarding.get(ticket.onBoardingTime) ?? 0) : pickUpPriority,
      dropOffPriority: dropOffPriority < 1 ? (exits.get(ticket.onExitingTime) ?? 0) : dropOffPriority,
      fromArea,
      toArea,
      fromId: from.id,
      fromCode: from.code,
      fromName: from.name,
      fromTime: times.get(from.id) ?? '',
      toId: to.id,
      toCode: to.code,
      toName: to.name,
      toTime: times.get(to.id) ?? '',
    });
  };
  const seated = records
    .filter(({ seatInfo }) => !NO_SEAT.test(seatInfo))
    .sort((a, b) => a.isPrgSortedDate - b.isPrgSortedDate);
  return {
    tickets: seated.filter(({ status }) => status !== TicketStatus.CANCELLED).map(place),
    drafts: seated
      .filter(
        ({ status, cancelType, isShowOnBks }) =>
          status === TicketStatus.CANCELLED && cancelType !== REPLACED && isShowOnBks === 1,
      )
      .map(place),
  };
}

import { remembered } from '@/core/packed';
import { RouteInfoUtil } from '@/domain/packed';
import { TicketStatus, type TripRecord, type TripTicket } from '@/domain/records';
import { arrivalOf } from '@/domain/trips';

const REPLACED = 4;
const NO_SEAT = /(^|\|)0\|0\|0$/;

const areaOf = remembered(RouteInfoUtil.getArea);

/** A stop that a ticket does not name counts as the end of its trip. */
const namedArea = (packed: string, end: string) => (areaOf(packed).id === '' ? end : packed);

type Placed = Pick<TripRecord, 'routeInfo' | 'fromId' | 'date' | 'time' | 'fromArea' | 'toArea'>;

/** From a moment to its place among all of them; tickets without one come last. */
function ranks(moments: readonly string[]): ReadonlyMap<string, number> {
  const distinct = [...new Set(moments)].sort((a, b) => Number(!a) - Number(!b) || (a < b ? -1 : 1));
  return new Map(distinct.map((moment, rank) => [moment, rank]));
}

/**
 * The tickets of a trip's answer: those that hold a seat, and the cancelled ones that the seat map still shows.
 * The records are completed where they are, since copying such long ones costs more than reading them.
 */
export function placeTickets(records: readonly TripTicket[], trip: Placed) {
  const reaches = arrivalOf(trip);
  const arrivals = new Map(RouteInfoUtil.getRoutes(trip.routeInfo).map(({ id }) => [id, reaches(trip, id)]));
  /** Whoever has no time of their own is at the stop when the bus is. */
  const momentOf = (date: string, time: string, area: string) => {
    const moment = time ? { date, time } : arrivals.get(areaOf(area).id);
    return moment ? `${moment.date} ${moment.time}` : '';
  };
  const boards = ({ onBoardingDate, onBoardingTime, fromArea }: TripTicket) =>
    momentOf(onBoardingDate, onBoardingTime, namedArea(fromArea, trip.fromArea));
  const exits = ({ onExitingDate, onExitingTime, toArea }: TripTicket) =>
    momentOf(onExitingDate, onExitingTime, namedArea(toArea, trip.toArea));
  const [boardingRanks, exitRanks] = [ranks(records.map(boards)), ranks(records.map(exits))];

  const place = (ticket: TripTicket): TripTicket => {
    const fromArea = namedArea(ticket.fromArea, trip.fromArea);
    const toArea = namedArea(ticket.toArea, trip.toArea);
    const [from, to] = [areaOf(fromArea), areaOf(toArea)];
    const { pickUpPriority, dropOffPriority } = ticket;
    return Object.assign(ticket, {
      pickUpPriority: pickUpPriority < 1 ? (boardingRanks.get(boards(ticket)) ?? 0) : pickUpPriority,
      dropOffPriority: dropOffPriority < 1 ? (exitRanks.get(exits(ticket)) ?? 0) : dropOffPriority,
      fromArea,
      toArea,
      fromId: from.id,
      fromCode: from.code,
      fromName: from.name,
      fromTime: arrivals.get(from.id)?.time ?? '',
      toId: to.id,
      toCode: to.code,
      toName: to.name,
      toTime: arrivals.get(to.id)?.time ?? '',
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

import type { FareTable } from '@/domain/fares';
import { CustomerInfoUtil, RouteInfoUtil, writeArea } from '@/domain/packed';
import { TicketStatus, type TicketRecord, type TripRecord } from '@/domain/records';
import { isSameTrip, tripOfTicket } from '@/domain/trips';
import type { TicketUser } from './access';
import { isOpenDate } from './gates';
import type { Stretch } from './hold';
import { wayRefusal } from './needs';
import { entryOf, refuse, type Refusal, type TicketEntry } from './outcomes';

/** Where a ticket goes: a free seat of the trip shown, on the chosen stops where there are any. */
export interface Destination {
  trip: TripRecord;
  seat: string;
  chosen: Partial<Stretch>;
}

/** Why a ticket may not get a seat on a trip. One that travels on it may change its seat always. */
export function arrivalRefusal(
  ticket: TicketRecord,
  trip: TripRecord,
  user: TicketUser,
  now: number,
): Refusal | undefined {
  const isOnTrip = isSameTrip(tripOfTicket(ticket), trip);
  if (isOnTrip && ticket.status !== TicketStatus.CANCELLED) return undefined;
  const refusal = isOnTrip ? undefined : wayRefusal('arrive', trip, user);
  return refusal ?? (isOpenDate(trip.date, user, now) ? undefined : refuse('toast_not_permission'));
}

/** Where a moved ticket begins and ends by itself: as before on its own trip, else at the ends of the new one. */
export const stretchKept = (ticket: TicketRecord, trip: TripRecord): Stretch =>
  isSameTrip(tripOfTicket(ticket), trip)
    ? { fromId: RouteInfoUtil.getId(ticket.fromArea), toId: RouteInfoUtil.getId(ticket.toArea) }
    : { fromId: trip.fromId, toId: trip.toId };

const areaOf = ({ routeInfo }: TripRecord, id: string) =>
  writeArea(RouteInfoUtil.getRoutes(routeInfo).find((stop) => stop.id === id));

/** Trip, stops and areas of a ticket at its destination; dates stand the other way round than in a hold. */
function journeyFields(ticket: TicketRecord, { trip, chosen }: Destination) {
  const { fromId, toId } = stretchKept(ticket, trip);
  const stays = isSameTrip(tripOfTicket(ticket), trip);
  const areas = stays ? ticket : trip;
  const isFromChosen = chosen.fromId && chosen.fromId !== fromId;
  const isToChosen = chosen.toId && chosen.toId !== toId;
  const stops = {
    from_id: chosen.fromId || fromId,
    to_id: chosen.toId || toId,
    from_area: isFromChosen ? areaOf(trip, chosen.fromId ?? '') : areas.fromArea,
    to_area: isToChosen ? areaOf(trip, chosen.toId ?? '') : areas.toArea,
  };
  if (stays) return stops;
  const departure = `${trip.date} ${trip.time}`;
  return {
    ...stops,
    last_moved_trip: ticket.routeId,
    last_moved_date: `${ticket.tripDate} ${ticket.tripTime}`,
    trip_id: trip.baseId,
    trip_date: departure,
    pickup_date: `${trip.date} ${trip.pickUpTime || trip.time}`,
    date: departure,
  };
}

/**
 * The write that moves a ticket. A booked one takes the price of its new seat where the company wants it so; without
 * a configured price the field stays out. `prices` are base fares: promotions do not travel.
 */
export function moveEntry(
  ticket: TicketRecord,
  destination: Destination,
  prices: Pick<FareTable, 'priceOf'>,
  isRepriced: boolean,
): TicketEntry {
  const journey = journeyFields(ticket, destination);
  const price = prices.priceOf(journey.from_id, journey.to_id, destination.seat).price;
  const fare = isRepriced && ticket.status === TicketStatus.BOOKED ? price : ticket.fare;
  return entryOf(ticket, { seat: destination.seat, ...(fare === undefined ? {} : { fare }), ...journey });
}

const customerOf = ({ customerInfo }: TicketRecord) =>
  customerInfo
    ? {
        customer: {
          phone: CustomerInfoUtil.getPhone(customerInfo),
          name: CustomerInfoUtil.getName(customerInfo),
        },
      }
    : {};

/** The writes that restore a cancelled ticket: a newly held one takes its data, and it leaves the cancelled list. */
export const restoreEntries = (
  cancelled: TicketRecord,
  held: Pick<TicketRecord, 'id' | 'rowVersion'>,
  destination: Destination,
): TicketEntry[] => [
  entryOf(held, {
    ...customerOf(cancelled),
    ...journeyFields(cancelled, destination),
    pickup_info: cancelled.pickUpInfo,
    drop_off_info: cancelled.dropOffInfo,
    pickup_transfer_info: cancelled.pickUpTransitInfo,
    drop_off_transfer_info: cancelled.dropOffTransitInfo,
    pickup_point_area: cancelled.pickUpPointArea,
    drop_off_point_area: cancelled.dropOffPointArea,
    note: cancelled.note,
    fare: cancelled.fare,
    discount: cancelled.discount,
    surcharge: cancelled.surcharge,
    pickup_surcharge: cancelled.pickUpSurcharge,
    transfer_surcharge: cancelled.transitPickUpSurcharge,
    drop_off_surcharge: cancelled.dropOffSurcharge,
    arrive_transfer_surcharge: cancelled.transitDropOffSurcharge,
    have_eating: cancelled.eatingFare > 0 ? 1 : 0,
    eating_fare: cancelled.eatingFare,
    original_amount: cancelled.originalAmount,
    collecting_amount: cancelled.depositAmount,
    status: TicketStatus.BOOKED,
  }),
  entryOf(cancelled, { is_show_on_bks: 0, migrate: held.id }),
];

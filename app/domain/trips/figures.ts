import { CustomerInfoUtil, RouteInfoUtil } from '@/domain/packed';
import type { TemplateRecord, TicketRecord, TripRecord, VehicleRecord } from '@/domain/records';
// Not through its index, which needs this folder.
import { isEnableBoarded } from '@/domain/tickets/boarding';
import { capacityOf } from './capacity';

export interface SeatFigures {
  paid: number;
  booked: number;
  /** Less than none where more is sold than the bus holds. */
  empty: number;
  locked: number;
  /** What can be sold at all. */
  capacity: number;
}

/** Who has boarded, of those who were to. */
export interface BoardingFigures {
  boarded: number;
  tickets: number;
}

export interface StretchFigures extends BoardingFigures {
  /** Both ends, as tickets name them. */
  fromArea: string;
  toArea: string;
}

export interface TripFigures {
  seats: SeatFigures;
  /** Passengers by how they get to the bus. */
  pickedUp: number;
  byShuttle: number;
  atOffice: number;
  boarding: BoardingFigures;
  stretches: readonly StretchFigures[];
}

type Ticket = Pick<
  TicketRecord,
  'boardingStatus' | 'fromArea' | 'toArea' | 'pickUpInfo' | 'pickUpTransitInfo' | 'pickUpPointArea'
>;

/** A share in whole per cent. */
export const percentOf = (part: number, whole: number) => (whole > 0 ? Math.round((part / whole) * 100) : 0);

const isByShuttle = ({ pickUpTransitInfo }: Ticket) => pickUpTransitInfo !== '';

const isPickedUp = (ticket: Ticket) =>
  !isByShuttle(ticket) && Number(ticket.pickUpPointArea) < 1 && CustomerInfoUtil.getPickUp(ticket.pickUpInfo) !== '';

const boardingOf = (tickets: readonly Ticket[]): BoardingFigures => ({
  boarded: tickets.filter(({ boardingStatus }) => isEnableBoarded(boardingStatus)).length,
  tickets: tickets.length,
});

function stretchesOf(tickets: readonly Ticket[]): StretchFigures[] {
  const byEnds = new Map<string, [Ticket, ...Ticket[]]>();
  for (const ticket of tickets) {
    const ends = [ticket.fromArea, ticket.toArea].map(RouteInfoUtil.getId).join('|');
    const known = byEnds.get(ends);
    if (known) known.push(ticket);
    else byEnds.set(ends, [ticket]);
  }
  return [...byEnds.values()].map((own) => ({ fromArea: own[0].fromArea, toArea: own[0].toArea, ...boardingOf(own) }));
}

/** How full a trip is, and where its passengers get on. `tickets` are those that count. */
export function tripFigures(
  trip: TripRecord,
  tickets: readonly Ticket[],
  templates: readonly TemplateRecord[],
  vehicles: readonly VehicleRecord[],
): TripFigures {
  const { seats, sellable: capacity } = capacityOf(trip, templates, vehicles);
  const { totalPaidSeats: paid, totalBookedSeats: booked } = trip;
  const byShuttle = tickets.filter(isByShuttle).length;
  const pickedUp = tickets.filter(isPickedUp).length;
  return {
    seats: { paid, booked, empty: capacity - paid - booked, locked: seats - capacity, capacity },
    pickedUp,
    byShuttle,
    atOffice: tickets.length - pickedUp - byShuttle,
    boarding: boardingOf(tickets),
    stretches: stretchesOf(tickets),
  };
}

import { number, text } from '../http/fields';
import { notFound, refuse } from '../http/refusal';
import type { UserCall } from '../http/service';
import type { Ticket, World } from '../world';
import { readDate } from '../world/moments';
import { worksFor } from '../world/people/sellers';
import { openDay } from '../world/seeds/days';
import { hasSeat, isLive, isPaid } from '../world/tickets/tickets';
import { departureOf, isSame, routeOf, runs, seatsOn, writtenTrip } from '../world/trips/trips';

const total = (tickets: readonly Ticket[]) => ({ total: tickets.length });

/** The seats that an office or agent has sold. */
function salesOf(world: World, agentId: number, tickets: readonly Ticket[]) {
  const sold = tickets.filter((ticket) => ticket.agentId === agentId);
  const code = world.offices.find(({ id }) => id === agentId)?.code ?? String(agentId);
  return { code, paid: total(sold.filter(isPaid)), unpaid: total(sold.filter((ticket) => !isPaid(ticket))) };
}

/** A seat that is sold counts as such, whether or not it may be sold online. */
function seatRecord(fullCode: string, ticket: Ticket | undefined, lock: string | undefined) {
  const status = ticket ? (isPaid(ticket) ? 'paid' : 'booked') : lock ? 'locked' : 'free';
  return { fullCode, status, type: lock ?? '', ticket_detail: ticket ? { id: ticket.id, code: ticket.code } : null };
}

/** The seats of each floor. The service wraps the lists of all floors but the first once more. */
function byCoach<Seat extends { fullCode: string }>(seats: readonly Seat[]) {
  const floorOf = ({ fullCode }: Seat) => fullCode.split('|')[1] ?? '';
  const floors = [...new Set(seats.map(floorOf))];
  return Object.fromEntries(
    floors.map((floor, index) => {
      const own = seats.filter((seat) => floorOf(seat) === floor);
      return [floor, index === 0 ? own : [own]];
    }),
  );
}

/** What is sold, free and locked on a trip, and by whom it was sold, at this moment. */
export function summary({ world, query, caller }: UserCall) {
  const route = routeOf(world, number(query.id)) ?? notFound('Không tìm thấy tuyến');
  const departure = { routeId: route.id, date: readDate(text(query.date)), time: text(query.time).slice(0, 5) };
  openDay(world, departure.date);
  // A cancelled trip keeps its tickets.
  const written = writtenTrip(world, departure);
  const isThere = written !== undefined || runs(world, departure);
  if (!worksFor(caller, route.companyId) || !isThere) return refuse('Không tìm thấy chuyến');

  const tickets = world.tickets.filter((ticket) => isLive(ticket) && isSame(departureOf(ticket), departure));
  const locks = written?.onlineLocks ?? {};
  const seats = seatsOn(world, departure).map((key) =>
    seatRecord(
      key,
      tickets.find(({ seatCode }) => seatCode === key),
      locks[key],
    ),
  );
  const sales = [...new Set(tickets.map(({ agentId }) => agentId))].map((id) => ({
    id,
    ...salesOf(world, id, tickets.filter(hasSeat)),
  }));
  const byShuttle = tickets.filter(({ pickupPointArea }) => pickupPointArea > 0);
  return {
    data: {
      seats_by_coach: byCoach(seats),
      pickup_tranfer: {
        total_pickup_tickets: tickets.filter(({ pickupInfo, pickupPointArea }) => pickupInfo && !pickupPointArea)
          .length,
        total_transfer_tickets: byShuttle.length,
        total_office_tickets: tickets.filter(({ pickupInfo }) => !pickupInfo).length,
      },
      detail: { free_seat_count: seats.filter(({ status }) => status === 'free').length },
      agentByCode: Object.fromEntries(sales.map(({ id: _id, ...sale }) => [sale.code, sale])),
      agents: Object.fromEntries(sales.map(({ id, paid, unpaid }) => [id, { paid, unpaid }])),
    },
  };
}

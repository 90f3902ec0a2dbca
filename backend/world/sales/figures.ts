import { addDays } from '../clock';
import { minutesOf, type Route } from '../company/routes';
import { isOnline } from '../tickets/online';
import { BOOKED, finalFare, isLive, isPaid } from '../tickets/tickets';
import type { Departure } from '../trips/record';
import { departureOf, timesOn } from '../trips/trips';
import type { World } from '../world';
import { datesOf, firstDay, LONGEST, salesOn } from './salesOn';

/** What one sale adds to the figures of some days. */
export interface Figure {
  companyId: number;
  departure: Departure;
  /** 0 for the maker's channel, where passengers book on their own. */
  officeId: number;
  /** Seats on buses that left on these days. */
  booked: number;
  paid: number;
  /** What was sold on these days: tickets, bookings, and the money that was taken. */
  tickets: number;
  bookings: number;
  revenue: number;
}

type Within = (date: string) => boolean;

/** Days that have tickets: whatever was changed on them counts. */
function ofTickets(world: World, within: Within): Figure[] {
  const bookings = new Set<string>();
  return world.tickets.flatMap((ticket): Figure[] => {
    const departure = departureOf(ticket);
    const isLeaving = within(departure.date);
    const isSold = within(ticket.isPrgCreatedDate.slice(0, 10));
    if (!isLive(ticket) || !(isLeaving || isSold)) return [];
    const isFirst = isSold && ticket.bookingCode !== '' && !bookings.has(ticket.bookingCode);
    if (isFirst) bookings.add(ticket.bookingCode);
    return [
      {
        companyId: ticket.companyId,
        departure,
        officeId: isOnline(ticket) ? 0 : ticket.agentId,
        booked: isLeaving && ticket.status === BOOKED ? 1 : 0,
        paid: isLeaving && isPaid(ticket) ? 1 : 0,
        tickets: isSold ? 1 : 0,
        bookings: isFirst ? 1 : 0,
        revenue: isSold && isPaid(ticket) ? finalFare(ticket) : 0,
      },
    ];
  });
}

const MINUTES = 24 * 60;

/** Adds a departure of a day without tickets. `counts` tells by the days before its own whether a sale on them does. */
function addSales(figures: Figure[], world: World, route: Route, departure: Departure, counts: readonly boolean[]) {
  const { sales = [] } = salesOn(world, route, departure) ?? {};
  const leaves = minutesOf(departure.time);
  const isLeaving = counts[0] === true;
  for (const { count, way, officeId, hoursAgo } of sales) {
    const isSold = counts[-Math.floor((leaves - hoursAgo * 60) / MINUTES)] === true;
    if (!isLeaving && !isSold) continue;
    const paid = way === 'office' || way === 'online' ? count : 0;
    figures.push({
      companyId: route.companyId,
      departure,
      officeId,
      booked: isLeaving ? count - paid : 0,
      paid: isLeaving ? paid : 0,
      tickets: isSold ? count : 0,
      bookings: isSold ? 1 : 0,
      revenue: isSold ? paid * route.fare : 0,
    });
  }
}

/** The days before a departure on which its seats were sold. */
const daysAhead = Array.from({ length: Math.ceil(LONGEST / 24) + 1 }, (_, days) => days);

function addPast(figures: Figure[], world: World, from: string, to: string, within: Within) {
  for (const date of datesOf(world, from, addDays(to, daysAhead.length - 1))) {
    if (date >= firstDay(world) || world.opened.has(date)) continue;
    const counts = daysAhead.map((days) => within(addDays(date, -days)));
    for (const route of world.routes) {
      for (const time of timesOn(world, route, date)) {
        addSales(figures, world, route, { routeId: route.id, date, time }, counts);
      }
    }
  }
}

/**
 * What the companies sold from one day to another, both included. Seats count on the day of departure, tickets, bookings
 * and money on the day of the sale.
 */
export function figuresOf(world: World, from: string, to: string): Figure[] {
  const within = (date: string) => date >= from && date <= to;
  const figures = ofTickets(world, within);
  addPast(figures, world, from, to, within);
  return figures;
}

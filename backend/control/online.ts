/*
 * Plays the passenger's side of online booking: it books seats, changes a booking, gives it up,
 * and sets how late the search hears of changes. The handlers turn loosely typed input into a
 * departure, seats and live tickets, then leave the work to the functions of the world. Changing
 * and cancelling share one lookup, which falls back to a waiting booking when no code is given.
 */
import { fields, number, text, texts } from '../http/fields';
import { notFound } from '../http/refusal';
import type { World } from '../world';
import { bookOnline, changeOnline, giveUpOnline, ticketsOfBooking, waitingBookings } from '../world/tickets/online';
import { isLive } from '../world/tickets/tickets';
import { routeOf } from '../world/trips/trips';
import { departureFrom, seatFrom, shown } from './bookings';
import type { Switches } from './switches';

/** The live tickets of a booking: of the oldest one that waits, unless its code is given. */
function bookingFrom(world: World, code: string) {
  // text yields an empty string for a missing code, hence || and not ??. With nothing waiting
  // either, the lookup runs with an empty code. Tickets that are no longer live are dropped, so a
  // booking without live tickets counts as not found.
  const tickets = ticketsOfBooking(world, code || (waitingBookings(world)[0]?.bookingCode ?? '')).filter(isLive);
  return tickets.length > 0 ? tickets : notFound(`No booking "${code}"`);
}

export const onlineSwitches: Switches = {
  'POST book-online': {
    does: 'A passenger books seats online. The trip is a "case", else "route", "date" and "time".',
    example: { case: 'online', seats: ['B19', 'B20'], phone: '0909456456', name: 'Khách Online' },
    run: ({ world }, asked) => {
      // The case "online" is only a starting value: a "case" in the request replaces it, because
      // asked is spread last.
      const departure = departureFrom(world, { case: 'online', ...asked });
      const companyId = routeOf(world, departure.routeId)?.companyId ?? 0;
      // Seats may come as a list or as one text, so ['B19', 'B20'] and 'B19,B20' lead to the same
      // two lookups. Each code is looked up within the chosen departure, and the results are
      // joined by commas.
      const wanted = {
        trip: departure.routeId,
        trip_date: `${departure.date} ${departure.time}`,
        seats: texts(asked.seats)
          .map((code) => seatFrom(world, departure, code))
          .join(','),
      };
      return shown(bookOnline(world, companyId, wanted, { phone: asked.phone, name: asked.name }));
    },
  },
  'POST change-online': {
    does: 'A passenger changes a booking, so that the office has to confirm it again: "changes" as the service of the bookings takes them. It is the oldest that waits, unless "booking" gives its code.',
    example: { changes: { note: 'Đón trễ 15 phút' } },
    run: ({ world }, { booking, changes }) =>
      shown(changeOnline(world, bookingFrom(world, text(booking)), fields(changes))),
  },
  'POST cancel-online': {
    does: 'A passenger cancels a booking: the oldest that waits, unless "booking" gives its code.',
    example: {},
    // The default reason stands in only when the field is missing; a reason sent as an empty text
    // stays empty.
    run: ({ world }, { booking, reason = 'Khách đổi kế hoạch' }) =>
      shown(giveUpOnline(world, bookingFrom(world, text(booking)), text(reason))),
  },
  'POST search-delay': {
    does: 'Seconds after which the search of online bookings hears of a change.',
    example: { seconds: 5 },
    run: ({ world }, { seconds }) => {
      // A missing or unreadable number sets the delay to 0. The answer gives the value now in
      // force.
      world.searchDelay = number(seconds);
      return { seconds: world.searchDelay };
    },
  },
};

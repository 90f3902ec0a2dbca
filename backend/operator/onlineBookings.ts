/*
 * Looks up bookings by code, shows which seats of a departure are free, and cancels bookings. A
 * booking has no object of its own here: it is the set of tickets that share a code, and one
 * record is built from them at each request. Seats are matched by their full text of code, floor,
 * row and column, such as "A01|1|1|1", in both the plan and the tickets. Tickets of companies the
 * caller doesn't work for are left out of the lookup and the cancellation.
 */
import { number, text, texts, type Fields } from '../http/fields';
import { refuse } from '../http/refusal';
import { companyOf, permit } from '../http/scope';
import type { UserCall } from '../http/service';
import type { Ticket, World } from '../world';
import { placeOf } from '../world/company/places';
import { minutesTo } from '../world/company/routes';
import { instantOf, wallOf } from '../world/clock';
import { readDate, writtenDate } from '../world/moments';
import { worksFor } from '../world/people/sellers';
import { cancelBooking, ticketsOfBooking } from '../world/tickets/online';
import { emailOf, finalFare, hasSeat, isLive, nameOf, phoneOf } from '../world/tickets/tickets';
import { departureOf, isSame, planOfRoute, routeOf, writtenTrip } from '../world/trips/trips';
import { tripCodeOf } from './trips';

const MINUTE = 60_000;

/** "08:30PM 05/03/2024" */
function halfDays(wall: string): string {
  const [date = '', time = ''] = wall.split(' ');
  // Hour 20 gives 20 % 12 = 8, so "08" and PM. Hours 0 and 12 both leave 0, which becomes 12:
  // midnight reads 12AM and noon 12PM.
  const hour = Number(time.slice(0, 2));
  const clock = `${String(hour % 12 || 12).padStart(2, '0')}:${time.slice(3, 5)}${hour < 12 ? 'AM' : 'PM'}`;
  return `${clock} ${writtenDate(date)}`;
}

const seatsOf = (tickets: readonly Ticket[]) => tickets.map(({ seatCode }) => seatCode.split('|')[0]);

/** A booking as passengers and offices see it: one record for all of its tickets. */
function bookingRecord(world: World, tickets: readonly Ticket[]): Fields {
  const live = tickets.filter(isLive);
  const cancelled = tickets.filter((ticket) => !isLive(ticket));
  // A live ticket speaks for the booking where there is one. The fallback to a cancelled ticket
  // lets a booking that is cancelled altogether still be shown.
  const first = live[0] ?? tickets[0];
  const route = first && routeOf(world, first.tripId);
  if (!first || !route) return {};
  const { customerInfo } = first;
  // The minutes from the route are added to the instant of departure and turned back into wall
  // time, so a stop 90 minutes along a 07:00 trip is reached at 08:30, and passing midnight moves
  // the date as well.
  const reach = (placeId: number) => wallOf(instantOf(first.tripDate) + minutesTo(route, placeId) * MINUTE);
  const last = world.histories.get(first.id)?.at(-1);
  // Cancelled tickets drop out of the price unless nothing else is left. Of two tickets at 200,000
  // with one cancelled, the price is 200,000; with both cancelled it is 400,000.
  const price = (live.length > 0 ? live : tickets).reduce((sum, ticket) => sum + finalFare(ticket), 0);
  return {
    id: first.id,
    code: first.bookingCode,
    trip_id: String(route.id),
    trip_name: route.name,
    trip_code: tripCodeOf(route, departureOf(first).time),
    trip_date: halfDays(first.tripDate),
    from_id: first.fromId,
    to_id: first.toId,
    from: placeOf(first.fromId)?.name,
    to: placeOf(first.toId)?.name,
    customer: { phone: phoneOf(customerInfo), name: nameOf(customerInfo), email: emailOf(customerInfo) },
    customer_status: first.customerStatus,
    seat_codes: seatsOf(tickets),
    seats: tickets.length,
    created_date_iso: `${first.isPrgCreatedDate.replace(' ', 'T')}Z`,
    operator_payment_info: first.paymentInfo,
    payment_info: first.tolvanPaymentInfo,
    is_deposit: first.isDeposit,
    collecting_amount: first.collectingAmount,
    collecting_info: first.collectingInfo,
    surcharge: first.surcharge,
    sur_charge_user: first.surChargeUser,
    user_charge: first.userCharge || null,
    ticket_source: first.ticketSource,
    bus_operator_status: first.busOperatorStatus,
    booking_tolvan_final_price: price,
    booking_agent_final_price: price,
    pickup_date: halfDays(reach(first.fromId)),
    arrival_date: halfDays(reach(first.toId)),
    pickup_time_expected: null,
    dropoff_time_expected: null,
    pickup_info: first.pickupInfo,
    drop_off_info: first.dropOffInfo,
    drop_off_transfer_info: first.dropOffTransferInfo,
    note: first.note || null,
    snote: first.sNote,
    partner_code: first.partnerCode,
    last_updated_user: last?.user,
    last_updated_date: last && `${last.at.slice(11, 16)} ${writtenDate(last.at)}`,
    expired_time: first.expiredTime,
    all_tickets_cancelled: cancelled.map(({ id, cancelInfo }) => ({ ids: String(id), cancel_info: cancelInfo })),
    ticket: {
      code: first.code,
      status: first.status,
      ids: tickets.map(({ id }) => id),
      detail_info: tickets.map(({ id, seatCode, fare, surcharge, discount }) => ({
        id,
        seat: seatCode,
        fare,
        surcharge,
        discount,
      })),
    },
  };
}

/** In whatever order they are found, which is not the one that was asked for. */
export function bookings({ world, query, caller }: UserCall) {
  const codes = texts(query.list_booking_code).reverse();
  const found = codes.map((code) =>
    ticketsOfBooking(world, code).filter(({ companyId }) => worksFor(caller, companyId)),
  );
  // A code without tickets in the caller's reach is dropped silently, so the answer may be shorter
  // than the list of codes and can't be matched to it by position.
  return { data: found.filter((tickets) => tickets.length > 0).map((tickets) => bookingRecord(world, tickets)) };
}

/** Every seat of a trip, by coach; the coach's number is the floor. */
export function tripSeats({ world, query, caller }: UserCall) {
  const companyId = companyOf(caller, query.company_id);
  const [date, code] = [readDate(text(query.date)), text(query.trip_code)];
  const departures = world.routes
    .filter((route) => route.companyId === companyId)
    .flatMap((route) => route.times.map((time) => ({ route, time })));
  // The trip code is worked out from route and time, so it can't be looked up directly: each
  // departure of the company is given its code until one fits.
  const found = departures.find(({ route, time }) => tripCodeOf(route, time) === code);
  if (!found || !date) return refuse('Không tìm thấy chuyến');
  const departure = { routeId: found.route.id, date, time: found.time };
  // A plan written for this very departure wins over the one that the route has for that time.
  const plan = writtenTrip(world, departure)?.plan ?? planOfRoute(world, found.route, found.time);
  const taken = new Set(
    world.tickets
      .filter((ticket) => isLive(ticket) && hasSeat(ticket) && isSame(departureOf(ticket), departure))
      .map(({ seatCode }) => seatCode),
  );
  // The first two "~" records of the plan are skipped. In the others, field 2 is the kind, of
  // which only '1' is kept, then 3 is the seat code and 5, 6 and 7 are floor, row and column. The
  // availability check joins the raw texts, not the converted numbers, because it must equal a
  // ticket's seatCode letter for letter.
  const seats = plan
    .split('~')
    .slice(2)
    .map((record) => record.split('|'))
    .filter(([, , kind]) => kind === '1')
    .map(([, , , seat_code = '', , floor, row, column]) => ({
      floor: number(floor),
      seat: {
        seat_code,
        row_num: number(row),
        col_num: number(column),
        is_available: !taken.has([seat_code, floor, row, column].join('|')),
      },
    }));
  // The set keeps each floor once, in the order in which the plan first mentions it.
  return {
    data: {
      coach_seat_template: [...new Set(seats.map(({ floor }) => floor))].map((floor) => ({
        coach_num: floor,
        seats: seats.filter((one) => one.floor === floor).map(({ seat }) => seat),
      })),
    },
  };
}

/** Cancels what is left of a booking; the money goes back to the passenger. */
export function refund({ world, path, body, caller }: UserCall) {
  // The right is checked before the booking is looked up. It is the code that permits.ts names
  // ANSWER_ONLINE_BOOKINGS.
  permit(caller, '70006');
  const live = ticketsOfBooking(world, path.code ?? '').filter(
    (ticket) => isLive(ticket) && worksFor(caller, ticket.companyId),
  );
  // An unknown code and a booking of a company out of the caller's reach end here too, with the
  // same answer as one already cancelled.
  if (live.length === 0) return refuse('Vé đã được hủy trước đó', 'BOOKING_CANCELLED');
  const cancelled = cancelBooking(world, caller, live, text(body.cancellation_reason));
  return { data: { cancelled: cancelled.map(({ id }) => id) } };
}

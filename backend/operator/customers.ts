import { texts } from '../http/fields';
import { companyOf } from '../http/scope';
import type { UserCall } from '../http/service';
import { BOOKED, byPhone, CANCELLED, isPaid, nameOf, phoneOf, type Ticket } from '../world/tickets/tickets';

const LONGEST_LIST = 50;

/** Where the passenger got on and off before, the last time first. */
function earlierPlaces(tickets: readonly Ticket[]) {
  const places = tickets
    .filter(({ pickupInfo, dropOffInfo, dropOffTransferInfo }) => pickupInfo || dropOffInfo || dropOffTransferInfo)
    .sort((a, b) => b.tripDate.localeCompare(a.tripDate))
    .map(({ pickupInfo, dropOffInfo, dropOffTransferInfo }) => ({
      PickupInfo: pickupInfo,
      DropOffInfo: dropOffInfo,
      DropOffTransferInfo: dropOffTransferInfo,
    }));
  return places.slice(0, 3);
}

/** The people whom the tickets know: one phone number, its beginning, or a list of numbers. */
export function customers({ world, query, caller }: UserCall) {
  const companyId = companyOf(caller, query.company_id);
  const asked = texts(query.phone);
  const isAsked = (ticket: Ticket) =>
    ticket.companyId === companyId && asked.some((beginning) => phoneOf(ticket.customerInfo).startsWith(beginning));
  const records = Array.from(byPhone(world.tickets.filter(isAsked)), ([phone, tickets]) => {
    const paid = tickets.filter(isPaid);
    return {
      Id: phone.slice(-7),
      Type: 1,
      Name: nameOf(tickets.at(-1)?.customerInfo ?? ''),
      Phone: phone,
      BookingTicket: tickets.filter(({ status }) => status === BOOKED).length,
      PaidTicket: paid.length,
      PassTicket: paid.filter(({ boardingStatus }) => boardingStatus > 0).length,
      CancelTicket: tickets.filter(({ status }) => status === CANCELLED).length,
      PickupPointList: earlierPlaces(tickets),
      VipType: paid.length > 5 ? 3 : paid.length > 1 ? 2 : 1,
    };
  });
  return { data: records.slice(0, Math.max(LONGEST_LIST, asked.length)) };
}

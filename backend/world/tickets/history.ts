import type { Seller } from '../people/sellers';
import type { World } from '../world';
import { nameOf, phoneOf, type Ticket } from './tickets';

/** Remembers what the ticket looks like after a write. */
export function record(world: World, { user }: Seller, ticket: Ticket, at = world.clock.wall()) {
  const changes = world.histories.get(ticket.id) ?? [];
  changes.push({ user: user.username, at, ticket: { ...ticket } });
  world.histories.set(ticket.id, changes);
}

/** Entries are packed with "~" and "##", so no text inside may hold either. */
const inner = (text: string) => text.replace(/~|##/g, ' ');
const area = (text: string) => inner(text.replace('~', '<'));

const detailsOf = (ticket: Ticket) => ({
  CustomerPhone: phoneOf(ticket.customerInfo),
  CustomerName: inner(nameOf(ticket.customerInfo)),
  CustomerInfo: inner(ticket.customerInfo),
  SeatCode: ticket.seatCode,
  FromArea: area(ticket.fromArea),
  ToArea: area(ticket.toArea),
  PickupInfo: inner(ticket.pickupInfo),
  DropOffInfo: inner(ticket.dropOffInfo),
  DropOffTransferInfo: inner(ticket.dropOffTransferInfo),
  Fare: ticket.fare,
  Discount: ticket.discount,
  Coupon: inner(ticket.couponCode),
  Surcharge: ticket.surcharge,
  TransferSurcharge: ticket.transferSurcharge,
  ArriveTransferSurcharge: ticket.arriveTransferSurcharge,
  EatingFare: ticket.eatingFare,
  PaymentInfo: inner(ticket.paymentInfo),
  Note: inner(ticket.note),
  Code: ticket.code,
  CancelFee: ticket.cancelFee,
  CancelType: ticket.cancelType,
  CancelInfo: inner(ticket.cancelInfo),
  CreatedType: ticket.createdType,
});

export const historyText = (world: World, ticketId: number) =>
  (world.histories.get(ticketId) ?? [])
    .map(({ user, at, ticket }, index) =>
      [index + 1, ticketId, ticket.status, user, at.replace(' ', 'T'), '', JSON.stringify(detailsOf(ticket))].join(
        '##',
      ),
    )
    .join('~');

import { customerInfo } from '@/domain/packed';
import { PaymentType } from '@/domain/payments';
import { TicketStatus, type TicketRecord } from '@/domain/records';
import { couponShare } from './finalFare';
import { journeyFields, type Destination } from './move';
import { entryOf, type TicketEntry } from './outcomes';

function customerOf({ customerInfo: packed }: TicketRecord) {
  if (!packed) return {};
  const { phone, name, email, birthday, identityNumber: id_number } = customerInfo.read(packed);
  return { customer: { phone, name, email, birthday, id_number } };
}

/** It comes back as a booking of its own, where nobody gets more off than the price. */
const ownShare = (cancelled: TicketRecord) =>
  couponShare({ ...cancelled, couponValue: couponShare(cancelled), totalTickets: 1 });

/**
 * The writes that restore a cancelled ticket: a newly held one takes its data, and it leaves the cancelled list. A coupon
 * stays with the booking that it was given to, so what it took off becomes a discount: the passenger pays the same. No
 * payment comes along, and no agent's price: whoever takes the money asks for the one of then. Only the driver still
 * has to know whom to ask for it.
 */
export const restoreEntries = (
  cancelled: TicketRecord,
  held: Pick<TicketRecord, 'id' | 'rowVersion'>,
  destination: Destination,
): TicketEntry[] => [
  entryOf(held, {
    ...customerOf(cancelled),
    ...(cancelled.callerInfo && { caller_info: cancelled.callerInfo }),
    ...journeyFields(cancelled, destination),
    pickup_info: cancelled.pickUpInfo,
    drop_off_info: cancelled.dropOffInfo,
    pickup_transfer_info: cancelled.pickUpTransitInfo,
    drop_off_transfer_info: cancelled.dropOffTransitInfo,
    pickup_point_area: cancelled.pickUpPointArea,
    drop_off_point_area: cancelled.dropOffPointArea,
    note: cancelled.note,
    snote: cancelled.sNote,
    fare: cancelled.fare,
    discount: cancelled.discount + Math.round(ownShare(cancelled)),
    surcharge: cancelled.surcharge,
    pickup_surcharge: cancelled.pickUpSurcharge,
    transfer_surcharge: cancelled.transitPickUpSurcharge,
    drop_off_surcharge: cancelled.dropOffSurcharge,
    arrive_transfer_surcharge: cancelled.transitDropOffSurcharge,
    have_eating: cancelled.eatingFare > 0 ? 1 : 0,
    eating_fare: cancelled.eatingFare,
    ...(cancelled.paymentType === PaymentType.DRIVER && {
      collecting_amount: cancelled.depositAmount,
      payment_type: cancelled.paymentType,
      payment_info: cancelled.paymentInfo,
    }),
    status: TicketStatus.BOOKED,
  }),
  entryOf(cancelled, { is_show_on_bks: 0, migrate: held.id }),
];

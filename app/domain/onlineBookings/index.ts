export { areWishesKnown, bookedTrips, formState, isKnown, onCardTrip, type BookingNow } from './booked';
export { holdEnd, timeLeft, type TimeLeft } from './hold';
export { narrowReceipt } from './narrow';
export { queryOf, searchBase, searchParameters, type Named, type ReceiptQuery } from './query';
export { pairSeats, seatOffers, type Seated } from './seats';
export { defaultRange, isToConfirm, receiptStatuses, statusIndex, type Counter, type DateField } from './statuses';
export { receiptView, type FareGroup, type ReceiptView } from './view';

export { holdEnd, timeLeft, type TimeLeft } from './hold';
export { narrowReceipt } from './narrow';
export { queryOf, searchBase, searchParameters, type Named, type ReceiptQuery } from './query';
export { pairSeats, seatOffers } from './seats';
export { defaultRange, isToConfirm, receiptStatuses, statusIndex, type Counter, type DateField } from './statuses';
export { receiptView, type FareGroup, type ReceiptView } from './view';

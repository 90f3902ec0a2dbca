export { coversDebt } from './balance';
export { openByCode } from './lookUp';
export { moveTicket } from './move';
export { openOnMap } from './openOnMap';
export { restoreTicket, type HalfRestored } from './restore';
export { SeatMapRequest, type MapRequest } from './seatMapRequest';
export { ticketUser } from './user';
export { chosenStretch, holdSeats, reloadTickets, updateTickets, type WriteOutcome } from './writes';

export { coversDebt } from './balance';
export { KWBUtil } from './KWBUtil';
export { moveTicket } from './move';
export { restoreTicket, type HalfRestored } from './restore';
export { ticketUser } from './user';
export { chosenStretch, holdSeats, reloadTickets, updateTickets, type WriteOutcome } from './writes';

export { coversDebt } from './balance';
export { hidesCustomers } from './hidden';
export { KWBUtil } from './KWBUtil';
export { moveTicket } from './move';
export { tellRefusal } from './refusal';
export { restoreTicket, type HalfRestored } from './restore';
export { sendChanges } from './send';
export { ticketUser } from './user';
export { chosenStretch, holdSeats, updateTickets, type WriteOutcome } from './writes';

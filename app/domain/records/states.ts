/** A held seat counts as booked; only its code is missing yet. */
export const TicketStatus = { BOOKED: 1, PAID: 2, CANCELLED: 3, NO_CHARGE: 5 } as const;

/** Where the passenger is; the other numbers say that boarding is still to come. */
export const BoardingStatus = { ABOARD: 1, GOT_OFF: 2 } as const;

/** How far a trip has come. */
export const CloseStatus = { NOT_DEPARTED: 0, DEPARTED: 1, CONFIRMED: 2 } as const;

/** Whether a trip runs as planned, in addition to the timetable, or not at all. */
export const InfoStatus = { PLANNED: 1, ENHANCED: 2, CANCELLED: 3 } as const;

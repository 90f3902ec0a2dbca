import type { ParamOf } from '@/core/navigation';
import type { TripTicket } from '@/domain/records';

/** A ticket that the screen offers. A seat that nobody has is offered too, but has no history. */
export interface Subject {
  ticketId?: string;
  seat: string;
}

interface Known {
  selected: readonly TripTicket[];
  cancelled: readonly TripTicket[];
}

/** What the opener asked for, then the selected tickets that are not among it. */
export function subjectsOf(
  { codes = [], ids = [] }: ParamOf<'TicketHistory'>,
  { selected, cancelled }: Known,
): Subject[] {
  const known = [...selected, ...cancelled];
  const subjectOf = ({ id, seatInfo }: TripTicket): Subject => ({ ticketId: id, seat: seatInfo });
  const byId = known.filter(({ id }) => ids.includes(id)).map(subjectOf);
  const bySeat = codes.map((seat): Subject => {
    const ticket = known.find(({ seatInfo }) => seatInfo === seat);
    return ticket ? subjectOf(ticket) : { seat };
  });
  const asked = [...byId, ...bySeat];
  const others = selected.filter(({ id }) => !asked.some(({ ticketId }) => ticketId === id));
  return [...asked, ...others.map(subjectOf)];
}

import { TicketStatus, type TripTicket } from '@/domain/records';
import { isSameTrip, tripOfTicket, type TripIdentity } from '@/domain/trips';
import type { GroupBy, Occupancy, SeatType } from './occupancy';

/** At most one is on: adding seats to a booking, moving its tickets, or picking the seats of a return trip. */
export type SelectionMode = 'none' | 'adding' | 'moving' | 'rounding';

export interface SeatSelection {
  mode: SelectionMode;
  /** Keys of the free seats picked, in the order of the taps */
  codes: readonly string[];
  /** The ticket acted on */
  target?: TripTicket;
  references: readonly TripTicket[];
  /** Where the target was picked; its seat is marked only there */
  seatType?: SeatType;
  /** How the next ticket gathers its booking, where that is not the company's way */
  groupBy?: GroupBy;
}

export const nothingSelected: SeatSelection = { mode: 'none', codes: [], references: [] };

/** The tickets acted on, the target first. */
export const selectedTickets = ({ target, references }: SeatSelection): TripTicket[] =>
  target ? [target, ...references] : [...references];

export const isSelected = (selection: SeatSelection, { id }: TripTicket) =>
  selectedTickets(selection).some((ticket) => ticket.id === id);

/** The ticket that moves next: the last one picked first, the target at the end. */
export const movingTicket = ({ target, references }: SeatSelection) => references.at(-1) ?? target;

export const cellKey = (type: SeatType, seatKey: string) => `${type} ${seatKey}`;

const seatTypes: readonly SeatType[] = ['normal', 'incorrect', 'duplicate'];

/** The cells to mark, by `cellKey`: those that show a selected ticket, and the free seats picked. */
export function selectedCells(selection: SeatSelection, { cells }: Occupancy): Set<string> {
  const marked = new Set(selection.codes.map((seatKey) => cellKey('normal', seatKey)));
  for (const ticket of selectedTickets(selection)) {
    const onlyIn = ticket === selection.target ? selection.seatType : undefined;
    for (const type of seatTypes) {
      const isShown = cells[type].get(ticket.seatInfo)?.ticket?.id === ticket.id;
      if (isShown && (!onlyIn || onlyIn === type)) marked.add(cellKey(type, ticket.seatInfo));
    }
  }
  return marked;
}

/** New tickets of a hold: they join the selection, or become it. On a return trip their seats stay picked, too. */
export function heldSelection(selection: SeatSelection, held: readonly TripTicket[]): SeatSelection {
  const { mode, target, references } = selection;
  if (mode !== 'none' && target) return { ...selection, references: [...references, ...held] };
  const [first, ...others] = held;
  const codes = mode === 'rounding' ? selection.codes : [];
  return { ...selection, codes, target: first, references: others, seatType: undefined };
}

/** Without these tickets the others stay selected. With the last one a mode ends that is about tickets. */
export function withoutTickets(selection: SeatSelection, ids: ReadonlySet<string>): SeatSelection {
  const [target, ...references] = selectedTickets(selection).filter(({ id }) => !ids.has(id));
  const seatType = target === selection.target ? selection.seatType : undefined;
  if (target || selection.mode === 'rounding') return { ...selection, target, references, seatType };
  return nothingSelected;
}

/** The tickets of a trip: those that hold a seat, and the cancelled ones that may be restored. */
export interface TicketsOfTrip {
  tickets: readonly TripTicket[];
  drafts: readonly TripTicket[];
}

/**
 * The selected tickets that a colleague has cancelled, restored or taken to another trip. One that the user brings
 * along from another trip is known not to be on this one.
 */
export function goneTickets(selected: readonly TripTicket[], onTrip: TicketsOfTrip, trip: TripIdentity) {
  const isMissing = ({ id, status }: TripTicket) => {
    const others = status === TicketStatus.CANCELLED ? onTrip.drafts : onTrip.tickets;
    return !others.some((ticket) => ticket.id === id);
  };
  return selected.filter((ticket) => isSameTrip(tripOfTicket(ticket), trip) && isMissing(ticket));
}

/**
 * The seats that still have to be held before the ticket editor can open. One that a colleague has sold meanwhile stays
 * among them: the service tells why it cannot be had.
 */
export function seatsToHold(selection: SeatSelection): string[] {
  const held = new Set(selectedTickets(selection).map(({ seatInfo }) => seatInfo));
  return selection.codes.filter((seatKey) => !held.has(seatKey));
}

export type SeatMapBar = 'adding' | 'moving' | 'rounding' | 'tickets' | 'seats' | 'idle';

/** Which bar stands under the seat map. */
export function seatMapBar({ mode, codes, target }: SeatSelection, hasTrip: boolean): SeatMapBar | undefined {
  const hasCodes = codes.length > 0;
  if (mode !== 'none') return hasCodes === (mode === 'rounding') ? mode : undefined;
  if (target) return 'tickets';
  if (hasCodes) return 'seats';
  return hasTrip ? 'idle' : undefined;
}

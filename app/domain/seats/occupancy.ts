import { CustomerInfoUtil } from '@/domain/packed';
import type { TripRecord, TripTicket } from '@/domain/records';
import { isClosedTo, maskedFor, refuse, seesNoCustomers, type Refusal, type TicketUser } from '@/domain/tickets';
import type { SeatPlan } from './plan';
import { clashingWith, isShown, travelsAsChosen, type StageView } from './stretches';

/** Where a seat is drawn: on the floor plan, or in a list of tickets that have to be moved first. */
export type SeatType = 'normal' | 'incorrect' | 'duplicate';

/** All that a cell shows, so that it is drawn again only when one of these changes. */
export interface SeatCell {
  seatKey: string;
  ticket?: TripTicket;
  /** Not the user's to act on */
  isDisabled: boolean;
  /** Not pressable, though it looks as always: the trip is confirmed */
  isLocked: boolean;
  /** Tickets of the same booking */
  count: number;
  /** Tickets on this seat, of all stretches; counted in stage selling only */
  quantity: number;
  isContract: boolean;
}

type Cells = ReadonlyMap<string, SeatCell>;

/** What makes tickets one booking */
export type GroupBy = 'code' | 'phone';

export interface Occupancy {
  cells: Readonly<Record<SeatType, Cells>>;
  /** By floor */
  freeSeats: readonly number[];
  tickets: readonly TripTicket[];
  /** The other tickets of a booking that may be selected with one: shown, on no locked place, and the user's to see */
  companionsOf: (ticket: TripTicket, groupBy?: GroupBy) => TripTicket[];
  isOneBooking: (a: TripTicket, b: TripTicket) => boolean;
  isLocked: boolean;
}

export interface OccupancyInput {
  plan: SeatPlan;
  tickets: readonly TripTicket[];
  trip: Pick<TripRecord, 'closeStatus' | 'isContract' | 'routeInfo'>;
  view: StageView;
  user: TicketUser;
  /** The company hides the trip's customers by now */
  areCustomersHidden: boolean;
  /** The company's way to tell which tickets belong together */
  groupBy: GroupBy;
}

function grouped(tickets: readonly TripTicket[], keyOf: (ticket: TripTicket) => string) {
  const groups = new Map<string, TripTicket[]>();
  for (const ticket of tickets) {
    const key = keyOf(ticket);
    const group = groups.get(key);
    if (group) group.push(ticket);
    else groups.set(key, [ticket]);
  }
  return groups;
}

const phones = new WeakMap<TripTicket, string>();

/** Read once for each ticket: most tickets of a reload are the ones of before. */
function phoneOf(ticket: TripTicket): string {
  const known = phones.get(ticket);
  if (known !== undefined) return known;
  const phone = CustomerInfoUtil.getPhone(ticket.customerInfo);
  phones.set(ticket, phone);
  return phone;
}

/** Empty for a ticket that belongs to no booking */
const bookingKeys: Readonly<Record<GroupBy, (ticket: TripTicket) => string>> = {
  code: ({ code }) => code,
  phone: phoneOf,
};

const isSame = (a: SeatCell, b: SeatCell) =>
  a.ticket === b.ticket &&
  a.isDisabled === b.isDisabled &&
  a.isLocked === b.isLocked &&
  a.count === b.count &&
  a.quantity === b.quantity &&
  a.isContract === b.isContract;

/** Cells that did not change stay the objects they were, and so does the whole when none of them did. */
function keptCells(cells: readonly SeatCell[], before?: Cells): Cells {
  const kept = new Map<string, SeatCell>();
  let isKept = before?.size === cells.length;
  for (const cell of cells) {
    const old = before?.get(cell.seatKey);
    const same = old && isSame(old, cell) ? old : cell;
    isKept &&= same === old;
    kept.set(cell.seatKey, same);
  }
  return isKept && before ? before : kept;
}

/** Who sits where on a trip. `before` is the result that this one replaces. */
export function occupancy(input: OccupancyInput, before?: Occupancy): Occupancy {
  const { plan, tickets, trip, view, user, areCustomersHidden } = input;
  const isMasked = maskedFor(user, areCustomersHidden);
  const areAllMasked = seesNoCustomers(user, areCustomersHidden);
  const needsSeat = clashingWith(view.chosen, trip.routeInfo);
  const isLocked = isClosedTo(trip, user);
  const bookingKey = bookingKeys[input.groupBy];
  const bookings = grouped(tickets, bookingKey);
  const bySeat = grouped(tickets, ({ seatInfo }) => seatInfo);

  function cell(seatKey: string, on: readonly TripTicket[], ticket: TripTicket | undefined, isClosed: boolean) {
    const booking = ticket && bookingKey(ticket);
    return {
      seatKey,
      ticket,
      isDisabled: isClosed || areAllMasked || (ticket !== undefined && isMasked(ticket)),
      isLocked,
      count: booking ? (bookings.get(booking)?.length ?? 0) : 0,
      quantity: view.isStageMode ? on.length : 0,
      isContract: trip.isContract,
    };
  }

  const asChosen = (on: readonly TripTicket[]) => on.find((ticket) => travelsAsChosen(ticket, view));

  const freeSeats = plan.floors.map(() => 0);
  const normal: SeatCell[] = [];
  for (const seat of plan.seats.values()) {
    const on = bySeat.get(seat.key) ?? [];
    const shown = asChosen(on) ?? on.find((ticket) => isShown(ticket, view));
    const isTaken = on.some(needsSeat);
    if (!isTaken && !seat.isLocked) freeSeats[seat.floor] = (freeSeats[seat.floor] ?? 0) + 1;
    normal.push(cell(seat.key, on, shown, seat.isLocked || (isTaken && !shown)));
  }

  const isMisplaced = (seatKey: string) => plan.seats.get(seatKey)?.isLocked ?? true;
  const incorrect: SeatCell[] = [];
  const duplicate: SeatCell[] = [];
  // Without a layout nothing is known to be misplaced.
  for (const [seatKey, on] of plan.seats.size > 0 ? bySeat : []) {
    if (isMisplaced(seatKey)) incorrect.push(cell(seatKey, on, asChosen(on) ?? on.at(-1), false));
    if (on.length > 1 && !view.isStageMode) duplicate.push(cell(seatKey, on, on.at(-1), false));
  }

  return {
    cells: {
      normal: keptCells(normal, before?.cells.normal),
      incorrect: keptCells(incorrect, before?.cells.incorrect),
      duplicate: keptCells(duplicate, before?.cells.duplicate),
    },
    freeSeats,
    tickets,
    companionsOf(ticket, groupBy = input.groupBy) {
      const keyOf = bookingKeys[groupBy];
      const key = keyOf(ticket);
      const isOpen = (other: TripTicket) => isShown(other, view) && !plan.isLocked(other.seatInfo) && !isMasked(other);
      return key ? tickets.filter((other) => other.id !== ticket.id && keyOf(other) === key && isOpen(other)) : [];
    },
    isOneBooking: (a, b) => bookingKey(a) !== '' && bookingKey(a) === bookingKey(b),
    isLocked,
  };
}

/** Misplaced and doubled tickets have to be moved before anything else is done on the trip. */
export function placementRefusal({ cells }: Occupancy): Refusal | undefined {
  if (cells.incorrect.size > 0) return refuse('error_valid_error_incorrect_ticket');
  return cells.duplicate.size > 0 ? refuse('error_valid_error_duplicate_ticket') : undefined;
}

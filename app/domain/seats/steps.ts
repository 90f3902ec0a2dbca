import { TicketStatus, type TripRecord, type TripTicket } from '@/domain/records';
import { arrivalRefusal, bookingRefusal, isHeld, refuse, type Refusal, type TicketUser } from '@/domain/tickets';
import { placementRefusal, type Occupancy, type SeatType } from './occupancy';
import { isSelected, movingTicket, nothingSelected, type SeatSelection, type SelectionMode } from './selection';

export interface SeatPress {
  seatKey: string;
  seatType: SeatType;
  /** Made by the app, for a ticket opened from elsewhere */
  isProgrammatic?: boolean;
}

export interface SeatMap {
  trip: TripRecord;
  occupancy: Occupancy;
  user: TicketUser;
  /** The company sells seats of chartered trips, too */
  areContractsOpen: boolean;
  /** The tickets are being read again */
  isRefreshing: boolean;
  now: number;
}

/** What a press asks for besides the new selection. */
export type SeatEffect =
  | Refusal
  /** The press has to be made again once the tickets are there */
  | { kind: 'wait' }
  | { kind: 'hold'; seats: string[] }
  /** A cancelled ticket is restored instead of moved */
  | { kind: 'move' | 'restore'; ticket: TripTicket; seat: string }
  /** Back to the outward trip, with the selection that was made there */
  | { kind: 'regain' };

export interface Step {
  selection: SeatSelection;
  effect?: SeatEffect;
  /** The press reached its seat, and counts as used */
  isCounted: boolean;
}

/** What stops a press before it reaches the seat. */
function stopped({ mode }: SeatSelection, press: SeatPress, map: SeatMap): SeatEffect | undefined {
  const { occupancy, trip } = map;
  if (occupancy.isLocked) return refuse();
  if (map.isRefreshing) return press.isProgrammatic ? { kind: 'wait' } : refuse();
  const isOrderly = press.seatType !== 'normal' || mode === 'moving' || mode === 'rounding';
  const misplaced = isOrderly ? undefined : placementRefusal(occupancy);
  if (misplaced) return misplaced;
  if (trip.isContract && !map.areContractsOpen) return refuse('error_valid_error_ticket_contract');
  const cell = occupancy.cells[press.seatType].get(press.seatKey);
  if (cell && !cell.isDisabled) return undefined;
  return refuse(cell?.ticket ? 'toast_not_permission' : undefined);
}

type Tap = (
  selection: SeatSelection,
  press: SeatPress,
  ticket: TripTicket | undefined,
  map: SeatMap,
) => Omit<Step, 'isCounted'>;

const withOrWithout = (seats: readonly string[], seat: string) =>
  seats.includes(seat) ? seats.filter((other) => other !== seat) : [...seats, seat];

const taps: Readonly<Record<SelectionMode, Tap>> = {
  none(selection, { seatKey, seatType }, ticket, { occupancy }) {
    if (!ticket) {
      const codes = selection.target ? [] : selection.codes;
      return { selection: { ...nothingSelected, codes: withOrWithout(codes, seatKey) } };
    }
    if (isSelected(selection, ticket)) return { selection: nothingSelected };
    const references = occupancy.companionsOf(ticket, selection.groupBy);
    return { selection: { ...nothingSelected, target: ticket, references, seatType } };
  },

  adding(selection, { seatKey }, ticket, { trip, user, now }) {
    if (!ticket) {
      const hold = { kind: 'hold' as const, seats: [seatKey] };
      return { selection, effect: bookingRefusal(trip, user, now) ?? hold };
    }
    if (!isHeld(ticket)) return { selection, effect: refuse('error_valid_ticket') };
    if (ticket.id === selection.target?.id) return { selection };
    const others = selection.references.filter(({ id }) => id !== ticket.id);
    const references = others.length < selection.references.length ? others : [...others, ticket];
    return { selection: { ...selection, references } };
  },

  moving(selection, { seatKey: seat }, occupant) {
    const ticket = movingTicket(selection);
    if (occupant || !ticket) return { selection, effect: refuse('error_valid_ticket') };
    const kind = ticket.status === TicketStatus.CANCELLED ? 'restore' : 'move';
    return { selection, effect: { kind, ticket, seat } };
  },

  rounding: (selection, { seatKey }, ticket) =>
    ticket
      ? { selection, effect: refuse('error_valid_ticket') }
      : { selection: { ...selection, codes: withOrWithout(selection.codes, seatKey) } },
};

const ticketAt = ({ seatKey, seatType }: SeatPress, { occupancy }: SeatMap) =>
  occupancy.cells[seatType].get(seatKey)?.ticket;

function cannotArrive(selection: SeatSelection, press: SeatPress, map: SeatMap): Refusal | undefined {
  const ticket = selection.mode === 'moving' && !ticketAt(press, map) ? movingTicket(selection) : undefined;
  return ticket && arrivalRefusal(ticket, map.trip, map.user, map.now);
}

/** A colleague has sold the seat since it was picked. */
function isLost(selection: SeatSelection, press: SeatPress, { occupancy, isRefreshing }: SeatMap): boolean {
  if (isRefreshing || press.isProgrammatic || !selection.codes.includes(press.seatKey)) return false;
  const { ticket, isDisabled = false } = occupancy.cells.normal.get(press.seatKey) ?? {};
  return isDisabled || (ticket !== undefined && !isSelected(selection, ticket));
}

/** A tap picks a free seat, or a ticket with its whole booking; in a mode it does what the mode is there for. */
export function tapSeat(selection: SeatSelection, press: SeatPress, map: SeatMap): Step {
  if (isLost(selection, press, map)) {
    // The other seats stay picked, and the colleague's ticket is left alone.
    const codes = withOrWithout(selection.codes, press.seatKey);
    return { selection: { ...selection, codes }, isCounted: true };
  }
  const effect = stopped(selection, press, map) ?? cannotArrive(selection, press, map);
  if (effect) return { selection, effect, isCounted: false };
  return { ...taps[selection.mode](selection, press, ticketAt(press, map), map), isCounted: true };
}

/** A long press adds one ticket of the same booking to the selection, or starts anew with it. */
export function longPressSeat(selection: SeatSelection, press: SeatPress, map: SeatMap): Step {
  const effect = stopped(selection, press, map);
  if (effect) return { selection, effect, isCounted: false };
  const ticket = ticketAt(press, map);
  if (!ticket || selection.mode !== 'none') return { selection, isCounted: true };
  const { target, references } = selection;
  const joins = target && map.occupancy.isOneBooking(ticket, target) && !isSelected(selection, ticket);
  const grown: SeatSelection = joins
    ? { ...selection, codes: [], references: [...references, ticket] }
    : { ...nothingSelected, target: ticket, seatType: press.seatType };
  return { selection: grown, isCounted: true };
}

/** A press beside the seats drops what is selected and ends every mode. */
export const pressEmpty = ({ mode }: SeatSelection): Step => ({
  selection: nothingSelected,
  effect: mode === 'rounding' ? { kind: 'regain' } : undefined,
  isCounted: true,
});

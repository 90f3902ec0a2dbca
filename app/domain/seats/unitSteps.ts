import type { TripTicket } from '@/domain/records';
import { bookingRefusal, isHeld, refuse, type Refusal } from '@/domain/tickets';
import type { SelectionMode } from './selection';
import type { SeatMap } from './steps';
import { addPicked, isPicked, nothingPicked, pick, tickedSeats, tickSeat, type UnitSelection } from './unitSelection';

export type UnitEffect =
  | Refusal
  | { kind: 'hold'; seat: string }
  /** The ticket goes to the seat */
  | { kind: 'move'; ticketId: string; seat: string };

export interface UnitStep {
  selection: UnitSelection;
  effect?: UnitEffect;
}

function tapFree(selection: UnitSelection, seatKey: string): UnitSelection {
  if (selection.isGroup) return pick([{ seatKey }]);
  if (isPicked(selection, seatKey)) return pick(selection.picked.filter((seat) => seat.seatKey !== seatKey));
  return pick([...tickedSeats(selection), { seatKey }]);
}

function tapTicket(selection: UnitSelection, ticket: TripTicket, { occupancy }: SeatMap): UnitSelection {
  const group = ticket.code ? [ticket, ...occupancy.companionsOf(ticket)] : [ticket];
  if (group.every(({ seatInfo }) => isPicked(selection, seatInfo))) return nothingPicked;
  return pick(
    group.map(({ id, seatInfo }) => ({ seatKey: seatInfo, ticketId: id })),
    true,
  );
}

type Tap = (selection: UnitSelection, seatKey: string, ticket: TripTicket | undefined, map: SeatMap) => UnitStep;

const taken = refuse('error_valid_ticket');

const taps: Readonly<Record<SelectionMode, Tap>> = {
  none: (selection, seatKey, ticket, map) => ({
    selection: ticket ? tapTicket(selection, ticket, map) : tapFree(selection, seatKey),
  }),

  adding(selection, seatKey, ticket, { trip, user, now }) {
    if (!ticket) return { selection, effect: bookingRefusal(trip, user, now) ?? { kind: 'hold', seat: seatKey } };
    if (!isHeld(ticket)) return { selection, effect: taken };
    const known = selection.picked.find((seat) => seat.seatKey === seatKey);
    return {
      selection: known ? tickSeat(selection, known) : addPicked(selection, [{ seatKey, ticketId: ticket.id }]),
    };
  },

  /** The last one picked goes first. */
  moving(selection, seat, occupant) {
    const ticketId = tickedSeats(selection).at(-1)?.ticketId;
    if (occupant || !ticketId) return { selection, effect: taken };
    return { selection, effect: { kind: 'move', ticketId, seat } };
  },

  /** The passenger's way back needs seats of its own: what others have booked is left alone. */
  rounding: (selection, seatKey, ticket, map) =>
    ticket && !isHeld(ticket) ? { selection, effect: taken } : taps.none(selection, seatKey, ticket, map),
};

/** A tap on a seat picks it, or a ticket with its booking; while seats are added or tickets moved it does just that. */
export function tapUnitSeat(selection: UnitSelection, seatKey: string, mode: SelectionMode, map: SeatMap): UnitStep {
  const cell = map.occupancy.cells.normal.get(seatKey);
  if (map.isRefreshing) return { selection };
  // A colleague has sold the seat since it was picked: the others stay, and the colleague's ticket is left alone.
  const known = selection.picked.find((seat) => seat.seatKey === seatKey);
  if (mode === 'none' && known && known.ticketId !== cell?.ticket?.id) {
    return { selection: pick(selection.picked.filter((seat) => seat !== known)) };
  }
  if (!cell || cell.isDisabled) return { selection };
  return taps[mode](selection, seatKey, cell.ticket, map);
}

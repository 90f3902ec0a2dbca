import type { TripTicket } from '@/domain/records';

/** A seat that was picked free, or with a ticket that stood on it: sold by stage, it may have several. */
export interface PickedSeat {
  seatKey: string;
  ticketId?: string;
}

/** What is selected on the grid of one trip. */
export interface UnitSelection {
  /** In the order of the taps */
  picked: readonly PickedSeat[];
  /** What of it actions are for, by `keyOf`, in the order of the ticks */
  ticked: readonly string[];
  /** The last tap picked a whole booking */
  isGroup: boolean;
}

export const nothingPicked: UnitSelection = { picked: [], ticked: [], isGroup: false };

/** Each ticket of a seat is ticked by itself. */
const keyOf = ({ seatKey, ticketId }: PickedSeat) => ticketId ?? seatKey;

/** A new selection is ticked as a whole. */
export const pick = (picked: readonly PickedSeat[], isGroup = false): UnitSelection => ({
  picked,
  ticked: picked.map(keyOf),
  isGroup,
});

export const isPicked = ({ picked }: UnitSelection, seatKey: string) => picked.some((seat) => seat.seatKey === seatKey);

export const isTicked = ({ ticked }: UnitSelection, seat: PickedSeat) => ticked.includes(keyOf(seat));

/** Takes a ticked seat out of what actions are for, or back into it; both keep it in sight. */
export function tickSeat(selection: UnitSelection, seat: PickedSeat): UnitSelection {
  const { ticked } = selection;
  const others = ticked.filter((key) => key !== keyOf(seat));
  return { ...selection, ticked: others.length < ticked.length ? others : [...ticked, keyOf(seat)] };
}

export const tickAll = (selection: UnitSelection): UnitSelection => pick(selection.picked, selection.isGroup);

export const tickedSeats = ({ picked, ticked }: UnitSelection) =>
  ticked.flatMap((key) => picked.find((seat) => keyOf(seat) === key) ?? []);

export const tickedKeys = (selection: UnitSelection) => tickedSeats(selection).map(({ seatKey }) => seatKey);

/** The tickets that actions are for, in the order of the trip's list. */
export function tickedTickets(selection: UnitSelection, tickets: readonly TripTicket[]): TripTicket[] {
  const ids = new Set(tickedSeats(selection).map(({ ticketId }) => ticketId));
  return tickets.filter(({ id }) => ids.has(id));
}

/** The first ticked seat decides what is offered: something for tickets, or for free seats. */
export const leadsWithTicket = (selection: UnitSelection) => tickedSeats(selection)[0]?.ticketId !== undefined;

/** The seats that were free when they were picked. The service refuses one that a colleague has sold since. */
export const tickedFree = (selection: UnitSelection): string[] =>
  tickedSeats(selection)
    .filter(({ ticketId }) => ticketId === undefined)
    .map(({ seatKey }) => seatKey);

/** Seats that join what is selected, ticked. */
export const addPicked = (selection: UnitSelection, seats: readonly PickedSeat[]): UnitSelection => ({
  ...selection,
  picked: [...selection.picked.filter(({ seatKey }) => !seats.some((seat) => seat.seatKey === seatKey)), ...seats],
  ticked: [...new Set([...selection.ticked, ...seats.map(keyOf)])],
});

/** The seats that a hold has made tickets of are selected with these. */
export function withHeld(selection: UnitSelection, held: readonly Pick<TripTicket, 'id' | 'seatInfo'>[]) {
  const ids = new Map(held.map(({ id, seatInfo }) => [seatInfo, id]));
  const picked = selection.picked.map((seat) => ({ ...seat, ticketId: ids.get(seat.seatKey) ?? seat.ticketId }));
  const ticked = selection.ticked.map((key) => ids.get(key) ?? key);
  const added = held.filter(({ seatInfo }) => !isPicked(selection, seatInfo));
  return addPicked(
    { ...selection, picked, ticked },
    added.map(({ id, seatInfo }) => ({ seatKey: seatInfo, ticketId: id })),
  );
}

/** A moved ticket is done with; without another one to move, so is the rest. */
export function withoutMoved(selection: UnitSelection, ticketId: string): UnitSelection {
  const ticked = selection.ticked.filter((key) => key !== ticketId);
  return ticked.length > 0
    ? { ...selection, picked: selection.picked.filter((seat) => seat.ticketId !== ticketId), ticked }
    : nothingPicked;
}

/**
 * The selection after the tickets were read again: a ticket that a colleague moved is followed to its seat, and one that
 * left the trip is selected no longer.
 */
export function followedSelection(selection: UnitSelection, tickets: readonly TripTicket[]): UnitSelection {
  const seats = new Map(tickets.map(({ id, seatInfo }) => [id, seatInfo]));
  const seatNow = ({ seatKey, ticketId }: PickedSeat) => (ticketId === undefined ? seatKey : seats.get(ticketId));
  if (selection.picked.every((seat) => seatNow(seat) === seat.seatKey)) return selection;
  const picked = selection.picked.flatMap((seat) => {
    const seatKey = seatNow(seat);
    return seatKey ? [{ ...seat, seatKey }] : [];
  });
  return { ...selection, picked, ticked: selection.ticked.filter((key) => picked.some((seat) => keyOf(seat) === key)) };
}

import { useState } from 'react';
import type { TripTicket } from '@/domain/records';
import { useOpened } from '../useOpened';

const seatOf = ({ seatInfo }: TripTicket) => seatInfo;

/** The seats of the tickets to print, each once, after those that were asked for; and which of them is shown. */
export function useSeats(first: readonly string[] = []) {
  const opened = useOpened();
  const [index, setIndex] = useState(0);
  const [isGrouped, setGrouped] = useState(false);
  const gone = opened.gone.map(seatOf);
  const here = opened.tickets.map(seatOf);
  const seats = [...new Set([...first, ...here])].filter((seat) => here.includes(seat) || !gone.includes(seat));
  const shownIndex = Math.min(index, Math.max(seats.length - 1, 0));
  return {
    shown: { ...opened, seats, seat: seats[shownIndex], isGrouped },
    choice: { seats, gone, index: shownIndex, isGrouped, onSeat: setIndex, onGroup: setGrouped },
  };
}

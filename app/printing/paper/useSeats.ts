import { useState } from 'react';
import { useOpened } from '../useOpened';

/** The seats of the tickets to print, each once, after those that were asked for; and which of them is shown. */
export function useSeats(first: readonly string[] = []) {
  const opened = useOpened();
  const [index, setIndex] = useState(0);
  const [isGrouped, setGrouped] = useState(false);
  const seats = [...new Set([...first, ...opened.tickets.map(({ seatInfo }) => seatInfo)])];
  return {
    shown: { ...opened, seats, seat: seats[index], isGrouped },
    choice: { seats, index, isGrouped, onSeat: setIndex, onGroup: setGrouped },
  };
}

import { useState } from 'react';
import { TicketStore } from '@/data/stores';

/** The seats of the selected tickets, each once, after those that were asked for; and which of them is shown. */
export function useSeats(first: readonly string[] = []) {
  const [index, setIndex] = useState(0);
  const [isGrouped, setGrouped] = useState(false);
  const seats = [...new Set([...first, ...TicketStore.selected.map(({ seatInfo }) => seatInfo)])];
  return {
    shown: { seats, seat: seats[index], isGrouped },
    choice: { seats, index, isGrouped, onSeat: setIndex, onGroup: setGrouped },
  };
}

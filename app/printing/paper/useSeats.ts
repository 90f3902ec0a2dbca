import { useState } from 'react';
import type { PrintedSeat } from '@/domain/printouts';
import { useOpened } from '../useOpened';

/** The tickets to print, after those on the seats that were asked for; and which of them is shown. */
export function useSeats(first: readonly string[] = []) {
  const opened = useOpened();
  const [index, setIndex] = useState(0);
  const [isGrouped, setGrouped] = useState(false);
  const { tickets } = opened;
  const gone = opened.gone.map(({ seatInfo }) => seatInfo);
  const asked = [...new Set(first)].flatMap((seatInfo): readonly PrintedSeat[] => {
    const here = tickets.filter((ticket) => ticket.seatInfo === seatInfo);
    return here.length > 0 || gone.includes(seatInfo) ? here : [{ id: seatInfo, seatInfo }];
  });
  const seats = [...new Set([...asked, ...tickets])];
  const shownIndex = Math.min(index, Math.max(seats.length - 1, 0));
  return {
    shown: { ...opened, seats, seat: seats[shownIndex], isGrouped },
    choice: { seats, gone, index: shownIndex, isGrouped, onSeat: setIndex, onGroup: setGrouped },
  };
}

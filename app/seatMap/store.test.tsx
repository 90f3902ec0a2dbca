import { SessionStore, TicketStore } from '@/data/stores';
import type { SelectionMode } from '@/domain/seats';
import { ticket, trip } from '@/domain/seats/testing';
import { SeatMapStore } from './store';

test.each<[SelectionMode, string]>([
  ['none', 'none '],
  ['adding', 'none '],
  ['moving', 'moving 1'],
  ['rounding', 'rounding 1'],
])('what is selected while the mode is %s comes to another trip as "%s"', (mode, expected) => {
  SessionStore.setTrip(trip);
  SeatMapStore.select({ mode, codes: ['A2|1|1|2'], target: ticket('1', 'A1|1|1|1'), references: [] });
  SessionStore.setTrip({ ...trip, date: '2024-05-02' });
  const selected = TicketStore.selected.map(({ id }) => id).join();
  expect([`${TicketStore.mode} ${selected}`, SeatMapStore.codes]).toEqual([expected, []]);
});

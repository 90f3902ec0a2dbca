import { act } from '@testing-library/react-native';
import { DialogAlertHolder } from '@/core/dialogs';
import { TicketStore } from '@/data/stores';
import type { TripTicket } from '@/domain/records';
import { ticketWith as anyTicketWith } from '@/domain/tickets/testing';

const booked = {
  code: 'V10001',
  bookingCode: 'BK100001',
  rowVersion: '1',
  seatInfo: 'A01|1|1|1',
  customerInfo: '|||Lan|0901',
};

export const ticketWith = (fields: Partial<TripTicket>) => anyTicketWith({ ...booked, ...fields });

/** Every dialog is closed at once. */
export const closeDialogs = () =>
  jest.spyOn(DialogAlertHolder, 'alert').mockImplementation((_title, _message, _buttons, options) => {
    options?.onDismiss?.();
  });

/** The tickets of a trip, all of them selected. */
export function selectTickets(...tickets: readonly Partial<TripTicket>[]) {
  const records = tickets.map(ticketWith);
  act(() => {
    TicketStore.setTickets(records);
    TicketStore.select(records);
  });
}

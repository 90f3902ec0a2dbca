import { AppSession } from '@/core/session';
import { TicketStore } from '@/data/stores';
import type { TripTicket } from '@/domain/records';
import { callingChoices, recordCall, type Selection } from '@/domain/tickets';
import { untilFree } from '../actions/alone';
import { sendWrite } from '../actions/perform';
import type { CallingStatusRow } from './types';

/** A colleague may have changed the ticket during the call. */
export const asItIsNow = (ticket: TripTicket) => TicketStore.tickets.find(({ id }) => id === ticket.id) ?? ticket;

/** How a call to the passenger of a ticket may have ended, for a popup that offers it. */
export const outcomesOf = (ticket: TripTicket, note: (callingStatus: number) => void): CallingStatusRow[] =>
  callingChoices(AppSession.systemConfig.callingStatuses ?? [], ticket.boardingStatus).map(
    ({ id, name, status, style }) => ({
      id,
      text: name,
      status,
      textColor: style.textColor,
      backgroundColor: style.backgroundColor,
      selected: id === ticket.callingStatus,
      onPress: () => note(id),
    }),
  );

/** Notes how a call ended, also for those who were selected together with the ticket. Resolves to whether it is done. */
export async function noteOutcome(ticket: TripTicket, callingStatus: number, selection: () => Selection = () => []) {
  // The tickets may still be read again after another write; this one needs them as they are then.
  await untilFree();
  const { boardingStatuses = {} } = AppSession.systemConfig;
  const outcome = recordCall(asItIsNow(ticket), selection(), callingStatus, boardingStatuses);
  return outcome.kind === 'write' && (await sendWrite(outcome)) !== undefined;
}

import { defaultCallingStatuses } from '@/domain/company';
import { BoardingStatus, type CallingStatus, type TicketRecord } from '@/domain/records';
import { compareSeats } from '@/domain/seats/seatKey';
import { isEnableBoarded } from './boarding';
import { entryOf, type Outcome, type Selection } from './outcomes';

/** The calling status of a passenger who is aboard */
const BOARDED = -3;

export const getCallingStatusWithBoarding = (statuses: readonly CallingStatus[]) =>
  statuses.find(({ id, isDisplay }) => isDisplay && id === BOARDED);

export const getBoardingStatusWithCalling = (
  callingStatus: number,
  boardingStatuses: Readonly<Record<string, number>>,
): number | undefined => boardingStatuses[String(callingStatus)];

type Called = Pick<TicketRecord, 'callingStatus' | 'seatInfo'>;

/** How the last call to a passenger ended, by the company's list or the common one. */
export const callingStatusOf = ({ callingStatus }: Pick<Called, 'callingStatus'>, statuses: readonly CallingStatus[]) =>
  [...statuses, ...defaultCallingStatuses].find(({ id }) => id === callingStatus);

/** Whom the office has called with one of these results, 0 being nobody's call; without a choice everybody. */
export function calledWith<Ticket extends Called>(
  tickets: readonly Ticket[],
  results: readonly number[],
  statuses: readonly CallingStatus[],
): Ticket[] {
  const isWanted = (ticket: Ticket) => results.includes(callingStatusOf(ticket, statuses)?.status ?? 0);
  return tickets
    .filter((ticket) => results.length === 0 || isWanted(ticket))
    .sort((a, b) => a.callingStatus - b.callingStatus || compareSeats(a.seatInfo, b.seatInfo));
}

/** What a ticket's passenger being aboard says in a write. */
export function boardingFields(statuses: readonly CallingStatus[]) {
  const called = getCallingStatusWithBoarding(statuses);
  return { boarding_status: BoardingStatus.ABOARD, ...(called ? { calling_status: called.id } : {}) };
}

/** The outcomes of a call that can be noted; "aboard" only for a passenger who is or was. */
export const callingChoices = (statuses: readonly CallingStatus[], boardingStatus: number) =>
  statuses.filter(({ id, isDisplay }) => isDisplay && (id !== BOARDED || isEnableBoarded(boardingStatus)));

export type CalledTicket = Pick<TicketRecord, 'id' | 'rowVersion' | 'boardingStatus'>;

/** Some outcomes also change where the passenger is, unless that is known already. */
function callEntry(ticket: CalledTicket, callingStatus: number, boardingStatuses: Readonly<Record<string, number>>) {
  const boarding = getBoardingStatusWithCalling(callingStatus, boardingStatuses);
  const isKnown = [1, 2, 5].includes(ticket.boardingStatus);
  const fields = boarding === undefined || isKnown ? {} : { boarding_status: boarding };
  return entryOf(ticket, { calling_status: callingStatus, ...fields });
}

/** Notes the outcome of a call for the ticket that was called, and for the whole selection when it is part of it. */
export function recordCall(
  called: CalledTicket,
  selection: Selection,
  callingStatus: number,
  boardingStatuses: Readonly<Record<string, number>>,
): Outcome {
  const reached: readonly CalledTicket[] = selection.some(({ id }) => id === called.id) ? selection : [called];
  return {
    kind: 'write',
    tickets: reached.map((ticket) => callEntry(ticket, callingStatus, boardingStatuses)),
  };
}

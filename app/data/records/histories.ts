/*
 * Turns the logs of trips, tickets and contracts into entries of who changed something and when.
 * Trip and contract logs arrive as lists and pass through a field table, while a ticket log
 * arrives as one packed text and is cut apart by position. The three converters reverse what they
 * read, so their input has to be oldest first.
 */
import { JsonUtil } from '@/core/json';
import type { ContractHistoryEntry, TicketHistoryEntry, TripHistoryEntry } from '@/domain/records';
import { all, localDate, localSeconds, text, type Fields } from './convert';

const tripEntry: Fields<TripHistoryEntry> = {
  user: text('Actor'),
  status: text('Status'),
  action: text('Action'),
  date: localDate('CreatedDate'),
  time: localSeconds('CreatedDate'),
  info: (record) => JsonUtil.recordIn(record.Data),
  extras: text('Extras'),
};

/** The newest entry first. */
const convertTripHistory = (list: unknown) => all(tripEntry)(list)?.reverse() ?? null;

/** Entries joined by "~", their fields by "##". Dates are taken as written. */
function convertTicketHistory(packed: unknown): TicketHistoryEntry[] | null {
  // Null marks a reply that is no text. An empty text still gives one entry with empty fields,
  // because splitting it yields one empty piece.
  if (typeof packed !== 'string') return null;
  return packed
    .split('~')
    .map((entry) => {
      const fields = entry.split('##');
      // From "2024-05-01T08:09:10Z" the slices take "2024-05-01" and "08:09:10", without moving
      // them to another time zone.
      const moment = fields[4] ?? '';
      return {
        user: fields[3] ?? '',
        date: moment.slice(0, 10),
        time: moment.slice(11, 19),
        info: JsonUtil.recordIn(fields[6]),
        extras: '',
      };
    })
    .reverse();
}

const contractEntry: Fields<ContractHistoryEntry> = {
  user: text('actor'),
  action: text('action'),
  date: localDate('created_at'),
  time: localSeconds('created_at'),
  info: (record) => JsonUtil.recordIn(record.data),
};

/** The newest entry first. */
const convertContractHistory = (list: unknown) => all(contractEntry)(list)?.reverse() ?? null;

export const histories = { convertTripHistory, convertTicketHistory, convertContractHistory };

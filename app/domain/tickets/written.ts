import { customerInfo } from '@/domain/packed';
import type { TicketEntry } from './outcomes';

/** Writes name their fields in another way than reads do. */
const renamed: Readonly<Record<string, string>> = { seat: 'seatCode', snote: 'sNote' };
const nameInReads = (name: string) =>
  renamed[name] ?? name.replace(/_(\w)/g, (_, letter: string) => letter.toUpperCase());

/** Moments are read in another form than they are written. */
const isMoment = (name: string) => /_(date|time)$/.test(name);

/** The service keeps numbers and texts as it likes, and nothing as 0 or as an empty text. */
const plain = (value: unknown) => (Number(value ?? 0) === 0 ? '' : String(value));

const passengerOf = (ticket: Readonly<Record<string, unknown>>) => {
  const { identityNumber, ...passenger } = customerInfo.read(String(ticket.customerInfo ?? ''));
  return { ...passenger, id_number: identityNumber };
};

const hasAll = (wanted: object, found: Readonly<Record<string, unknown>>, nameOf = (name: string) => name) =>
  Object.entries(wanted).every(([name, value]) => isMoment(name) || plain(value) === plain(found[nameOf(name)]));

/** Whether a ticket, as the service sends it, is already what a change would make of it. */
export const isWritten = (
  { id: _, row_version: __, customer, ...changes }: TicketEntry,
  ticket: Readonly<Record<string, unknown>>,
) => hasAll(changes, ticket, nameInReads) && hasAll(customer ?? {}, passengerOf(ticket));

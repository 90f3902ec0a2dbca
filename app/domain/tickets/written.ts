import { customerInfo } from '@/domain/packed';
import { TicketStatus } from '@/domain/records';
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

/** Not every field that is written can be read. */
const hasAll = (wanted: object, found: Readonly<Record<string, unknown>>, nameOf = (name: string) => name) =>
  Object.entries(wanted).every(([name, value]) => {
    const read = nameOf(name);
    return isMoment(name) || !(read in found) || plain(value) === plain(found[read]);
  });

/**
 * Whether a ticket, as the service sends it, carries a change that this user has sent: a newer version with the same
 * values. Two sellers may take the money at the same time, and only one of them has it.
 */
export function isWritten(
  { id: _, row_version: version, customer, ...changes }: TicketEntry,
  ticket: Readonly<Record<string, unknown>>,
  userName: string,
): boolean {
  const isNewer = version === undefined || String(ticket.rowVersion) !== version;
  const isOwn = Number(changes.status) !== TicketStatus.PAID || ticket.userCharge === userName;
  return isNewer && isOwn && hasAll(changes, ticket, nameInReads) && hasAll(customer ?? {}, passengerOf(ticket));
}

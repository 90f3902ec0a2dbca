import { gapsIn, sentList, type Reply } from '@/core/http';
import { AppSession, sameCompany } from '@/core/session';
import { KWBDatabase, type TableName, type Tables, type WriteOutcome } from '@/data/database';
import { events, type AppEvents, type EventName } from '@/data/events';

type PlainEvent = { [Name in EventName]: AppEvents[Name] extends void ? Name : never }[EventName];

/** Reads something into the device and tells whether it succeeded. Nothing is shown to the user. */
export type Step = () => Promise<boolean>;

/** Lets the page answer a touch before the next heavy piece of work. */
export const nextTask = () => new Promise<void>((resolve) => setTimeout(resolve));

interface Storing<Name extends TableName> {
  table: Name;
  event: PlainEvent;
  /** The store that shows the table. It reads again only when something changed. */
  reload?: () => void;
}

/** As many rows as a slow device writes between two touches. */
const PART = 250;

/** One that is complete replaces the table, so that deleted records go. Long lists are written by parts. */
async function write<Name extends TableName>(table: Name, records: readonly Tables[Name][], isComplete: boolean) {
  if (records.length <= PART) {
    return [isComplete ? KWBDatabase.replace(table, records) : KWBDatabase.create(table, records)];
  }
  const isCurrent = sameCompany();
  const outcomes: WriteOutcome[] = [];
  for (let start = 0; start < records.length; start += PART) {
    outcomes.push(KWBDatabase.create(table, records.slice(start, start + PART)));
    await nextTask();
    if (!isCurrent()) return [...outcomes, 'failed'];
  }
  return isComplete ? [...outcomes, KWBDatabase.keepOnly(table, records)] : outcomes;
}

/** Keeps a list on the device, and tells those who show it. */
export async function store<Name extends TableName>(
  { table, event, reload }: Storing<Name>,
  records: readonly Tables[Name][] | null,
  isComplete: boolean,
): Promise<boolean> {
  const outcomes = records ? await write(table, records, isComplete) : [];
  if (outcomes.length === 0 || outcomes.includes('failed')) return false;
  events.emit(event);
  if (outcomes.includes('changed') && reload) {
    await nextTask();
    reload();
  }
  return true;
}

export interface Lists<Item> {
  records: Item[];
  /** Nothing is missing: what these lists do not name is deleted. */
  isWhole: boolean;
}

/**
 * The records of some lists, or nothing when one of them cannot be read. A gap, or a record without an id, may be one
 * that the device holds, and a list that is as long as a page may not be all.
 */
export function readLists<Item extends { id: string }>(
  lists: readonly unknown[],
  convert: (list: unknown) => Item[] | null,
  page = Infinity,
): Lists<Item> | null {
  const read = lists.map((list) => convert(sentList(list)));
  const all = read.flatMap((items) => items ?? []);
  const records = all.filter(({ id }) => id !== '');
  const hasAll = lists.every((list) => Array.isArray(list) && gapsIn(list) === 0) && records.length === all.length;
  return read.includes(null) ? null : { records, isWhole: hasAll && all.length < page };
}

interface TableStep<Name extends TableName, Answer> extends Storing<Name> {
  read: (companyId: string) => Promise<Reply<Answer>>;
  /** The lists in the answer that make up the table. */
  lists: (answer: Answer) => readonly unknown[];
  convert: (list: unknown) => Tables[Name][] | null;
  /** The most records that an answer holds; 0: it is never all. */
  page?: number;
}

/** A table that one request fills. */
export const tableStep =
  <Name extends TableName, Answer>(step: TableStep<Name, Answer>): Step =>
  async () => {
    const isCurrent = sameCompany();
    const reply = await step.read(AppSession.userInfo.companyId ?? '');
    await nextTask();
    if (!reply.ok || !isCurrent()) return false;
    const read = readLists(step.lists(reply.data), step.convert, step.page);
    return read !== null && store(step, read.records, read.isWhole);
  };

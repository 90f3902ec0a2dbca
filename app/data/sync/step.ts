import type { Reply } from '@/core/http';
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

interface TableStep<Name extends TableName, Answer> extends Storing<Name> {
  read: (companyId: string) => Promise<Reply<Answer>>;
  /** The records in the answer. */
  list: (answer: Answer) => unknown;
  convert: (list: unknown) => Tables[Name][] | null;
  /** The most records that an answer holds. One that is as long may not be all; 0: it never is. */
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
    const records = step.convert(step.list(reply.data));
    return store(step, records, (records?.length ?? 0) < (step.page ?? Infinity));
  };

import type { Reply } from '@/core/http';
import { AppSession } from '@/core/session';
import { KWBDatabase, type TableName, type Tables } from '@/data/database';
import { events, type AppEvents, type EventName } from '@/data/events';

type PlainEvent = { [Name in EventName]: AppEvents[Name] extends void ? Name : never }[EventName];

/** Reads something into the device and tells whether it succeeded. Nothing is shown to the user. */
export type Step = () => Promise<boolean>;

/** Whatever a step brings belongs to the session and company in which it began. */
export function sameCompany() {
  const { generation, userInfo } = AppSession;
  return () => generation === AppSession.generation && userInfo.companyId === AppSession.userInfo.companyId;
}

/** Lets the page answer a touch before the next heavy piece of work. */
export const nextTask = () => new Promise<void>((resolve) => setTimeout(resolve));

interface Storing<Name extends TableName> {
  table: Name;
  event: PlainEvent;
  /** The store that shows the table. It reads again only when something changed. */
  reload?: () => void;
}

/** Writes a list. One that is complete replaces the table, so that deleted records go. */
export function store<Name extends TableName>(
  { table, event, reload }: Storing<Name>,
  records: readonly Tables[Name][] | null,
  isComplete: boolean,
): boolean {
  const outcome = isComplete ? KWBDatabase.replace(table, records) : KWBDatabase.create(table, records);
  if (outcome === 'changed') reload?.();
  if (outcome !== 'failed') events.emit(event);
  return outcome !== 'failed';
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

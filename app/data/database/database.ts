import { database, type Sql, type SqlValue } from '@/platform/database';
import { keyStore, onSessionCleared } from '@/core/session';
import { condition, stored, type Filter } from './filter';
import { prepare } from './layout';
import { sharedTables, tableNames, type TableName, type Tables } from './schemas';
import { statementsOf } from './statements';

const FILE = 'company.db';

/** Whether a write left the table different, which is when those who show it must read again. */
export type WriteOutcome = 'changed' | 'unchanged' | 'failed';

/** What a record leaves out stays as it is stored. A new record needs every field but `extras`. */
type Given<Name extends TableName> = Partial<Tables[Name]> & { id: string };

let sql: Sql | undefined;
let opening: Promise<void> | undefined;

/** Without an engine the app goes on as with empty tables. */
async function openFile() {
  try {
    const file = await database.open(FILE);
    prepare(file);
    sql = file;
  } catch {
    opening = undefined;
  }
}

const changes = (on: Sql) => Number(on.rows('SELECT total_changes()')[0]?.[0]);

function write(work: (on: Sql) => void): WriteOutcome {
  const on = sql;
  if (!on) return 'failed';
  try {
    let before = 0;
    on.transaction(() => {
      before = changes(on);
      work(on);
    });
    return changes(on) === before ? 'unchanged' : 'changed';
  } catch {
    return 'failed';
  }
}

function upsert<Name extends TableName>(on: Sql, table: Name, records: readonly Given<Name>[]) {
  const { columns, upsert: statement } = statementsOf(table);
  // A number that could not be read stays as it was, and costs the list nothing.
  const before = (id: string, column: string) =>
    on.rows(`SELECT "${column}" FROM "${table}" WHERE id = ?`, [id])[0]?.[0] ?? 0;
  const valuesOf = (record: Record<string, unknown> & { id: string }) =>
    columns.map((column) => (Number.isNaN(record[column]) ? before(record.id, column) : stored(record[column])));
  on.runAll(statement, records.map(valuesOf));
}

function removeMissing(on: Sql, table: TableName, records: readonly { id: string }[]) {
  const ids = JSON.stringify(records.map(({ id }) => id));
  on.run(`DELETE FROM "${table}" WHERE id NOT IN (SELECT value FROM json_each(?))`, [ids]);
}

function recordOf<T>(columns: readonly string[], flags: readonly number[], row: SqlValue[]): T {
  const record: Record<string, unknown> = {};
  for (let index = 0; index < columns.length; index += 1) record[columns[index] as string] = row[index];
  for (const index of flags) record[columns[index] as string] = row[index] === 1;
  return record as T;
}

/** Names and phones must not stay behind in the file, where a deleted row stands until others take its place. */
function wipe(tables: readonly TableName[], owner?: string) {
  sql?.run('PRAGMA secure_delete = ON');
  write((on) => {
    tables.forEach((table) => on.run(`DELETE FROM "${table}"`));
    on.run('DELETE FROM owner');
    if (owner !== undefined) on.run('INSERT INTO owner (company) VALUES (?)', [owner]);
  });
  try {
    // Also what was deleted before.
    sql?.run('VACUUM');
  } catch {
    // A full device has no room for the copy that this makes.
  }
}

/** The company's reference data on the device. */
export const KWBDatabase = {
  /** Before the first read. Everyone who asks waits for the same opening. */
  open: (): Promise<void> => (opening ??= openFile()),

  /** Adds and changes records; those that the list leaves out stay. */
  create<Name extends TableName>(table: Name, records: readonly Given<Name>[] | null): WriteOutcome {
    return records ? write((on) => upsert(on, table, records)) : 'failed';
  },

  /** Makes the table equal to a complete list. */
  replace<Name extends TableName>(table: Name, records: readonly Given<Name>[] | null): WriteOutcome {
    if (!records) return 'failed';
    return write((on) => {
      removeMissing(on, table, records);
      upsert(on, table, records);
    });
  },

  /** The second half of replacing a table whose records were written by parts. */
  keepOnly: (table: TableName, records: readonly { id: string }[]): WriteOutcome =>
    write((on) => removeMissing(on, table, records)),

  /** Plain copies, in the order in which they were stored or in that of one field. */
  read<Name extends TableName>(
    table: Name,
    filter?: Filter<Tables[Name]>,
    sort?: keyof Tables[Name] & string,
  ): Tables[Name][] {
    const { columns, flags, select } = statementsOf(table);
    const where = filter && condition(filter);
    const order = sort ? `"${sort}", place` : 'place';
    const rows = sql?.rows(`${select}${where ? ` WHERE ${where.sql}` : ''} ORDER BY ${order}`, where?.values) ?? [];
    return rows.map((row) => recordOf<Tables[Name]>(columns, flags, row));
  },

  delete<Name extends TableName>(table: Name, filter?: Filter<Tables[Name]>): WriteOutcome {
    const where = filter && condition(filter);
    return write((on) => on.run(`DELETE FROM "${table}"${where ? ` WHERE ${where.sql}` : ''}`, where?.values));
  },

  /** At the end of a session, and when another user signs in. */
  clear() {
    if (sql) wipe(tableNames);
    else if (opening) void opening.then(() => sql && KWBDatabase.clear());
    else database.remove(FILE);
  },

  /**
   * Says for whose company the tables are used from now on. Those of another company, or of nobody known, are emptied,
   * and the next synchronisation fetches everything. True when that happened.
   */
  claim(company: string): boolean {
    if (sql?.rows('SELECT company FROM owner')[0]?.[0] === company) return false;
    keyStore.remove(['@app_sync_trigger']);
    wipe(
      tableNames.filter((table) => !sharedTables.has(table)),
      company,
    );
    return true;
  },
};

onSessionCleared(() => KWBDatabase.clear());

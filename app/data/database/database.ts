import { database, type Sql, type SqlValue } from '@/platform/database';
import { condition, stored, type Filter } from './filter';
import { columnsOf, prepare } from './layout';
import { sharedTables, tableNames, type TableName, type Tables } from './schemas';

const FILE = 'company.db';

/** Whether a write left the table different, which is when those who show it must read again. */
export type WriteOutcome = 'changed' | 'unchanged' | 'failed';

interface Statements {
  columns: readonly string[];
  flags: readonly number[];
  upsert: string;
  select: string;
}

const statements = new Map<TableName, Statements>(
  tableNames.map((table) => {
    const kinds = columnsOf(table);
    const columns = ['id', ...kinds.map(([name]) => name), 'extras'];
    const quoted = columns.map((name) => `"${name}"`);
    const updates = quoted.slice(1).map((name) => `${name} = excluded.${name}`);
    const before = quoted.slice(1).map((name) => `"${table}".${name}`);
    const after = quoted.slice(1).map((name) => `excluded.${name}`);
    return [
      table,
      {
        columns,
        flags: kinds.flatMap(([, kind], index) => (kind === 'flag' ? [index + 1] : [])),
        upsert:
          `INSERT INTO "${table}" (${quoted.join(', ')}) VALUES (${quoted.map(() => '?').join(', ')}) ` +
          `ON CONFLICT (id) DO UPDATE SET ${updates.join(', ')} WHERE (${before.join(', ')}) IS NOT (${after.join(', ')})`,
        select: `SELECT ${quoted.join(', ')} FROM "${table}"`,
      },
    ];
  }),
);

const statementsOf = (table: TableName) => statements.get(table) as Statements;

let sql: Sql | undefined;
let opening: Promise<void> | undefined;

const opened = (): Sql => {
  if (!sql) throw new Error('The local database is not open yet.');
  return sql;
};

const changes = (of: Sql) => Number(of.rows('SELECT total_changes()')[0]?.[0]);

function write(work: (on: Sql) => void): WriteOutcome {
  const on = opened();
  const before = changes(on);
  try {
    on.transaction(() => work(on));
  } catch {
    return 'failed';
  }
  return changes(on) === before ? 'unchanged' : 'changed';
}

function upsert<Name extends TableName>(on: Sql, table: Name, records: readonly Partial<Tables[Name]>[]) {
  const { columns, upsert: statement } = statementsOf(table);
  on.runAll(
    statement,
    records.map((record) => columns.map((column) => stored((record as Record<string, unknown>)[column]))),
  );
}

function removeMissing(on: Sql, table: TableName, records: readonly { id: string }[]) {
  const ids = JSON.stringify(records.map(({ id }) => id));
  on.run(`DELETE FROM "${table}" WHERE id NOT IN (SELECT value FROM json_each(?))`, [ids]);
}

/** The company's reference data on the device. */
export const KWBDatabase = {
  /** Before the first read. Everyone who asks waits for the same opening. */
  open(): Promise<void> {
    opening ??= database.open(FILE).then((file) => {
      prepare(file);
      sql = file;
    });
    return opening;
  },
  isOpen: () => sql !== undefined,

  /** Adds and changes records; those that the list leaves out stay. */
  create<Name extends TableName>(table: Name, records: readonly Tables[Name][] | Tables[Name] | null): WriteOutcome {
    if (!records) return 'failed';
    const list = Array.isArray(records) ? (records as Tables[Name][]) : [records as Tables[Name]];
    return write((on) => upsert(on, table, list));
  },

  /** Makes the table equal to a complete list. */
  replace<Name extends TableName>(table: Name, records: readonly Tables[Name][] | null): WriteOutcome {
    if (!records) return 'failed';
    return write((on) => {
      removeMissing(on, table, records);
      upsert(on, table, records);
    });
  },

  /** Plain copies, in the order in which they were stored or in that of one field. */
  read<Name extends TableName>(table: Name, filter?: Filter<Tables[Name]>, sort?: keyof Tables[Name] & string) {
    const { columns, flags, select } = statementsOf(table);
    const where = filter && condition(filter);
    const rows = opened().rows(
      `${select}${where ? ` WHERE ${where.sql}` : ''} ORDER BY ${sort ? `"${sort}"` : 'place'}`,
      where?.values,
    );
    return rows.map((row) => recordOf<Tables[Name]>(columns, flags, row));
  },

  delete<Name extends TableName>(table: Name, filter?: Filter<Tables[Name]>): WriteOutcome {
    const where = filter && condition(filter);
    return write((on) => on.run(`DELETE FROM "${table}"${where ? ` WHERE ${where.sql}` : ''}`, where?.values));
  },

  /** At the end of a session, and when another user signs in. */
  clear(): WriteOutcome {
    return write((on) => {
      tableNames.forEach((table) => on.run(`DELETE FROM "${table}"`));
      on.run('DELETE FROM owner');
    });
  },

  /** Says for whose company the tables are used from now on. Another company's records go; true when they did. */
  claim(company: string): boolean {
    const [owner] = opened().rows('SELECT company FROM owner');
    if (owner?.[0] === company) return false;
    write((on) => {
      tableNames.filter((table) => !sharedTables.has(table)).forEach((table) => on.run(`DELETE FROM "${table}"`));
      on.run('DELETE FROM owner');
      on.run('INSERT INTO owner (company) VALUES (?)', [company]);
    });
    return true;
  },
};

function recordOf<T>(columns: readonly string[], flags: readonly number[], row: SqlValue[]): T {
  const record: Record<string, unknown> = {};
  for (let index = 0; index < columns.length; index += 1) record[columns[index] as string] = row[index];
  for (const index of flags) record[columns[index] as string] = row[index] === 1;
  return record as T;
}

import type { Sql, SqlValue } from '@/platform/database';
import { schemas, tableNames, type ColumnKind, type TableName } from './schemas';

const VERSION = 17;

const zero: Record<ColumnKind, string> = { text: "''", number: '0', flag: '0' };
const sqlType: Record<ColumnKind, string> = { text: 'TEXT', number: 'NUMERIC', flag: 'INTEGER' };

/** What a field means for the records that were stored before it existed, where that is not its type's zero. */
const meaningBefore: Partial<Record<TableName, Record<string, SqlValue>>> = {
  HistorySchema: { isSync: 1 },
  MemberSchema: { isWorking: 1 },
  AgentSchema: { moneyCollector: 1 },
};

export const columnsOf = (table: TableName) => Object.entries(schemas[table]) as [string, ColumnKind][];

const define = (table: TableName, [name, kind]: [string, ColumnKind]) =>
  `"${name}" ${sqlType[kind]} NOT NULL DEFAULT ${meaningBefore[table]?.[name] ?? zero[kind]}`;

function createTable(sql: Sql, table: TableName) {
  const columns = columnsOf(table).map((column) => define(table, column));
  sql.run(
    `CREATE TABLE IF NOT EXISTS "${table}" ` +
      `(place INTEGER PRIMARY KEY, id TEXT NOT NULL UNIQUE, ${columns.join(', ')}, extras TEXT)`,
  );
}

/** Brings a file of an earlier version to the present tables: new fields come, fields that are no more go. */
function adapt(sql: Sql, table: TableName) {
  const present = new Set(sql.rows(`PRAGMA table_info("${table}")`).map((row) => String(row[1])));
  const wanted = columnsOf(table);
  wanted
    .filter(([name]) => !present.has(name))
    .forEach((column) => sql.run(`ALTER TABLE "${table}" ADD COLUMN ${define(table, column)}`));
  const columns = new Set(['place', 'id', 'extras', ...wanted.map(([name]) => name)]);
  present.forEach((name) => {
    if (!columns.has(name)) sql.run(`ALTER TABLE "${table}" DROP COLUMN "${name}"`);
  });
}

function drop(sql: Sql, keeps: (table: string) => boolean) {
  sql
    .rows("SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT LIKE 'sqlite_%'")
    .map(([name]) => String(name))
    .filter((name) => !keeps(name))
    .forEach((name) => sql.run(`DROP TABLE "${name.replaceAll('"', '""')}"`));
}

const known: ReadonlySet<string> = new Set([...tableNames, 'owner']);

function layOut(sql: Sql) {
  drop(sql, (table) => known.has(table));
  tableNames.forEach((table) => {
    createTable(sql, table);
    adapt(sql, table);
  });
  sql.run('CREATE TABLE IF NOT EXISTS owner (company TEXT NOT NULL)');
  sql.run(`PRAGMA user_version = ${VERSION}`);
}

/** The present tables, whatever the file holds. One of a later version, or an unreadable one, is filled anew. */
export function prepare(sql: Sql) {
  const isNewer = Number(sql.rows('PRAGMA user_version')[0]?.[0]) > VERSION;
  if (isNewer) drop(sql, () => false);
  try {
    sql.transaction(() => layOut(sql));
  } catch {
    drop(sql, () => false);
    sql.transaction(() => layOut(sql));
  }
}

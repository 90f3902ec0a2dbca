/*
 * Prepares the SQL of each table once, when the module loads. `columns` gives the order for both
 * directions: values are bound in it and rows come back in it, so a position means the same field
 * everywhere.
 */
import { columnsOf } from './layout';
import { tableNames, type ColumnKind, type TableName } from './schemas';

interface Statements {
  columns: readonly string[];
  /** Where the columns stand that hold yes or no. */
  flags: readonly number[];
  upsert: string;
  select: string;
}

/** A field that the record leaves out keeps what is stored. */
const given = (table: TableName, column: string, index: number) =>
  `coalesce(?${index + 1}, (SELECT ${column} FROM "${table}" WHERE id = ?1))`;

function write(table: TableName): Statements {
  // `id` must stay first, as `given` looks up the stored row by ?1.
  const kinds: [string, ColumnKind][] = [['id', 'text'], ...columnsOf(table), ['extras', 'text']];
  const columns = kinds.map(([name]) => name);
  const [id, ...others] = columns.map((name) => `"${name}"`);
  // The first of the others has index 0 and is bound as ?2.
  const values = others.map((name, index) => given(table, name, index + 1));
  // An update that would alter nothing is skipped, which lets the caller report 'unchanged'. IS
  // NOT also compares nulls, which `extras` may hold.
  const before = others.map((name) => `"${table}".${name}`);
  const after = others.map((name) => `excluded.${name}`);
  return {
    columns,
    flags: kinds.flatMap(([, kind], index) => (kind === 'flag' ? [index] : [])),
    upsert:
      `INSERT INTO "${table}" (${id}, ${others.join(', ')}) VALUES (?1, ${values.join(', ')}) ` +
      `ON CONFLICT (id) DO UPDATE SET ${others.map((name) => `${name} = excluded.${name}`).join(', ')} ` +
      `WHERE (${before.join(', ')}) IS NOT (${after.join(', ')})`,
    select: `SELECT ${id}, ${others.join(', ')} FROM "${table}"`,
  };
}

const statements = new Map(tableNames.map((table) => [table, write(table)]));

export const statementsOf = (table: TableName) => statements.get(table) as Statements;

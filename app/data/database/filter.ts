/*
 * Builds conditions as plain objects and turns them into an SQL fragment with its bound values.
 * The builders nest freely; `condition` walks the tree from the outside in and keeps the values in
 * the order of their question marks, on which the binding depends.
 */
import type { SqlValue } from '@/platform/database';

type Comparison = 'equals' | 'differs' | 'contains';

/** A condition on the fields of a record. Values are bound, never written into the query. */
export type Filter<T> =
  | { field: keyof T & string; comparison: Comparison; value: string | number | boolean }
  | { all: Filter<T>[] }
  | { any: Filter<T>[] };

const compare =
  (comparison: Comparison) =>
  <T>(field: keyof T & string, value: string | number | boolean): Filter<T> => ({ field, comparison, value });

export const equals = compare('equals');
export const differs = compare('differs');
export const contains = compare('contains');
export const all = <T>(...filters: Filter<T>[]): Filter<T> => ({ all: filters });
export const any = <T>(...filters: Filter<T>[]): Filter<T> => ({ any: filters });

const patterns: Record<Comparison, (column: string) => string> = {
  equals: (column) => `${column} = ?`,
  differs: (column) => `${column} <> ?`,
  // Unlike LIKE, `instr` minds upper and lower case and takes % and _ literally.
  contains: (column) => `instr(${column}, ?) > 0`,
};

/**
 * Flags are kept as 0 and 1, so `true` becomes 1; a missing value becomes null.
 */
export const stored = (value: unknown): SqlValue =>
  typeof value === 'boolean' ? Number(value) : ((value as SqlValue | undefined) ?? null);

export function condition<T>(filter: Filter<T>): { sql: string; values: SqlValue[] } {
  if ('field' in filter) {
    return { sql: patterns[filter.comparison](`"${filter.field}"`), values: [stored(filter.value)] };
  }
  // The brackets hold a nested `any` together inside an `all`, as AND binds tighter than OR.
  const [parts, word] = 'all' in filter ? [filter.all, ' AND '] : [filter.any, ' OR '];
  const conditions = parts.map(condition);
  return {
    sql: `(${conditions.map(({ sql }) => sql).join(word)})`,
    values: conditions.flatMap(({ values }) => values),
  };
}

import type { Sql } from './types';

/** Throws when any page of the file is damaged: found here, not in the middle of a screen. */
export function checkSound(sql: Sql) {
  const verdict = sql.rows('PRAGMA quick_check(1)')[0]?.[0];
  if (verdict !== 'ok') throw new Error(`The database file is damaged: ${verdict}`);
}

import { deleteDatabaseSync, openDatabaseSync, type SQLiteDatabase } from 'expo-sqlite';
import { checkSound } from './sound';
import type { Database, Sql, SqlValue } from './types';

export type { Database, Sql, SqlValue } from './types';

const sqlOver = (file: SQLiteDatabase): Sql => {
  const prepared = <T>(sql: string, work: (statement: ReturnType<SQLiteDatabase['prepareSync']>) => T): T => {
    const statement = file.prepareSync(sql);
    try {
      return work(statement);
    } finally {
      statement.finalizeSync();
    }
  };
  return {
    run: (sql, values = []) => void file.runSync(sql, [...values]),
    runAll: (sql, rows) =>
      prepared(sql, (statement) => {
        for (const row of rows) statement.executeSync([...row]);
      }),
    rows: (sql, values = []) =>
      prepared(sql, (statement) => statement.executeForRawResultSync([...values]).getAllSync() as SqlValue[][]),
    transaction: (work) => file.withTransactionSync(work),
  };
};

/** A file that is still open cannot be deleted. */
function openFile(name: string): Sql {
  const file = openDatabaseSync(name);
  try {
    const sql = sqlOver(file);
    checkSound(sql);
    return sql;
  } catch (error) {
    file.closeSync();
    throw error;
  }
}

function remove(name: string) {
  try {
    deleteDatabaseSync(name);
  } catch {
    // There was none.
  }
}

export const database: Database = {
  async open(name) {
    try {
      return openFile(name);
    } catch {
      remove(name);
      return openFile(name);
    }
  },
  remove,
};

import { deleteDatabaseSync, deserializeDatabaseSync, openDatabaseSync, type SQLiteDatabase } from 'expo-sqlite';
import { checkSound } from './sound';
import type { Database, Sql, SqlValue } from './types';

export type { Database, Sql, SqlValue } from './types';

function remove(name: string) {
  try {
    deleteDatabaseSync(name);
  } catch {
    // There was none.
  }
}

/** What SQLite says when the device has no room for a change. */
const isFull = (error: unknown) => String(error).includes('disk is full');

/** The same tables in memory; none where the device never had room for them. */
function inMemory(file: SQLiteDatabase): SQLiteDatabase {
  try {
    return deserializeDatabaseSync(file.serializeSync());
  } catch {
    return openDatabaseSync(':memory:');
  }
}

function sqlOver(name: string, opened: SQLiteDatabase): Sql {
  let file = opened;

  /** For as long as the app is open. The next start finds no file, and everything is fetched again. */
  function leaveDevice() {
    const next = inMemory(file);
    file.closeSync();
    remove(name);
    file = next;
  }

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
    transaction(work) {
      // SQLite may have taken the changes back by itself: then the attempt to do so fails, and hides the cause.
      let cause: unknown;
      const noted = () => {
        try {
          work();
        } catch (error) {
          cause = error;
          throw error;
        }
      };
      try {
        file.withTransactionSync(noted);
      } catch (error) {
        if (!isFull(cause ?? error)) throw error;
        leaveDevice();
        file.withTransactionSync(work);
      }
    },
  };
}

/** A file that is still open cannot be deleted. */
function openFile(name: string): Sql {
  const file = openDatabaseSync(name);
  try {
    const sql = sqlOver(name, file);
    checkSound(sql);
    return sql;
  } catch (error) {
    file.closeSync();
    throw error;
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

import { deleteDatabaseSync, openDatabaseSync, type SQLiteDatabase } from 'expo-sqlite';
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

function openFile(name: string): Sql {
  const sql = sqlOver(openDatabaseSync(name));
  sql.rows('SELECT count(*) FROM sqlite_master');
  return sql;
}

export const database: Database = {
  async open(name) {
    try {
      return openFile(name);
    } catch {
      deleteDatabaseSync(name);
      return openFile(name);
    }
  },
};

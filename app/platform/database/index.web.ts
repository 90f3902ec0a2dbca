import type { Database as File, Statement } from 'sql.js';
import { readFile, removeFile, writeFile } from './browserFiles';
import { loadEngine } from './engine';
import { checkSound } from './sound';
import type { Database, Sql, SqlValue } from './types';

export type { Database, Sql, SqlValue } from './types';

const SAVE_DELAY = 500;

function prepared<T>(file: File, sql: string, work: (statement: Statement) => T): T {
  const statement = file.prepare(sql);
  try {
    return work(statement);
  } finally {
    statement.free();
  }
}

/** Keeps the file behind the tables: a little after each change, and at once when the page is hidden. */
function saver(name: string, file: File) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const save = () => {
    clearTimeout(timer);
    timer = undefined;
    void writeFile(name, file.export());
  };
  if (typeof document !== 'undefined') {
    document.addEventListener('visibilitychange', () => {
      if (document.visibilityState === 'hidden' && timer !== undefined) save();
    });
  }
  return () => {
    if (typeof indexedDB !== 'undefined') timer ??= setTimeout(save, SAVE_DELAY);
  };
}

function sqlOver(file: File, changed: () => void): Sql {
  // A file cannot be saved while a transaction is open.
  let depth = 0;
  const settled = () => {
    if (depth === 0) changed();
  };
  return {
    run(sql, values = []) {
      file.run(sql, [...values]);
      settled();
    },
    runAll(sql, rows) {
      prepared(file, sql, (statement) => {
        for (const row of rows) statement.run([...row]);
      });
      settled();
    },
    rows: (sql, values = []) =>
      prepared(file, sql, (statement) => {
        const found: SqlValue[][] = [];
        statement.bind([...values]);
        while (statement.step()) found.push(statement.get() as SqlValue[]);
        return found;
      }),
    transaction(work) {
      file.run('BEGIN');
      depth += 1;
      try {
        work();
        file.run('COMMIT');
      } catch (error) {
        file.run('ROLLBACK');
        throw error;
      } finally {
        depth -= 1;
      }
      settled();
    },
  };
}

export const database: Database = {
  async open(name) {
    const [engine, content] = await Promise.all([loadEngine(), readFile(name)]);
    const openFile = (bytes?: Uint8Array) => {
      const file = new engine.Database(bytes);
      const sql = sqlOver(file, saver(name, file));
      checkSound(sql);
      return sql;
    };
    try {
      return openFile(content);
    } catch {
      return openFile();
    }
  },
  remove: (name) => void removeFile(name),
};

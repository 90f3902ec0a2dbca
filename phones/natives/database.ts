import type { Database, SqlJsStatic, SqlValue, Statement } from 'sql.js';

/** The engine is there before the first test. */
let engine: SqlJsStatic;
export const setEngine = (loaded: SqlJsStatic) => void (engine = loaded);

const files = new Map<string, Database>();

/** The phone's storage. */
export const disk = { isFull: false };

class NativeDatabase {
  private file?: Database;
  constructor(
    readonly path: string,
    _options: object,
    private readonly content?: Uint8Array,
  ) {}

  initSync() {
    this.file = files.get(this.path) ?? new engine.Database(this.content);
    if (this.path !== ':memory:') files.set(this.path, this.file);
  }
  serializeSync = () => this.open.export();
  closeSync() {
    this.file = undefined;
  }
  get open() {
    if (!this.file) throw new Error('Access to closed resource');
    return this.file;
  }
  execSync(sql: string) {
    this.open.exec(sql);
  }
  prepareSync(statement: NativeStatement, sql: string) {
    statement.prepared = this.open.prepare(sql);
  }
}

class NativeStatement {
  prepared!: Statement;

  runSync({ open, path }: NativeDatabase, values: Record<string, unknown>, _blobs: object, isList: boolean) {
    if (!isList) throw new Error('Values come in the order of their places');
    if (disk.isFull && path !== ':memory:' && /^(CREATE|INSERT|UPDATE|DELETE)/.test(this.prepared.getSQL())) {
      open.exec('ROLLBACK');
      throw new Error('Error code 13: database or disk is full');
    }
    this.prepared.reset();
    this.prepared.bind(Object.values(values).map(bindable));
    const firstRowValues = this.prepared.step() ? this.prepared.get() : [];
    return { lastInsertRowId: 0, changes: open.getRowsModified(), firstRowValues };
  }
  stepSync = () => (this.prepared.step() ? this.prepared.get() : null);
  getAllSync() {
    const rows: SqlValue[][] = [];
    while (this.prepared.step()) rows.push(this.prepared.get());
    return rows;
  }
  getColumnNamesSync = () => this.prepared.getColumnNames();
  resetSync = () => this.prepared.reset();
  finalizeSync = () => this.prepared.free();
}

function bindable(value: unknown): SqlValue {
  if (value === null || typeof value === 'string' || typeof value === 'number') return value;
  throw new TypeError(`${typeof value} cannot be stored`);
}

/** Follows SQLiteModule.kt and SQLiteModule.swift of expo-sqlite. */
export const ExpoSQLite = {
  defaultDatabaseDirectory: '/data/SQLite',
  bundledExtensions: {},
  NativeDatabase,
  NativeStatement,
  ensureDatabasePathExistsSync: () => undefined,
  deleteDatabaseSync(path: string) {
    if (!files.delete(path)) throw new Error(`Database '${path}' not found`);
  },
};

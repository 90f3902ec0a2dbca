export type SqlValue = string | number | null;

/** One open database. Every call answers at once; rows come as lists of values in the order of their columns. */
export interface Sql {
  run(sql: string, values?: readonly SqlValue[]): void;
  /** The same statement for many rows, prepared once. */
  runAll(sql: string, rows: Iterable<readonly SqlValue[]>): void;
  rows(sql: string, values?: readonly SqlValue[]): SqlValue[][];
  /** All of it or nothing. On a full phone `work` may run a second time, on the same tables in memory. */
  transaction(work: () => void): void;
}

export interface Database {
  /** Opens the named file once for the whole process. A damaged one is replaced by an empty one. */
  open(name: string): Promise<Sql>;
  /** Deletes a file that is not open. */
  remove(name: string): void;
}

/** A row of a report: its columns by table and name, as in "Ticket.count". The service sends numbers also as texts. */
export type ReportRow = Readonly<Record<string, unknown>>;

/** What is missing or no number counts 0. */
export const numberIn = (row: ReportRow, column: string) => Number(row[column]) || 0;

export const sumOf = (rows: readonly ReportRow[], column: string) =>
  rows.reduce((sum, row) => sum + numberIn(row, column), 0);

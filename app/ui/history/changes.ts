import { strings, type TextKey } from '@/core/texts';
import { isNews } from '@/domain/histories';

/** What every history tells of a change. */
export interface HistoryEntry {
  user: string;
  /** "YYYY-MM-DD" */
  date: string;
  time: string;
  /** What the record held afterwards. */
  info: Readonly<Record<string, unknown>>;
}

export interface HistoryRow<Entry extends HistoryEntry = HistoryEntry> {
  label: TextKey;
  /** The row tells of these fields of `info`, once one of them has changed; without any it stands in every entry. */
  fields?: readonly string[];
  /** Missing if the fields hold something, but not for this row. */
  read: (info: Entry['info'], entry: Entry) => string | undefined;
}

export interface Change {
  label: string;
  value: string;
}

/** What an entry changed against the older one below it. */
export function changesIn<Entry extends HistoryEntry>(
  rows: readonly HistoryRow<Entry>[],
  entry: Entry,
  older: Entry | undefined,
): Change[] {
  return rows.flatMap(({ label, fields, read }) => {
    const isShown = !fields || isNews(entry.info, older?.info, ...fields);
    const value = isShown ? read(entry.info, entry) : undefined;
    return value === undefined ? [] : [{ label: strings(label), value }];
  });
}

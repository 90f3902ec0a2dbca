import { FlashList } from '@shopify/flash-list';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { readReply, type Reply } from '@/core/http';
import { KWBSkeleton, KWBText } from '../basics';
import { Separator } from '../sheets';
import { LoadedList, useLoad } from '../load';
import { changesIn, type Change, type HistoryEntry, type HistoryRow } from './changes';

interface Described {
  heading: string;
  changes: readonly Change[];
}

const headingOf = ({ time, date, user }: HistoryEntry) => [time, DateUtil.convertLocal(date), user].join(' | ');

const EntryRow = ({ entry }: { entry: Described }) => (
  <View style={styles.entry}>
    <KWBText as="label">{entry.heading}</KWBText>
    {entry.changes.map(({ label, value }) => (
      <View key={label} style={styles.change}>
        <KWBText as="subtext" style={styles.label}>{`${label}:`}</KWBText>
        <KWBText as="heading" style={styles.value}>
          {value}
        </KWBText>
      </View>
    ))}
  </View>
);

const Waiting = () => (
  <KWBSkeleton style={styles.entry}>
    {[220, 300, 260, 300].map((width, index) => (
      <View key={index} style={{ width, maxWidth: '100%', height: 18, borderRadius: 4 }} />
    ))}
  </KWBSkeleton>
);

interface HistoryListProps<Entry extends HistoryEntry> {
  /** Whose history it is; another one is read anew. */
  subject: string;
  /** The newest entry first. */
  read: () => Promise<Reply<readonly Entry[]>>;
  rows: readonly HistoryRow<Entry>[];
  /** Tells that the subject has changed while its history is open, which is then read again. */
  version?: string;
}

/** Who changed what and when: of each change only what is new in it. */
export function HistoryList<Entry extends HistoryEntry>({ subject, read, rows, version }: HistoryListProps<Entry>) {
  const entries = useLoad(subject, async () =>
    readReply(await read(), (history) =>
      history.map((entry, index): Described => ({
        heading: headingOf(entry),
        changes: changesIn(rows, entry, history[index + 1]),
      })),
    ),
  );
  const { reload } = entries;
  const known = useRef({ subject, version });
  useEffect(() => {
    const isChange = known.current.subject === subject && known.current.version !== version;
    known.current = { subject, version };
    if (isChange) void reload();
  }, [reload, subject, version]);
  return (
    <LoadedList loaded={entries} skeleton={<Waiting />} empty={{ picture: 'ic_empty_history' }}>
      {(list) => (
        <FlashList {...list} renderItem={({ item }) => <EntryRow entry={item} />} ItemSeparatorComponent={Separator} />
      )}
    </LoadedList>
  );
}

const styles = StyleSheet.create({
  entry: { padding: 15, gap: 8 },
  change: { flexDirection: 'row', gap: 10 },
  label: { width: '40%' },
  // A long word breaks instead of pushing the labels away.
  value: { flex: 1 },
});

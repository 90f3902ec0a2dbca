import { FlashList } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { quiet, readReply } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { KWBConverter } from '@/data/records';
import type { ReasonRecord, TicketHistoryEntry } from '@/domain/records';
import { KWBSkeleton, KWBText, Separator } from '@/ui';
import { LoadedList, useLoad } from '@/ui/load';
import { appStyles } from '@/ui/theme';
import { changesIn, type Change } from './changes';

interface Entry {
  heading: string;
  changes: readonly Change[];
}

const headingOf = ({ time, date, user }: TicketHistoryEntry) => [time, DateUtil.convertLocal(date), user].join(' | ');

const readEntries = async (id: string, reasons: readonly ReasonRecord[]) =>
  readReply(await KWBOpx.getTicketHistory({ id }, quiet), ({ data }) => {
    const history = data?.history === '' ? [] : KWBConverter.convertTicketHistory(data?.history);
    return history?.map((entry, index): Entry => ({
      heading: headingOf(entry),
      changes: changesIn(entry, history[index + 1], reasons),
    }));
  });

const EntryRow = ({ entry }: { entry: Entry }) => (
  <View style={styles.entry}>
    <KWBText define="label" style={appStyles.label}>
      {entry.heading}
    </KWBText>
    {entry.changes.map(({ label, value }) => (
      <View key={label} style={styles.change}>
        <KWBText define="subtext" style={[appStyles.subtext, styles.label]}>{`${label}:`}</KWBText>
        <KWBText define="heading" style={[appStyles.heading, styles.value]}>
          {value}
        </KWBText>
      </View>
    ))}
  </View>
);

const Waiting = () => (
  <KWBSkeleton style={styles.entry}>
    {[220, 300, 260, 300].map((width, index) => (
      <View key={index} style={{ width, height: 18, borderRadius: 4 }} />
    ))}
  </KWBSkeleton>
);

interface EntriesProps {
  ticketId: string;
  reasons: readonly ReasonRecord[];
}

/** A ticket's history, the newest entry first. */
export function Entries({ ticketId, reasons }: EntriesProps) {
  const entries = useLoad(ticketId, () => readEntries(ticketId, reasons));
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
  value: { flex: 1 },
});

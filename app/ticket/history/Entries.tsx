import { FlashList } from '@shopify/flash-list';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { quiet, readReply } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { KWBConverter } from '@/data/records';
import type { ReasonRecord, TicketHistoryEntry } from '@/domain/records';
import { EmptyState, failureText, KWBSkeleton, KWBText, Separator } from '@/ui';
import { useLoad } from '@/ui/load';
import { appStyles } from '@/ui/theme';
import { changesIn, type Change } from './changes';

const readHistory = async (id: string) =>
  readReply(await KWBOpx.getTicketHistory({ id }, quiet), ({ data }) =>
    data?.history === '' ? [] : KWBConverter.convertTicketHistory(data?.history),
  );

interface Entry {
  heading: string;
  changes: readonly Change[];
}

const headingOf = ({ time, date, user }: TicketHistoryEntry) => [time, DateUtil.convertLocal(date), user].join(' | ');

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
  const history = useLoad(ticketId, () => readHistory(ticketId));
  const found = history.state === 'ready' ? history.data : undefined;
  const entries = useMemo(
    () =>
      found?.map((entry, index): Entry => ({
        heading: headingOf(entry),
        changes: changesIn(entry, found[index + 1], reasons),
      })),
    [found, reasons],
  );
  if (history.state === 'loading') return <Waiting />;
  if (history.state === 'failed')
    return (
      <EmptyState failure={history.failure} onRetry={() => void history.reload()} isRetrying={history.isReloading} />
    );
  return (
    <FlashList
      data={entries}
      renderItem={({ item }) => <EntryRow entry={item} />}
      ItemSeparatorComponent={Separator}
      ListHeaderComponent={
        history.failure && (
          <KWBText define="error" role="alert" style={[appStyles.error, styles.failure]}>
            {failureText(history.failure)}
          </KWBText>
        )
      }
      ListEmptyComponent={<EmptyState picture="ic_empty_history" />}
      refreshing={history.isReloading}
      onRefresh={() => void history.reload()}
    />
  );
}

const styles = StyleSheet.create({
  entry: { padding: 15, gap: 8 },
  change: { flexDirection: 'row', gap: 10 },
  label: { width: '40%' },
  value: { flex: 1 },
  failure: { padding: 15 },
});

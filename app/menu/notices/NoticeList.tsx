import { FlashList } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { strings } from '@/core/texts';
import { KWBNotificationHandler, markRead, reloadNotices, type NoticeList as ListName } from '@/data/notifications';
import { Clock, NewsStore } from '@/data/stores';
import { splitByAge, type Announcement, type Notice } from '@/domain/notices';
import type { NotificationRecord } from '@/domain/records';
import { LoadedList, loadedOf } from '@/ui/load';
import { AnnouncementRow } from './AnnouncementRow';
import { NoticeRow } from './NoticeRow';
import { NoticeSkeleton } from './NoticeSkeleton';
import { readyAnnouncements, readyNotices } from './ready';
import { SectionTitle } from './SectionTitle';

const PAGE = 20;

/** A title, or a notice under it. */
type Row = string | Notice | Announcement;

const keyOf = (row: Row, index: number) => (typeof row === 'string' ? row : row.record.id || String(index));
const kindOf = (row: Row) => (typeof row === 'string' ? 'title' : 'notice');

const section = (title: string, rows: readonly Row[]): readonly Row[] => (rows.length > 0 ? [title, ...rows] : []);

interface NoticeListProps {
  list: ListName;
  empty: { picture: string; text: string };
}

/** The notices of one tab, what is new apart from the rest. More are drawn as the user comes to the end. */
export const NoticeList = observer(function NoticeList({ list, empty }: NoticeListProps) {
  const [limit, setLimit] = useState(PAGE);
  const records = NewsStore[list];
  const shown = records.slice(0, limit);
  const { recent, earlier } = splitByAge<Notice | Announcement>(
    list === 'features' ? readyAnnouncements(shown) : readyNotices(shown),
    Clock.now,
  );
  const rows = [...section(strings('text_new'), recent), ...section(strings('text_before'), earlier)];

  const open = useCallback(
    (record: NotificationRecord) => {
      KWBNotificationHandler.onClick({ ...record });
      if (record.status !== 'read') void markRead(list, record.id);
    },
    [list],
  );
  const renderRow = useCallback(
    ({ item }: { item: Row }) => {
      if (typeof item === 'string') return <SectionTitle text={item} />;
      return 'title' in item ? (
        <AnnouncementRow notice={item} onPress={open} />
      ) : (
        <NoticeRow notice={item} onPress={open} />
      );
    },
    [open],
  );
  return (
    <LoadedList
      loaded={{ ...loadedOf(NewsStore, rows), reload: reloadNotices }}
      skeleton={<NoticeSkeleton hasTiles={list !== 'features'} />}
      empty={empty}
    >
      {(props) => (
        <FlashList
          {...props}
          keyExtractor={keyOf}
          getItemType={kindOf}
          onEndReached={() => limit < records.length && setLimit(limit + PAGE)}
          renderItem={renderRow}
        />
      )}
    </LoadedList>
  );
});

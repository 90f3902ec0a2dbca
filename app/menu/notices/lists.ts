import type { TextKey } from '@/core/texts';
import type { NoticeList } from '@/data/notifications';
import { NewsStore } from '@/data/stores';

interface ListLook {
  list: NoticeList;
  title: TextKey;
  /** How many notices nobody has read, those that are not listed too. */
  unread: () => number;
  empty: { picture: string; text: TextKey };
}

/** The lists of the notification centre, in the order of their tabs. */
export const lists = [
  {
    list: 'notifications',
    title: 'text_title_notification',
    unread: () => NewsStore.totalUnreadNotification,
    empty: { picture: 'ic_empty_notification', text: 'text_empty_notification' },
  },
  {
    list: 'features',
    title: 'text_title_feature',
    unread: () => NewsStore.totalUnreadFeature,
    empty: { picture: 'ic_empty_feature', text: 'text_empty_feature' },
  },
  {
    list: 'transfers',
    title: 'text_title_transfer',
    unread: () => NewsStore.totalUnreadTransfer,
    empty: { picture: 'ic_empty_transfer', text: 'text_empty_transfer' },
  },
] as const satisfies readonly ListLook[];

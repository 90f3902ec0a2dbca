import { DateUtil } from '@/core/dates';
import { quiet, readReply, sentList, together, type CallFlags } from '@/core/http';
import { KWBNotification } from '@/core/services';
import { AppSession } from '@/core/session';
import { NotificationType } from '@/core/settings';
import { strings } from '@/core/texts';
import { calendarProps } from '@/data/control';
import { KWBConverter } from '@/data/records';
import type { NotificationRecord } from '@/domain/records';
import { load, loadFlags } from './load';
import { createStore } from './store';
import { keepUnchanged } from './unchanged';

/** Which notices are listed: those of the types under "others", or all but the type after a "-". */
export interface NewsFilter {
  name: string;
  types: readonly string[] | { others: readonly string[] };
}

type Notices = readonly NotificationRecord[];

const fields = () => ({
  ...loadFlags(),
  filter: {
    name: strings('action_all'),
    types: [`-${NotificationType.NEW_FEATURES}`, NotificationType.OTHERS],
  } as NewsFilter,
  notifications: [] as Notices,
  totalUnreadNotification: 0,
  features: [] as Notices,
  totalUnreadFeature: 0,
  /** Money that arrived by bank transfer. */
  transfers: [] as Notices,
  totalUnreadTransfer: 0,
});

export const transferTypes = [
  NotificationType.VIRTUAL_ACCOUNT_MATCHING,
  NotificationType.VIRTUAL_ACCOUNT_LACKING,
  NotificationType.VIRTUAL_ACCOUNT_EXCESSING,
];

/** A company that limits the dates shows its people the notices of today only. */
function shown(notices: Notices): Notices {
  const { minDate, maxDate } = calendarProps();
  if (!minDate || !maxDate) return notices;
  const today = DateUtil.getCurrent();
  return notices.filter(({ sentAt }) => DateUtil.convert(sentAt) === today);
}

async function readNotices(type: unknown, group: string, flags: CallFlags) {
  const { companyId: key, personId: target } = AppSession.userInfo;
  const asked = { key, target, channel: 'OPX', offset: 0, limit: 300, type };
  return readReply(await KWBNotification.getNotification(asked, flags), ({ data }) => {
    const list = KWBConverter.convertNotificationOpx(sentList(data?.[group]?.data ?? []));
    return list && { list: shown(list), unread: Number(data?.[group]?.totalUnread) || 0 };
  });
}

const idOf = ({ id }: NotificationRecord) => id;

/** The notification centre. */
export const NewsStore = createStore(fields, {
  setNews(refreshing: boolean, filter: NewsFilter) {
    this.assign({ refreshing, filter });
  },
  fetchNews(flags: CallFlags = quiet) {
    return load('news', {
      subject: () => JSON.stringify(this.filter.types),
      read: () =>
        together(
          readNotices(this.filter.types, 'others', flags),
          readNotices([NotificationType.NEW_FEATURES], NotificationType.NEW_FEATURES, flags),
          readNotices({ others: transferTypes }, 'others', flags),
        ),
      write: ([general, features, transfers]) =>
        this.assign({
          notifications: keepUnchanged(general.list, this.notifications, idOf),
          totalUnreadNotification: general.unread,
          features: keepUnchanged(features.list, this.features, idOf),
          totalUnreadFeature: features.unread,
          transfers: keepUnchanged(transfers.list, this.transfers, idOf),
          totalUnreadTransfer: transfers.unread,
        }),
      main: this,
    });
  },
  /** For somebody who waits for it. */
  reload() {
    this.refreshing = true;
    return this.fetchNews();
  },
});

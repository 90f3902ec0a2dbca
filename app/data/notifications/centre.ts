import { quiet, type CallFlags } from '@/core/http';
import { KWBNotification } from '@/core/services';
import { AppSession, sameCompany } from '@/core/session';
import { NotificationType } from '@/core/settings';
import { NewsStore, transferTypes, type Outcome } from '@/data/stores';
import { KWBSync } from '@/data/sync';

/** The lists of the notification centre, by their fields in the store. */
export type NoticeList = 'notifications' | 'features' | 'transfers';

/** Without a type the service would take the notices of all lists. */
const types: Readonly<Record<NoticeList, readonly string[]>> = {
  notifications: [`-${NotificationType.NEW_FEATURES}`],
  features: [NotificationType.NEW_FEATURES],
  transfers: transferTypes,
};

const reader = () => {
  const { companyId, personId } = AppSession.userInfo;
  return { key: companyId, target: personId, channel: 'OPX' };
};

/** Reads the lists for somebody who looks at them: what has come counts as seen from then on. */
export async function openNotices(read: () => Promise<Outcome> = NewsStore.fetchNews) {
  // A store that changes company meanwhile goes on with the notices of the new one, which nobody has seen.
  const isCurrent = sameCompany();
  if ((await read()) !== 'loaded' || !isCurrent()) return;
  const reply = await KWBNotification.seenAllNotification(reader(), quiet);
  if (reply.ok) await KWBSync.syncUnSeenNotificationOpx();
}

/** Reads the lists again for somebody who asks for it. After a failure nobody has seen yet what has come. */
export const reloadNotices = () => (NewsStore.failure ? openNotices(NewsStore.reload) : NewsStore.reload());

/** Marks one notice of a list as read, or all of them. */
export async function markRead(list: NoticeList, id?: string, flags?: CallFlags) {
  const asked = { ...reader(), type: types[list] };
  const reply = id
    ? await KWBNotification.readNotification({ ...asked, id }, quiet)
    : await KWBNotification.readAllNotification(asked, flags);
  if (reply.ok) await NewsStore.fetchNews();
}

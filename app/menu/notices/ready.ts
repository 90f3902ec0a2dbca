import { compareStructural, computed } from 'mobx';
import { isGranted } from '@/core/permissions';
import { Right } from '@/core/rights';
import { AppSession } from '@/core/session';
import { announcementOf, noticeOf, type Reader } from '@/domain/notices';
import type { NotificationRecord } from '@/domain/records';

const reader = computed(
  (): Reader => ({
    username: AppSession.userUsername,
    agentId: AppSession.userInfo.agentId ?? '',
    seesOwnTicketsOnly: isGranted(Right.SEES_OWN_TICKETS_ONLY),
    seesOtherAgents: isGranted(Right.VIEW_OTHER_AGENTS),
  }),
  { keepAlive: true, equals: compareStructural },
);

/** Makes a record ready to draw once, so that its row is drawn anew only when it has changed. */
function once<Ready>(make: (record: NotificationRecord) => Ready) {
  const known = new WeakMap<NotificationRecord, Ready>();
  return (record: NotificationRecord): Ready => {
    const ready = known.get(record) ?? make(record);
    known.set(record, ready);
    return ready;
  };
}

/** What a notice says depends on who reads it. */
const notices = computed(
  () => {
    const who = reader.get();
    return once((record) => noticeOf(record, who));
  },
  { keepAlive: true },
);

export const readyNotices = (records: readonly NotificationRecord[]) => records.map(notices.get());
export const readyAnnouncement = once(announcementOf);

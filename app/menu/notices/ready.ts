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

/** Makes records ready to draw. One that was there before stays the same object, so that its row is not drawn anew. */
function keeping<Ready>(make: (record: NotificationRecord) => Ready) {
  let known: ReadonlyMap<NotificationRecord, Ready> = new Map();
  return (records: readonly NotificationRecord[]): readonly Ready[] => {
    const ready = new Map(records.map((record) => [record, known.get(record) ?? make(record)]));
    known = ready;
    return [...ready.values()];
  };
}

/** What a notice says depends on who reads it. */
const notices = computed(
  () => {
    const who = reader.get();
    return keeping((record) => noticeOf(record, who));
  },
  { keepAlive: true },
);

export const readyNotices = (records: readonly NotificationRecord[]) => notices.get()(records);
export const readyAnnouncements = keeping(announcementOf);

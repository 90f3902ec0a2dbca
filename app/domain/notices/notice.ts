import { DateUtil } from '@/core/dates';
import { JsonUtil } from '@/core/json';
import type { NotificationRecord } from '../records';
import { lookOf, type Look } from './looks';
import { textIn, type Reader } from './reader';

/** All that a row of the notification centre shows. */
export interface Notice extends Look {
  /** What a tap on it follows. */
  record: NotificationRecord;
  isUnread: boolean;
  /** An instant; NaN where the record names none. */
  sentAt: number;
}

/** The maker tells of something new in the app. */
export interface Announcement extends Omit<Notice, keyof Look> {
  title: string;
  content: string;
  /** What the reader is asked to do. */
  call: string;
}

/** The services write the time of sending in this form. */
export const SENT_AT = 'YYYY-MM-DDTHH:mm:ss:SSZ';

const common = (record: NotificationRecord) => ({
  record,
  isUnread: record.status !== 'read',
  sentAt: DateUtil.millisecond(record.sentAt, SENT_AT),
});

export const noticeOf = (record: NotificationRecord, reader: Reader): Notice => ({
  ...common(record),
  ...lookOf(record.type, JsonUtil.recordIn(record.data), reader),
});

export function announcementOf(record: NotificationRecord): Announcement {
  const { title, content, cta } = JsonUtil.recordIn(record.data);
  return { ...common(record), title: textIn(title), content: textIn(content), call: textIn(cta) };
}

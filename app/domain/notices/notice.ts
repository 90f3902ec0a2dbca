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

/** Hundreds arrive at once, and the engine reads whole moments far faster than we do. */
const momentOf = ({ sentAt }: NotificationRecord) =>
  sentAt.length > 10 ? Date.parse(sentAt) || DateUtil.millisecond(sentAt, SENT_AT) : NaN;

export function noticeOf(record: NotificationRecord, reader: Reader): Notice {
  const { icon, band, lines } = lookOf(record.type, JsonUtil.recordIn(record.data), reader);
  return { record, isUnread: record.status !== 'read', sentAt: momentOf(record), icon, band, lines };
}

export function announcementOf(record: NotificationRecord): Announcement {
  const { title, content, cta } = JsonUtil.recordIn(record.data);
  return {
    record,
    isUnread: record.status !== 'read',
    sentAt: momentOf(record),
    title: textIn(title),
    content: textIn(content),
    call: textIn(cta),
  };
}

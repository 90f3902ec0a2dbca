export { ageOf, announcementAge, noticeAge, splitByAge, type Age } from './ages';
export type { Line, Look } from './looks';
export { announcementOf, noticeOf, SENT_AT, type Announcement, type Notice } from './notice';
export type { Reader } from './reader';

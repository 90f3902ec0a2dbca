export { markRead, openNotices, reloadNotices, type NoticeList } from './centre';
export { KWBNotificationHandler } from './handler';
export { noticeLeave } from './leave';
export { KWBDeeplinkHandler, KWBRun } from './replay';

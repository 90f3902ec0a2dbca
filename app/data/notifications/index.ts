export { KWBNotificationHandler } from './handler';
export { KWBDeeplinkHandler, KWBRun } from './replay';

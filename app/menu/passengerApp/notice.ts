import type { ParamOf } from '@/core/navigation';

export type PassengerApp = NonNullable<ParamOf<'PassengerNoti'>['data']>;

export interface Notice {
  title: string;
  message: string;
  /** What opens when a passenger taps the notice. */
  url: string;
  /** Names separated by commas; empty for everybody. */
  account: string;
  /** Where the notice's picture can be seen. */
  picture?: string;
}

interface Post {
  url: string;
  headers: Record<string, string>;
  json: object;
}

const EVERYBODY = ['Subscribed Users', 'Total Subscriptions'];

/** A later group of fields takes the place of an earlier one: what the app's record says stands. */
function pushNotice(
  { title, message, url, account, picture }: Notice,
  { appId, body }: { appId: string; body?: object },
) {
  return {
    headings: { en: title, vi: title },
    contents: { en: message, vi: message },
    ...(url && { url }),
    ...(picture && { big_picture: picture, ios_attachments: { id1: picture } }),
    ...body,
    app_id: appId,
    ...(account
      ? { target_channel: 'push', include_aliases: { external_id: account.split(',') } }
      : { included_segments: EVERYBODY }),
  };
}

/**
 * What carries a notice to the passengers, and how; nothing where the company has no way to send it. The second kind of
 * service knows no accounts: a notice for two people would reach everybody.
 */
export function postOf(notice: Notice, app: PassengerApp | null | undefined): Post | undefined {
  const { onesignal, firebase } = app ?? {};
  if (onesignal) return { url: onesignal.url, headers: onesignal.headers, json: pushNotice(notice, onesignal) };
  if (!firebase || notice.account) return undefined;
  const { title, message, picture } = notice;
  const json = { title, body: message, ...(picture && { image: picture }) };
  return { url: firebase.url, headers: firebase.headers, json };
}

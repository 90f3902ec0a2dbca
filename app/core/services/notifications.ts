import { AppEnvironment } from '@/core/settings';
import { client, get, post, put, remove, type Data, type Params } from './endpoint';

/** Notices of one group of types. */
export interface NotificationList extends Data<unknown> {
  totalUnread?: number | string;
}

/** Push tokens and the notification centre. */
export const KWBNotification = client(
  { baseUrl: AppEnvironment.NOTIFICATION_URL },
  {
    setToken: post('/v1/token'),
    deleteToken: remove('/v1/token/{owner_id}'),
    getUnSeenNotification: get<Params, { total?: number | string }>('/v1/notification/unseen'),
    getNotification: get<Params, Data<Record<string, NotificationList | undefined>>>('/v1/notification/by-type'),
    seenAllNotification: put('/v1/notification/seen/all'),
    readNotification: put('/v1/notification/read/{id}'),
    readAllNotification: put('/v1/notification/read/all'),
  },
);

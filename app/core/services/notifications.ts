import { AppEnvironment } from '@/core/settings';
import { client, get, post, put, remove } from './endpoint';

/** Push tokens and the notification centre. */
export const KWBNotification = client(
  { baseUrl: AppEnvironment.NOTIFICATION_URL },
  {
    setToken: post('/v1/token'),
    deleteToken: remove('/v1/token/{owner_id}'),
    getUnSeenNotification: get<object, { total?: number; data?: { total?: number } }>('/v1/notification/unseen'),
    getNotification: get('/v1/notification/by-type'),
    seenAllNotification: put('/v1/notification/seen/all'),
    readNotification: put('/v1/notification/read/{id}'),
    readAllNotification: put('/v1/notification/read/all'),
  },
);

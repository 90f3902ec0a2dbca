import type { Service } from '../http/service';
import { byType, readAll, readOne, seeAll, unseen } from './centre';
import { dropToken, keepToken } from './tokens';

export const notificationService: Service = {
  prefix: '/notification',
  signedIn: {
    'POST /v1/token': keepToken,
    'DELETE /v1/token/:owner_id': dropToken,
    'GET /v1/notification/unseen': unseen,
    'GET /v1/notification/by-type': byType,
    'PUT /v1/notification/seen/all': seeAll,
    'PUT /v1/notification/read/all': readAll,
    'PUT /v1/notification/read/:id': readOne,
  },
};

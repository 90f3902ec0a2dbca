import type { Service } from '../http/service';
import { dropToken, keepToken } from './tokens';

export const notificationService: Service = {
  prefix: '/notification',
  signedIn: { 'POST /v1/token': keepToken, 'DELETE /v1/token/:owner_id': dropToken },
};

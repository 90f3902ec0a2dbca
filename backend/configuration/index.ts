import type { Service } from '../http/service';
import { campaigns } from './campaigns';

/** What the maker offers all companies. */
export const configurationService: Service = {
  prefix: '/configuration',
  signedIn: {
    'GET /coupon_group': campaigns,
  },
};

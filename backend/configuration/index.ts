import type { Service } from '../http/service';
import { campaign, campaigns } from './campaigns';
import { dealRegistrations, dealTemplates } from './deals';

/** What the maker offers all companies. */
export const configurationService: Service = {
  prefix: '/configuration',
  signedIn: {
    'GET /coupon_group': campaigns,
    'GET /coupon_group/:id': campaign,
    'GET /deal_template': dealTemplates,
    'GET /deal_registration': dealRegistrations,
  },
};

import { AppEnvironment } from '@/core/settings';
import { client, get } from './endpoint';

/** Coupon groups, deal templates and deal registrations. */
export const KWBConfiguration = client(
  { baseUrl: AppEnvironment.Q_CONFIGURATION },
  {
    getCouponGroup: get('/coupon_group'),
    getCouponGroupById: get('/coupon_group/{id}', { kept: ['id'] }),
    getDealTemplate: get('/deal_template'),
    getDealRegistration: get('/deal_registration'),
  },
);

import { AppEnvironment } from '@/core/settings';
import { client, get, type Data, type Params } from './endpoint';

type Items = { items?: unknown };

/** Coupon groups, deal templates and deal registrations. */
export const KWBConfiguration = client(
  { baseUrl: AppEnvironment.Q_CONFIGURATION },
  {
    getCouponGroup: get<Params, Data<Items>>('/coupon_group'),
    getCouponGroupById: get<Params, Data<Params>>('/coupon_group/{id}', { kept: ['id'] }),
    getDealTemplate: get<Params, Data<Items>>('/deal_template'),
    getDealRegistration: get<Params, Data<unknown>>('/deal_registration'),
  },
);

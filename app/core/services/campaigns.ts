import { AppEnvironment } from '@/core/settings';
import { client, get, type Data, type Params } from './endpoint';

/** A service that has nothing to list may leave the list out. */
type Items = Data<{ items?: unknown }>;

/** Coupon groups, deal templates and deal registrations. */
export const KWBConfiguration = client(
  { baseUrl: AppEnvironment.Q_CONFIGURATION },
  {
    getCouponGroup: get<Params, Items>('/coupon_group'),
    getCouponGroupById: get<Params, Data<unknown>>('/coupon_group/{id}', { kept: ['id'] }),
    getDealTemplate: get<Params, Items>('/deal_template'),
    getDealRegistration: get<Params, Items>('/deal_registration'),
  },
);

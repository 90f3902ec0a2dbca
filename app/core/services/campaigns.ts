import { AppEnvironment } from '@/core/settings';
import type { Campaign, DealRegistration, DealTemplate } from '@/domain/deals';
import { client, get, type Data, type Params } from './endpoint';

/** A service that has nothing to list may leave the list out. */
type Items<Item> = Data<{ items?: readonly Item[] }>;

/** Coupon groups, deal templates and deal registrations. */
export const KWBConfiguration = client(
  { baseUrl: AppEnvironment.Q_CONFIGURATION },
  {
    getCouponGroup: get<Params, Items<Campaign>>('/coupon_group'),
    getCouponGroupById: get<Params, Data<Campaign>>('/coupon_group/{id}', { kept: ['id'] }),
    getDealTemplate: get<Params, Items<DealTemplate>>('/deal_template'),
    getDealRegistration: get<Params, Items<DealRegistration>>('/deal_registration'),
  },
);

import { AppEnvironment } from '@/core/settings';
import { client, get, type Data, type Params } from './endpoint';

/** Discounts of the company, and what an agent collects of a fare. */
export const KWBComi = client(
  { baseUrl: AppEnvironment.Q_COMI_URL },
  {
    getDiscount: get<Params, Data<unknown>>('/discount'),
    getDiscountPreview: get<Params, Data<unknown>>('/discount/preview'),
  },
);

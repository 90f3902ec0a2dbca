import { AppEnvironment } from '@/core/settings';
import { client, get, type Data, type Params } from './endpoint';

/** The shuttles that bring passengers to the stops and home from them. */
export const KWBTransit = client(
  { baseUrl: AppEnvironment.Q_TRANSIT_URL },
  {
    getShift: get<Params, Data<{ result?: unknown }>>('/transit_shift'),
    getArea: get<Params, Data<unknown>>('/transit_area'),
    getRequest: get<Params, Data<Data<unknown>>>('/customer_request'),
  },
);

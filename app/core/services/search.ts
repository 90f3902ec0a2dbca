import { AppEnvironment } from '@/core/settings';
import { client, get, type Data, type Params } from './endpoint';

/** Tickets by phone, code or name, and online orders by day. */
export const KWBSearch = client(
  { baseUrl: AppEnvironment.QK_TRIP_URL },
  {
    getTicketByPhone: get<Params, unknown>('/qktrip/code'),
    getTicketByCode: get<Params, unknown>('/qktrip/code'),
    getTicketByName: get<Params, unknown>('/qktrip/code'),
    getStatus: get<Params, Data<{ total_count?: number | string }>>('/daterange/count'),
    getBookingCode: get<Params, Data<{ booking?: unknown }>>('/daterange'),
  },
);

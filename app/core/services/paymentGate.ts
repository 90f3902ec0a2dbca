import { AppEnvironment } from '@/core/settings';
import { client, post, type Data, type Params } from './endpoint';

/** Orders that a passenger pays by bank transfer. */
export const KWBGate = client(
  { baseUrl: AppEnvironment.Q_GATE_URL },
  { setOrder: post<object, Data<Params>>('/v1/order') },
);

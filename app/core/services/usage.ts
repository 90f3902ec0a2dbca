import { AppEnvironment } from '@/core/settings';
import { client, post } from './endpoint';

/** Collects how bookings are confirmed. */
export const KWBTracking = client(
  { baseUrl: AppEnvironment.Q_TRACKING_URL },
  { trackEvent: post('/slx/events/collect') },
);

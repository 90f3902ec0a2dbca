import type { Service } from './http/service';

/** Takes what clients tell of their use; `/control/requests` shows it. */
export const trackingService: Service = {
  prefix: '/tracking',
  signedIn: { 'POST /slx/events/collect': () => ({ data: {} }) },
};

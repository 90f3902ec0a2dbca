import { EventTracker } from '@/core/tracking';

export const track = (action: string, params: object = {}) =>
  EventTracker.logEvent('screen_trip_diagram', { action, ...params });

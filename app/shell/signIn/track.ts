import { EventTracker } from '@/core/tracking';

export const track = (action: string, stage?: boolean) =>
  EventTracker.logEvent('screen_login', { action, ...(stage !== undefined && { stage: String(stage) }) });

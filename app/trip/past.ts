import { DateUtil } from '@/core/dates';
import { askUser } from '@/core/dialogs';
import type { TripIdentity } from '@/domain/trips';

/** Says that a departure has passed, and resolves to whether it is meant all the same. */
export const confirmPast = ({ date, time }: Omit<TripIdentity, 'baseId'>) =>
  askUser('message_alert_past_trip', 'button_confirm', time, DateUtil.convertLocal(date));

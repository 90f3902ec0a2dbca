import { DateUtil } from '@/core/dates';
import { askUser } from '@/core/dialogs';
import { minutesSinceDeparture, type TripIdentity } from '@/domain/trips';

/** Minutes for the rest of the form: the time of a bus that leaves at once has passed by then. */
const FILLING = 10;

/**
 * Whether a trip shall leave then. Past midnight a late bus keeps its date and would have left a day ago; but a time may
 * also be put right once the bus has gone.
 */
export const isMeant = async ({ date, time }: Omit<TripIdentity, 'baseId'>) =>
  minutesSinceDeparture({ date, time }, Date.now()) <= FILLING ||
  askUser('message_alert_past_trip', 'button_confirm', time, DateUtil.convertLocal(date));

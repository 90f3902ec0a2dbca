import { DateUtil } from '@/core/dates';
import { askUser } from '@/core/dialogs';
import { Clock, NIGHT, Presence } from '@/data/stores';
import type { TripRecord } from '@/domain/records';
import { minutesSinceDeparture, pickUpAt, tripKey, type TripIdentity } from '@/domain/trips';

/** Says that a departure has passed, and resolves to whether it is meant all the same. */
export const confirmPast = ({ date, time }: Omit<TripIdentity, 'baseId'>) =>
  askUser('message_alert_past_trip', 'button_confirm', time, DateUtil.convertLocal(date));

/** After midnight board and map still show the evening's day by themselves, and its former buses look like those to come. */
const isOfEvening = ({ date }: TripRecord) => date === Presence.busDay && date < Clock.today;

/** The one that was meant the last time: whoever writes down what a driver has sold is asked once. */
let meant = '';

/** Asks about a bus of the evening's day that nobody waits for any more, and resolves to whether seats on it are wanted. */
export async function confirmEvening(trip: TripRecord): Promise<boolean> {
  // Where stretches are sold, a bus of the evening may still be on its way to the chosen stop.
  const comes = pickUpAt(trip, trip.pickUpStopId ?? '');
  const isMistakable = isOfEvening(trip) && minutesSinceDeparture(comes, Clock.now) * 60_000 > NIGHT;
  if (!isMistakable || meant === tripKey(trip)) return true;
  if (!(await confirmPast(comes))) return false;
  meant = tripKey(trip);
  return true;
}

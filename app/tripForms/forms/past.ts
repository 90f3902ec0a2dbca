import { minutesSinceDeparture, type TripIdentity } from '@/domain/trips';
import { isPastMeant } from '@/trip/past';

/** Minutes for the rest of the form: the time of a bus that leaves at once has passed by then. */
const FILLING = 10;

/**
 * Whether a trip shall leave then. Past midnight a late bus keeps its date and would have left a day ago; but a time may
 * also be put right once the bus has gone.
 */
export const isMeant = async (trip: Omit<TripIdentity, 'baseId'>) =>
  minutesSinceDeparture(trip, Date.now()) <= FILLING || isPastMeant(trip);

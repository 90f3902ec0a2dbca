import { minutesSinceDeparture, type TripIdentity } from '@/domain/trips';
import { confirmPast } from '@/trip/past';

/** Minutes for the rest of the form: the time of a bus that leaves at once has passed by then. */
const FILLING = 10;

/**
 * Asks about a departure that has passed, and resolves to whether the trip shall leave then. Past midnight a late bus
 * keeps its date and would have left a day ago; but a time may also be put right once the bus has gone.
 */
export const confirmIfPast = async (trip: Omit<TripIdentity, 'baseId'>) =>
  minutesSinceDeparture(trip, Date.now()) <= FILLING || confirmPast(trip);

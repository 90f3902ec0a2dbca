import { RootNavigation } from '@/core/navigation';
import { sameScreen } from '@/core/session';
import { plateKey, readPosition } from '../tracking/positions';

/**
 * Opens the map at a bus; for one without a position, the offer of the service that would know it. A user
 * who has gone on to another screen before the answer came stays there.
 */
export async function locate(license: string) {
  const isHere = sameScreen();
  const bks = plateKey(license);
  const position = await readPosition(bks);
  if (!isHere()) return;
  if (position) RootNavigation.navigate('TripTracking', { bks, ...position });
  else RootNavigation.navigate('TripGps');
}

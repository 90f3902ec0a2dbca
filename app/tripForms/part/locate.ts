import { RootNavigation } from '@/core/navigation';
import { plateKey, readPosition } from '../tracking/positions';

/** Opens the map at a bus; for one without a position, the offer of the service that would know it. */
export async function locate(license: string) {
  const bks = plateKey(license);
  const position = await readPosition(bks);
  if (position) RootNavigation.navigate('TripTracking', { bks, ...position });
  else RootNavigation.navigate('TripGps');
}

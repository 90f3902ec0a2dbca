import { sendOutside } from '@/core/http';
import { JsonUtil } from '@/core/json';
import { RootNavigation } from '@/core/navigation';
import { AppEnvironment } from '@/core/settings';

/** Plates are known to the positions without their marks: 51B-123.45 is 51b12345. */
export const plateKey = (license: string) => license.replace(/[-.]/g, '').toLowerCase();

/** Opens the map at a bus; for one without a position, the offer of the service that would know it. */
export async function locate(license: string) {
  const bks = plateKey(license);
  const url = `${AppEnvironment.TRIP_SERVICE_URL}/internal/vehicle/gps/list?bks=${encodeURIComponent(bks)}`;
  const reply = await sendOutside({ url });
  const position = reply.ok ? JsonUtil.recordIn(reply.data)[bks] : undefined;
  if (!position) {
    RootNavigation.navigate('TripGps');
    return;
  }
  const { lat, lon } = position as { lat?: unknown; lon?: unknown };
  RootNavigation.navigate('TripTracking', { bks, latitude: Number(lat), longitude: Number(lon) });
}

import { sendOutside } from '@/core/http';
import { JsonUtil } from '@/core/json';
import { AppEnvironment } from '@/core/settings';
import type { Place } from '@/platform/location';

/** Plates are known to the positions without their marks: 51B-123.45 is 51b12345. */
export const plateKey = (license: string) => license.replace(/[-.]/g, '').toLowerCase();

/** The way back, for whoever reads it. */
export const plateTitle = (key: string) => key && `${key.slice(0, 3).toUpperCase()}-${key.slice(3, 6)}.${key.slice(6)}`;

/** Where a bus was seen last; nothing where nobody knows, or nobody answers. */
export async function readPosition(key: string): Promise<Place | undefined> {
  const url = `${AppEnvironment.TRIP_SERVICE_URL}/internal/vehicle/gps/list?bks=${encodeURIComponent(key)}`;
  const reply = await sendOutside({ url });
  const position = reply.ok ? JsonUtil.recordIn(reply.data)[key] : undefined;
  if (!position) return undefined;
  const { lat, lon } = JsonUtil.recordIn(position);
  const place = { latitude: Number(lat), longitude: Number(lon) };
  return Number.isFinite(place.latitude + place.longitude) ? place : undefined;
}

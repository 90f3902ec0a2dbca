import type { DeviceLocation, Place } from './types';

export type { DeviceLocation, Permission, Place } from './types';

const look = (options: PositionOptions) =>
  new Promise<Place>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      reject,
      options,
    );
  });

const timeout = 5000;
const nothing = () => undefined;

export const location: DeviceLocation = {
  isGranted: async () => (await navigator.permissions.query({ name: 'geolocation' })).state === 'granted',
  /** A browser asks its user when a page first wants a position, and only a refusal tells what they said. */
  ask: () =>
    look({ timeout, maximumAge: Infinity }).then(
      () => 'granted',
      ({ code }: GeolocationPositionError) =>
        code === GeolocationPositionError.PERMISSION_DENIED ? 'blocked' : 'granted',
    ),
  find: async () =>
    (await look({ enableHighAccuracy: true, timeout, maximumAge: 0 }).catch(nothing)) ??
    (await look({ timeout, maximumAge: 1000 }).catch(nothing)),
};

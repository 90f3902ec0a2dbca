const EARTH_RADIUS = 6_378_137;

const rad = (degrees: number) => (degrees * Math.PI) / 180;

/** Metres between two positions, given in degrees. */
function getDistance(latitude1: number, longitude1: number, latitude2: number, longitude2: number): number {
  const half = (angle: number) => Math.sin(rad(angle) / 2) ** 2;
  const a =
    half(latitude2 - latitude1) + Math.cos(rad(latitude1)) * Math.cos(rad(latitude2)) * half(longitude2 - longitude1);
  return EARTH_RADIUS * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a));
}

/** Remote services may be meant for some places only. */
export const LocationUtil = {
  rad,
  getDistance,
  /** Whether a position lies in one of the circles "latitude,longitude,metres" that ";" separates. */
  segmentWithLocation(query: string, latitude: number, longitude: number): boolean {
    if (!query || !latitude || !longitude) return true;
    return query.split(';').some((circle) => {
      const [centreLatitude = NaN, centreLongitude = NaN, radius = NaN] = circle.split(',').map(parseFloat);
      return getDistance(latitude, longitude, centreLatitude, centreLongitude) <= radius;
    });
  },
};

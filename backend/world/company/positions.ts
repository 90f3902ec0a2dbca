import type { Vehicle } from './fleet';

export interface Position {
  lat: number;
  lon: number;
}

/** The box in this one has gone silent. */
const SILENT = '51B-998.76';

const [SAI_GON, DA_LAT]: [Position, Position] = [
  { lat: 10.7769, lon: 106.7009 },
  { lat: 11.9404, lon: 108.4583 },
];

/** So many looks from one town to the other. */
const LOOKS = 1000;

const ahead = ({ lat, lon }: Position, part: number): Position => ({
  lat: lat + (DA_LAT.lat - SAI_GON.lat) * part,
  lon: lon + (DA_LAT.lon - SAI_GON.lon) * part,
});

/** Positions know a plate without its marks: 51B-123.45 is 51b12345. */
export const plateKey = (license: string) => license.replace(/[-.]/g, '').toLowerCase();

/** Where each bus is: all along the road between the two towns. */
export const seedPositions = (vehicles: readonly Vehicle[]) =>
  new Map(
    vehicles
      .filter(({ license }) => license !== SILENT)
      .map(({ license }, index, { length }) => [plateKey(license), ahead(SAI_GON, index / length)]),
  );

/** Tells where a bus is; until the next look it drives on. */
export function lookAt(positions: Map<string, Position>, plate: string): Position | undefined {
  const found = positions.get(plate);
  if (found) positions.set(plate, ahead(found, 1 / LOOKS));
  return found;
}

import { VehicleInfoUtil } from '@/domain/packed';
import type { TripRecord } from '@/domain/records';
import { TeamInfoUtil } from './crew';

type Assigned = Pick<TripRecord, 'vehicleInfo' | 'teamInfo'>;

/** In the order of the company's marks; the first of these has no meaning. */
const needs = [
  { name: 'vehicle', isThere: ({ vehicleInfo }: Assigned) => VehicleInfoUtil.getId(vehicleInfo) !== '' },
  { name: 'driver', isThere: ({ teamInfo }: Assigned) => TeamInfoUtil.getIdDrivers(teamInfo).length > 0 },
  { name: 'assistant', isThere: ({ teamInfo }: Assigned) => TeamInfoUtil.getIdAssistants(teamInfo).length > 0 },
] as const;

/** What a trip still needs before it may depart, where the company asks for it by a "1" in `conditions`. */
export const missingForDeparture = (trip: Assigned, conditions = '') =>
  needs.filter(({ isThere }, index) => conditions[index + 1] === '1' && !isThere(trip)).map(({ name }) => name);

import { SeatTemplateInfoUtil, VehicleInfoUtil } from '@/domain/packed';
import type { TemplateRecord, TripRecord, VehicleRecord } from '@/domain/records';
import { byId } from './byId';

export interface Capacity {
  /** The seats of its template, */
  seats: number;
  /** those that the template closes, */
  locked: number;
  /** those of them that template or vehicle open again, */
  unlocked: number;
  /** and what is left to sell. */
  sellable: number;
}

function count(
  { templateInfo, vehicleInfo }: TripRecord,
  templates: readonly TemplateRecord[],
  vehicles: readonly VehicleRecord[],
): Capacity {
  const template = byId(templates, SeatTemplateInfoUtil.getId(templateInfo));
  const vehicle = byId(vehicles, VehicleInfoUtil.getId(vehicleInfo));
  const lockPositions = template?.lockPositions ?? '';
  const unlockPositions = SeatTemplateInfoUtil.uniqUnlockPositions(template?.unlockPositions, vehicle?.unlockPositions);
  const seats = SeatTemplateInfoUtil.getTotalSeats(templateInfo);
  const locked = SeatTemplateInfoUtil.getTotalLockSeats(lockPositions, templateInfo);
  const unlocked = SeatTemplateInfoUtil.getTotalUnlockSeats({ lockPositions, unlockPositions }, templateInfo);
  return { seats, locked, unlocked, sellable: seats - locked + unlocked };
}

interface Counted {
  templates: readonly TemplateRecord[];
  vehicles: readonly VehicleRecord[];
  capacity: Capacity;
}

const counted = new WeakMap<TripRecord, Counted>();

/** How many seats a trip has. Boards ask it for every trip of a day, so it is counted once for each record. */
export function capacityOf(
  trip: TripRecord,
  templates: readonly TemplateRecord[],
  vehicles: readonly VehicleRecord[],
): Capacity {
  const known = counted.get(trip);
  if (known?.templates === templates && known.vehicles === vehicles) return known.capacity;
  const capacity = count(trip, templates, vehicles);
  counted.set(trip, { templates, vehicles, capacity });
  return capacity;
}

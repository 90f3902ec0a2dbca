import { SeatTemplateInfoUtil, VehicleInfoUtil } from '@/domain/packed';
import { CloseStatus, InfoStatus, type TemplateRecord, type TripRecord, type VehicleRecord } from '@/domain/records';

const counts = {
  exported: 0,
  confirmed: 0,
  enhanced: 0,
  canceled: 0,
  totalSeats: 0,
  totalLockSeats: 0,
  totalUnlockSeats: 0,
  totalActualSeats: 0,
  totalBookedSeats: 0,
  totalPaidSeats: 0,
};

type Counts = typeof counts;
type TripState = 'exported' | 'confirmed' | 'enhanced' | 'canceled';

export interface OccupancyStatistic extends Counts {
  /** Number of trips */
  sum: number;
}

function stateOf({ closeStatus, infoStatus, isEnhanced }: TripRecord): TripState | undefined {
  if (closeStatus === CloseStatus.CONFIRMED) return 'confirmed';
  if (closeStatus === CloseStatus.DEPARTED) return 'exported';
  if (infoStatus === InfoStatus.CANCELLED) return 'canceled';
  return infoStatus === InfoStatus.ENHANCED || isEnhanced ? 'enhanced' : undefined;
}

const byId = <R extends { id: string }>(records: readonly R[]) => new Map(records.map((record) => [record.id, record]));

/** What a set of trips offers and has sold: one record, or none without trips. */
export function toStatistic(
  trips: readonly TripRecord[] | null | undefined,
  templates: readonly TemplateRecord[],
  vehicles: readonly VehicleRecord[],
): OccupancyStatistic[] {
  if (!trips?.length) return [];
  const templateOf = byId(templates);
  const vehicleOf = byId(vehicles);
  const total = { sum: trips.length, ...counts };

  for (const trip of trips) {
    const { templateInfo } = trip;
    const template = templateOf.get(SeatTemplateInfoUtil.getId(templateInfo));
    const vehicle = vehicleOf.get(VehicleInfoUtil.getId(trip.vehicleInfo));
    const lockPositions = template?.lockPositions ?? '';
    const unlockPositions = SeatTemplateInfoUtil.uniqUnlockPositions(
      template?.unlockPositions,
      vehicle?.unlockPositions,
    );
    const seats = SeatTemplateInfoUtil.getTotalSeats(templateInfo);
    const locked = SeatTemplateInfoUtil.getTotalLockSeats(lockPositions, templateInfo);
    const unlocked = SeatTemplateInfoUtil.getTotalUnlockSeats({ lockPositions, unlockPositions }, templateInfo);
    const sold = trip.totalBookedSeats + trip.totalPaidSeats;
    const state = stateOf(trip);

    if (state) total[state] += 1;
    total.totalSeats += seats;
    total.totalLockSeats += locked;
    total.totalUnlockSeats += unlocked;
    total.totalActualSeats += trip.infoStatus === InfoStatus.CANCELLED ? sold : seats - locked + unlocked;
    total.totalBookedSeats += trip.totalBookedSeats;
    total.totalPaidSeats += trip.totalPaidSeats;
  }
  return [total];
}

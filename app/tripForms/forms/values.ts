import type { MemberRecord, TripRecord } from '@/domain/records';
import { broughtBy, givenTo, type Bus, type Given, type SeatPlan, type Staffing } from '@/domain/trips';

/** What a trip carries: 0 passengers, 1 goods. */
export type Category = 0 | 1;

export type TripRoute = Pick<TripRecord, 'id' | 'name'>;

export interface TripValues extends Given {
  date: string;
  route: TripRoute | undefined;
  time: string;
  categories: readonly Category[];
  description: string;
  note: string;
  /** Bus and crew go along when the trip moves to another time. */
  isVehicleOrTeamInfo: boolean;
}

/** What the device holds of the company's buses and people. */
export interface Fleet extends Staffing {
  vehicles: readonly Bus[];
}

export const categoriesOf = ({
  isCustomerTrip,
  isCommodityTrip,
}: Pick<TripRecord, 'isCustomerTrip' | 'isCommodityTrip'>): Category[] => [
  ...(isCustomerTrip ? [0 as const] : []),
  ...(isCommodityTrip ? [1 as const] : []),
];

export function valuesOf(trip: TripRecord, { templates, vehicles }: Fleet): TripValues {
  const { date, time, description, note, vehicleInfo, teamInfo } = trip;
  return {
    date,
    time,
    route: undefined,
    categories: categoriesOf(trip),
    description,
    note,
    isVehicleOrTeamInfo: vehicleInfo !== '' || teamInfo !== '',
    ...givenTo(trip, templates, vehicles),
  };
}

/** What the opener of the form for a new trip knows already. */
export interface Wanted {
  routeId?: string;
  dateId?: string;
  templateId?: string;
  licenseId?: string;
  driverId?: string;
  assistantId?: string;
}

const withId = (members: readonly MemberRecord[], wanted: string | undefined) =>
  wanted ? members.filter(({ id }) => id === String(wanted)) : [];

const usualPlan = (templates: readonly SeatPlan[]) => templates.find(({ id, info }) => id && info);

export function valuesOfNew(wanted: Wanted, routes: readonly TripRoute[], date: string, fleet: Fleet): TripValues {
  const { routeId, dateId, templateId, licenseId, driverId, assistantId } = wanted;
  const { templates, vehicles, members } = fleet;
  return {
    date: dateId || date,
    route: routeId ? routes.find(({ id }) => id === String(routeId)) : undefined,
    time: '',
    categories: [0],
    description: '',
    note: '',
    isVehicleOrTeamInfo: false,
    template: templateId ? templates.find(({ id }) => id === String(templateId)) : usualPlan(templates),
    vehicle: licenseId ? vehicles.find(({ license }) => license === licenseId) : undefined,
    drivers: withId(members, driverId),
    assistants: withId(members, assistantId),
  };
}

/**
 * A bus brings its seats, and its usual crew where there is none yet. Picked again, it is taken off. One without a plan
 * leaves the seats that were chosen.
 */
export function followBus(change: Partial<TripValues>, before: TripValues, staffing: Staffing): Partial<TripValues> {
  const { vehicle } = change;
  if (!vehicle) return {};
  const { template, drivers, assistants } = broughtBy(vehicle, before, staffing);
  const seats = template && { template };
  if (before.vehicle?.id === vehicle.id) return { vehicle: undefined, ...seats };
  return {
    ...seats,
    ...(before.drivers.length === 0 && { drivers }),
    ...(before.assistants.length === 0 && { assistants }),
  };
}

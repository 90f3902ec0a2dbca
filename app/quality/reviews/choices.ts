import { ask } from '@/core/navigation';
import type { TextKey } from '@/core/texts';
import type { ReviewFilter } from '@/domain/quality';

/** What of the filter is chosen on screens of their own. */
export const pickedFields = ['routes', 'trips', 'vehicles', 'drivers'] as const;

export type PickedField = (typeof pickedFields)[number];

export const labels: Readonly<Record<PickedField, TextKey>> = {
  routes: 'text_route_review',
  trips: 'text_trip_review',
  vehicles: 'text_vehicle_review',
  drivers: 'text_driver_review',
};

const pickers = {
  routes: ({ routes }: ReviewFilter) => ask('RoutePicker', { routes }),
  trips: ({ trips }: ReviewFilter) => ask('TripV3Picker', { trips }),
  vehicles: ({ vehicles }: ReviewFilter) => ask('VehiclePicker', { vehicles }),
  drivers: ({ drivers }: ReviewFilter) => ask('DriverPicker', { drivers }),
};

interface Chosen {
  id: string | number;
  name?: string;
  license?: string;
}

/** What changes in the filter; nothing when the picker was closed without a choice. */
export async function pick(field: PickedField, filter: ReviewFilter): Promise<Partial<ReviewFilter> | undefined> {
  const chosen: readonly Chosen[] | undefined = await pickers[field](filter);
  // A route comes with all that its trips have in common.
  return chosen && { [field]: chosen.map(({ id, name, license }) => ({ id, name, license })) };
}

/** The one record that is chosen, or how many are: "(2)". */
export function chosenText(field: PickedField, filter: ReviewFilter): string {
  const chosen: readonly Chosen[] = filter[field];
  const [first] = chosen;
  if (!first) return '';
  return chosen.length > 1 ? `(${chosen.length})` : first.license || first.name || '';
}

import { ask } from '@/core/navigation';
import { strings, type TextKey } from '@/core/texts';
import type { TripClassifier } from '@/domain/trips';

/** The fields of a filter that are chosen on a screen of their own. */
export const pickedFields = ['routes', 'vehicles', 'drivers', 'assistants', 'templates'] as const;

export type PickedField = (typeof pickedFields)[number];

export const fieldLabels: Readonly<Record<PickedField, TextKey>> = {
  routes: 'text_route_trip',
  vehicles: 'text_vehicle_trip',
  drivers: 'text_driver_trip',
  assistants: 'text_assistant_trip',
  templates: 'text_template_trip',
};

type Chosen = NonNullable<TripClassifier[PickedField]>[number];

/** A bus is known by its plate; that of a route is empty. */
export const nameOfChosen = (chosen: Chosen) =>
  ('license' in chosen && chosen.license) || ('name' in chosen && chosen.name) || '';

/** What a chip says of a field: the one record that is chosen, or how many are. */
export function fieldTitle(field: PickedField, { [field]: chosen = [] }: TripClassifier): string {
  const [first] = chosen;
  if (first && chosen.length === 1) return nameOfChosen(first);
  return strings(fieldLabels[field]) + (first ? ` (${chosen.length})` : '');
}

const pickers = {
  routes: ({ routes = [] }: TripClassifier) => ask('RoutePicker', { routes }),
  vehicles: ({ vehicles = [] }: TripClassifier) => ask('VehiclePicker', { vehicles }),
  drivers: ({ drivers = [] }: TripClassifier) => ask('DriverPicker', { drivers }),
  assistants: ({ assistants = [] }: TripClassifier) => ask('AssistantPicker', { assistants }),
  templates: ({ templates = [] }: TripClassifier) => ask('TemplatePicker', { templates }),
};

/** Lets the user choose for one field; gives what changes in the filter, or nothing when the picker was closed. */
export async function pickField(field: PickedField, classifier: TripClassifier): Promise<TripClassifier | undefined> {
  const chosen = await pickers[field](classifier);
  return chosen && { [field]: chosen };
}

import type { TripRecord } from '@/domain/records';
import {
  busFields,
  changedCrew,
  crewFields,
  planIn,
  templateFields,
  type Crew,
  type CrewMember,
  type CrewRole,
} from '@/domain/trips';
import { valuesOf, type Fleet, type TripValues } from './values';

const crewRoles: readonly CrewRole[] = ['drivers', 'assistants'];

const seatsOf = ({ template, vehicle }: TripValues) =>
  templateFields(template ?? (vehicle && planIn(vehicle.template)));

const fieldsOf = (values: TripValues) => ({
  is_customer_trip: values.categories.includes(0) ? 1 : 0,
  is_commodity_trip: values.categories.includes(1) ? 1 : 0,
  ...seatsOf(values),
  ...busFields(values.vehicle),
  ...crewFields(values.drivers, values.assistants),
  note: values.note,
});

/** What a new trip is written with. Only one of the two forms asks for a description. */
export const addedFields = (values: TripValues, hasDescription: boolean) => ({
  ...(hasDescription && { description: values.description }),
  ...fieldsOf(values),
});

/** The crew of now with what the user ticked and unticked: a colleague may have given the trip somebody else. */
export const crewBeside = (role: CrewRole, values: Crew, seen: Partial<Crew>, now: Crew): readonly CrewMember[] =>
  changedCrew(seen[role] ?? [], values[role], now[role]);

/**
 * What a change of a trip writes. Whatever the user did not touch goes back as the trip has it now, letter by letter:
 * the company's lists may lack its bus, its seats or its people by then.
 */
export function editedFields(
  values: TripValues,
  changed: ReadonlySet<keyof TripValues>,
  now: TripRecord,
  fleet: Fleet,
  seen: Partial<TripValues> = {},
) {
  const there = valuesOf(now, fleet);
  const touched = Object.fromEntries([...changed].map((name) => [name, values[name]])) as Partial<TripValues>;
  const crew = Object.fromEntries(
    crewRoles.filter((role) => changed.has(role)).map((role) => [role, crewBeside(role, values, seen, there)]),
  );
  const merged = { ...there, ...touched, ...crew };
  const isCrewKept = !changed.has('drivers') && !changed.has('assistants');
  return {
    status_info: now.infoStatus,
    description: merged.description,
    ...fieldsOf(merged),
    ...(!changed.has('template') && {
      seat_template_id: planIn(now.templateInfo)?.id ?? 0,
      seat_template: now.templateInfo,
    }),
    ...(!changed.has('vehicle') && { vehicle: now.vehicleInfo }),
    ...(isCrewKept && { team: now.teamInfo }),
  };
}

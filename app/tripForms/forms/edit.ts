import { DialogAlertHolder } from '@/core/dialogs';
import { fill, strings } from '@/core/texts';
import { moveTrip, tripNow, writeTrip } from '@/data/trips';
import type { TripRecord } from '@/domain/records';
import { isFixed, isSameTrip } from '@/domain/trips';
import type { Form, Outcome } from '@/ui/form';
import { editedFields } from './bodies';
import { fleetNow, outcomeOf } from './fleet';
import { valuesOf, type TripValues } from './values';

const bound = ['categories', 'template', 'vehicle', 'drivers', 'assistants'] as const;

/**
 * What colleagues write meanwhile shows in the fields that the user has left alone. A bus that has left keeps what it
 * left with, and takes back what was chosen for it since.
 */
export function followTrip(form: Form<TripValues>, now: TripRecord) {
  const values = valuesOf(now, fleetNow());
  form.fill(values);
  if (isFixed(now)) form.settle(Object.fromEntries(bound.map((name) => [name, values[name]])));
}

/** A bus that has left meanwhile keeps what it left with. */
async function change(trip: TripRecord, values: TripValues, changed: ReadonlySet<keyof TripValues>): Promise<Outcome> {
  const isStillDue = (now: TripRecord) => !isFixed(now) || !bound.some((name) => changed.has(name));
  return outcomeOf(await writeTrip(trip, (now) => editedFields(values, changed, now, fleetNow()), { isStillDue }));
}

/** Two buses cannot leave on one departure; a planned one counts, too. */
function isTaken(trip: TripRecord, time: string, departures: readonly TripRecord[]): boolean {
  const isThere = departures.some((other) => isSameTrip(other, { ...trip, time }));
  if (isThere) {
    const message = fill(strings('message_alert_update_time_trip'), time);
    DialogAlertHolder.alert(strings('title_alert_update_time_trip'), message);
  }
  return isThere;
}

/** Saves what was changed on a trip; with another time, moves it there. `departures` are those known of its day. */
export const saveTrip = (form: Form<TripValues>, trip: TripRecord, departures: () => readonly TripRecord[]) =>
  form.save(async (values) => {
    const now = tripNow(trip);
    if (values.time === now.time) return change(trip, values, new Set(form.changed));
    if (isTaken(now, values.time, departures())) return 'refused';
    return outcomeOf(await moveTrip(trip, values.time, values.isVehicleOrTeamInfo));
  });

import { DialogAlertHolder } from '@/core/dialogs';
import { fill, strings } from '@/core/texts';
import { moveTrip, tellState, tripNow, writeTrip } from '@/data/trips';
import type { TripRecord } from '@/domain/records';
import { isFixed, isSameTrip, type CrewRole } from '@/domain/trips';
import type { Form, Outcome } from '@/ui/form';
import { besideColleagues } from '../beside';
import { crewBeside, editedFields } from './bodies';
import { fleetNow, outcomeOf } from './fleet';
import { confirmIfPast } from './past';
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

/** The most people of each kind that the form offers. */
type CrewRoom = Readonly<Record<CrewRole, { count?: number }>>;

/** A bus that has left meanwhile keeps what it left with. */
async function change(form: Form<TripValues>, trip: TripRecord, values: TripValues, room: CrewRoom): Promise<Outcome> {
  const changed = new Set(form.changed);
  const { seen } = form;
  /** Whom a colleague has given the trip, where there is no room for everybody. */
  const crowding = (role: CrewRole) => (now: TripValues) => {
    const most = Math.max(room[role].count ?? 1, values[role].length);
    return crewBeside(role, values, seen, now).length > most ? now[role].map(({ name }) => name).join(', ') : '';
  };
  const { isSeen, tell } = besideColleagues(form, values, {
    description: ({ description }) => description,
    template: ({ template }) => template?.name ?? '',
    vehicle: ({ vehicle }) => vehicle?.license ?? '',
    note: ({ note }) => note,
    drivers: crowding('drivers'),
    assistants: crowding('assistants'),
  });
  const isOpen = (now: TripRecord) => !isFixed(now) || !bound.some((name) => changed.has(name));
  const valuesNow = (now: TripRecord) => valuesOf(now, fleetNow());
  const outcome = await writeTrip(trip, (now) => editedFields(values, changed, now, fleetNow(), seen), {
    isStillDue: (now) => isOpen(now) && isSeen(valuesNow(now)),
    tellOutdated: (now) => (isOpen(now) ? tell(valuesNow(now)) : tellState(now)),
  });
  return outcomeOf(outcome);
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
export const saveTrip = (
  form: Form<TripValues>,
  trip: TripRecord,
  room: CrewRoom,
  departures: () => readonly TripRecord[],
) =>
  form.save(async (values) => {
    const now = tripNow(trip);
    if (values.time === now.time) return change(form, trip, values, room);
    if (isTaken(now, values.time, departures())) return 'refused';
    if (!(await confirmIfPast({ date: now.date, time: values.time }))) return 'refused';
    const { isSeen, tell } = besideColleagues(form, values, { time: ({ time }) => time });
    const outcome = await moveTrip(trip, values.time, values.isVehicleOrTeamInfo, {
      isStillDue: (found) => isSeen(valuesOf(found, fleetNow())),
      tellOutdated: (found) => tell(valuesOf(found, fleetNow())),
    });
    return outcomeOf(outcome);
  });

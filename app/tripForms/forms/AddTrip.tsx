/*
 * Runs the form for a departure that does not exist yet; the opener supplies the look, the first
 * values and the place. On saving, the place and the entered time are joined into the identity of
 * the trip, a time in the past is confirmed, and only then is the trip written. `TripForm` draws
 * the rows and calls `save`.
 */
import type { ReactNode } from 'react';
import { addTrip } from '@/data/trips';
import type { TripIdentity } from '@/domain/trips';
import { assignmentLists, type CrewLimits } from '@/trip/assign';
import { useForm } from '@/ui/form';
import type { ScreenProps } from '@/ui/screen';
import { addedFields } from './bodies';
import { optionsFor, outcomeOf } from './fleet';
import type { FormLook } from './looks';
import { confirmIfPast } from './past';
import { TripForm } from './TripForm';
import type { TripValues } from './values';

interface AddTripProps extends Pick<ScreenProps, 'navigation'> {
  look: FormLook;
  limits: CrewLimits;
  open: () => TripValues;
  /** On which route and day the trip is added. */
  placeOf: (values: TripValues) => Omit<TripIdentity, 'time'>;
  heading?: ReactNode;
}

/**
 * An empty assignment, because `assignmentLists` expects the present one and a new trip has none.
 */
const nothing = { template: undefined, vehicle: undefined, drivers: [], assistants: [] };

/** Nobody who may add a trip needs a right for each thing that it is given. */
function listsFor(limits: CrewLimits) {
  const { template, vehicle, drivers, assistants } = assignmentLists(nothing, limits);
  // Spread last in each list, so that it replaces the `needs` that the list came with.
  const forAll = { needs: undefined };
  return {
    template: { ...template, ...forAll },
    vehicle: { ...vehicle, ...forAll },
    drivers: { ...drivers, ...forAll },
    assistants: { ...assistants, ...forAll },
  };
}

/** Adds an extra departure. */
export function AddTrip({ look, limits, open, placeOf, heading, navigation }: AddTripProps) {
  const form = useForm(() => optionsFor(open(), look));
  const save = () =>
    form.save(async (values) => {
      // The place is worked out from the values being saved and not when the form opens, as the
      // route and day may be fields of the form.
      const added = { ...placeOf(values), time: values.time };
      // Declining ends the save before anything is written.
      if (!(await confirmIfPast(added))) return 'refused';
      return outcomeOf(await addTrip(added, addedFields(values, look.rows.includes('description'))));
    });
  return (
    <TripForm
      form={form}
      look={look}
      heading={heading}
      save={save}
      navigation={navigation}
      lists={listsFor(limits)}
      saved="toast_enhance"
    />
  );
}

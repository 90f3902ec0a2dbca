/*
 * Keeps a form for an existing trip in step with the newest record of it. The form starts from
 * `tripNow(asked)`; a reaction then passes each later record to `followTrip`, and the observer
 * redraws the heading and lists. Saving goes through `saveTrip`, which decides between a change
 * and a move.
 */
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, type ReactNode } from 'react';
import { tripNow } from '@/data/trips';
import type { TripRecord } from '@/domain/records';
import { assignmentLists, type CrewLimits } from '@/trip/assign';
import { useForm } from '@/ui/form';
import type { ScreenProps } from '@/ui/screen';
import { followTrip, saveTrip } from './edit';
import { fleetNow, optionsFor } from './fleet';
import { moveRows, type FormLook } from './looks';
import { TripForm } from './TripForm';
import { valuesOf } from './values';

interface EditTripProps extends Pick<ScreenProps, 'navigation'> {
  look: FormLook;
  param: CrewLimits & { fields?: readonly string[] };
  /** The trip that the form was opened for. */
  asked: TripRecord;
  /** What leaves on its day, as far as the opener shows it. */
  departures: () => readonly TripRecord[];
  heading?: (trip: TripRecord) => ReactNode;
}

/** Changes a trip, or moves it to another time. */
export const EditTrip = observer(function EditTrip({ param, asked, departures, heading, ...rest }: EditTripProps) {
  // A non-empty `fields` swaps the rows of the look for `moveRows`; a missing or empty one leaves
  // them.
  const isMove = (param.fields ?? []).length > 0;
  const look = isMove ? { ...rest.look, rows: moveRows } : rest.look;
  const form = useForm(() => optionsFor(valuesOf(tripNow(asked), fleetNow()), look));
  // `reaction` skips the first value, with which the form was already filled. It returns its
  // disposer, which the effect hands back, so watching ends with the screen.
  useEffect(
    () =>
      reaction(
        () => tripNow(asked),
        (now) => followTrip(form, now),
      ),
    [asked, form],
  );
  const trip = tripNow(asked);
  // Built from the trip as it is now and not from the form; `saveTrip` reads from them how many
  // people fit.
  const lists = assignmentLists(valuesOf(trip, fleetNow()), param);
  return (
    <TripForm
      form={form}
      look={look}
      trip={trip}
      lists={lists}
      heading={heading?.(trip)}
      save={() => saveTrip(form, asked, lists, departures)}
      saved="toast_detail"
      navigation={rest.navigation}
    />
  );
});

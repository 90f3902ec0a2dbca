import type { TripRecord } from '@/domain/records';
import type { assignmentLists } from '@/trip/assign';
import type { Form } from '@/ui/form';
import type { FormLook } from './looks';
import type { TripValues } from './values';

/** What every row of the trip forms is given. */
export interface RowProps {
  form: Form<TripValues>;
  look: FormLook;
  lists: ReturnType<typeof assignmentLists>;
  /** The trip that is changed, as it is now; none while one is added. */
  trip?: TripRecord;
}

import type { ParamOf } from '@/core/navigation';

/** What the trip unit hands to the content of a tab. The trip itself is the target of `TripStore`. */
export interface TripTabProps {
  /** What the unit was opened with last. */
  getDefaultParam: () => ParamOf<'TripUnit'>;
}

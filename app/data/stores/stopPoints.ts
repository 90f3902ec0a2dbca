export interface StopPoint extends Record<string, unknown> {
  id: string | number;
  code?: string | number | null;
  name?: string | null;
  /** The province that it lies in. */
  stateId: string | number;
}

interface State {
  id: string | number;
  districts?: ({ stop_points?: Omit<StopPoint, 'stateId'>[] | null } | null)[] | null;
}

/** Every stop of the company, out of the provinces and districts that the service sorts them by. */
export const stopPointsIn = (states: unknown): StopPoint[] =>
  (Array.isArray(states) ? (states as (State | null)[]) : []).flatMap((state) =>
    (state?.districts ?? []).flatMap((district) =>
      (district?.stop_points ?? []).map((point) => ({ ...point, stateId: state?.id ?? '' }) as StopPoint),
    ),
  );

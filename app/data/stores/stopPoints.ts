import { JsonUtil } from '@/core/json';

export interface StopPoint extends Record<string, unknown> {
  id: string | number;
  code?: string | number | null;
  name?: string | null;
  /** The province that it lies in. */
  stateId: string | number;
}

/** Every stop of the company, out of the provinces and districts that the service sorts them by. */
export const stopPointsIn = (states: unknown): StopPoint[] =>
  JsonUtil.recordsIn(states).flatMap(({ id, districts }) =>
    JsonUtil.recordsIn(districts).flatMap(({ stop_points }) =>
      JsonUtil.recordsIn<StopPoint>(stop_points).map((point) => ({ ...point, stateId: (id ?? '') as string | number })),
    ),
  );

import type { CompanyInfo, TripRecord } from '@/domain/records';
import { minutesSinceDeparture } from '@/domain/trips';

type HidingRule = Partial<Pick<CompanyInfo, 'isHiddenCustomerInfo' | 'timeTypeHiddenInfo' | 'timeHiddenInfo'>>;

const minutesIn: ReadonlyMap<string | undefined, number> = new Map([
  ['D', 1440],
  ['H', 60],
  ['M', 1],
]);

/** Whether a company hides the customers of a trip by now, some time after departure; at the limit they still show. */
export function areCustomersHidden(
  trip: Pick<TripRecord, 'date' | 'time'> | null | undefined,
  { isHiddenCustomerInfo, timeTypeHiddenInfo, timeHiddenInfo }: HidingRule,
  now: number,
): boolean {
  if (!trip || isHiddenCustomerInfo !== '1' || !timeHiddenInfo) return false;
  const limit = Number(timeHiddenInfo) * (minutesIn.get(timeTypeHiddenInfo) ?? NaN);
  return minutesSinceDeparture(trip, now) > limit;
}

import { AppSession } from '@/core/session';
import { Clock } from '@/data/stores';
import { areCustomersHidden } from '@/domain/customers';
import type { TripRecord } from '@/domain/records';
import { minutesSinceDeparture } from '@/domain/trips';

/**
 * Whether the company hides the customers of a trip by now. What is drawn from it follows the clock. A new device does
 * not know yet after which time they are hidden: until then those of every departed trip are.
 */
export function hidesCustomers(trip: Pick<TripRecord, 'date' | 'time'> | undefined): boolean {
  const { companyInfo, appInitialize, appComplete } = AppSession;
  const isUnknown = appInitialize && !appComplete && companyInfo.id === undefined;
  if (trip && isUnknown) return minutesSinceDeparture(trip, Clock.now) > 0;
  return areCustomersHidden(trip, companyInfo, Clock.now);
}

import { AppSession } from '@/core/session';
import { Clock } from '@/data/stores';
import { areCustomersHidden } from '@/domain/customers';
import type { TripRecord } from '@/domain/records';

/** Whether the company hides the customers of a trip by now. What is drawn from it follows the clock. */
export const hidesCustomers = (trip: Pick<TripRecord, 'date' | 'time'> | undefined) =>
  areCustomersHidden(trip, AppSession.companyInfo, Clock.now);

import type { TripTabProps } from '@/trip/tab';
import { later } from '@/ui/screen';

/** Everybody on the trip, as a tab of its workspace. */
export const TripCustomer = later<TripTabProps>(() => import('./TripCustomer'));

import type { TripTabProps } from '@/trip/tab';
import { later } from '@/ui/screen';

/** The tabs of the trip unit that this area fills. */
export const TripPart = later<TripTabProps>(() => import('./part/TripPart'));
export const TripMeasure = later<TripTabProps>(() => import('./measure/TripMeasure'));
export const TripHistory = later<TripTabProps>(() => import('./history/TripHistory'));
export const TripPromotion = later<TripTabProps>(() => import('./promotion/TripPromotion'));

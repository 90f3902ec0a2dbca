import type { ComponentType } from 'react';
import type { TripUnitTab } from '@/data/trips';
import { TripCustomer } from '@/passengers';
import type { TripTabProps } from '@/trip/tab';
import { TripHistory, TripMeasure, TripPart, TripPromotion } from '@/tripForms';
import { TripManage } from './manage/TripManage';

/**
 * What each tab of the trip unit shows. An area exports its tab through its index, and `later` of `ui/screen` loads it
 * when it is first shown.
 */
export const contents: Readonly<Record<TripUnitTab, ComponentType<TripTabProps>>> = {
  manage: TripManage,
  part: TripPart,
  customer: TripCustomer,
  measure: TripMeasure,
  promotion: TripPromotion,
  history: TripHistory,
};

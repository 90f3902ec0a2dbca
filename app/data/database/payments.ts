/*
 * Picks the payment methods on offer for a departure. Active methods come from the local table;
 * each must then pass three limits: its period, its weekdays, and its routes and times. The last
 * two are JSON texts in the record, and a text that sets no readable limit lets the method
 * through.
 */
import { DateUtil } from '@/core/dates';
import { JsonUtil } from '@/core/json';
import { InfoStatus, type PaymentRecord, type TripRecord } from '@/domain/records';
import { KWBDatabase } from './database';
import { equals } from './filter';

interface TripEntry {
  trip_id?: string | number;
  times?: unknown;
}

const EVERY = '0';
const EXTRA_TRIPS = '1';

/** Bit 0 of the value stands for Sunday. */
function isOnWeekday({ extras }: PaymentRecord, date: string): boolean {
  const days = JsonUtil.parseJsonString(extras) as { isDateOfWeek?: unknown; dateOfWeekValue?: unknown } | null;
  // The shift turns NaN into 0, so a missing value means no limit. With 62, binary 0111110, bits 1
  // to 5 admit Monday to Friday, and bit 6 refuses Saturday.
  const value = Number(days?.dateOfWeekValue) >>> 0;
  if (!days?.isDateOfWeek || value === 0) return true;
  return ((value >>> DateUtil.day(date)) & 1) === 1;
}

function isForTrip({ trips }: PaymentRecord, route: TripRecord, trip: TripRecord): boolean {
  // Text that is no list limits nothing, whereas an empty list names no route and so refuses every
  // trip.
  if (!Array.isArray(JsonUtil.parseJsonString(trips))) return true;
  const entries = JsonUtil.recordsIn<TripEntry>(trips);
  // Ids may arrive as numbers, but are compared as text.
  const ids = entries.map(({ trip_id }) => String(trip_id));
  const times = entries.flatMap((entry) => JsonUtil.recordsIn<{ time: string }>(entry.times).map(({ time }) => time));
  const isExtra = trip.infoStatus === InfoStatus.ENHANCED || trip.isEnhanced;
  return (
    (ids.includes(EVERY) || ids.includes(route.id) || ids.includes(trip.baseId)) &&
    (times.includes(EVERY) || times.includes(trip.time) || (isExtra && times.includes(EXTRA_TRIPS)))
  );
}

const active = () => KWBDatabase.read('PaymentSchema', equals('status', 1));

export const PaymentHandler = {
  getPayment: active,
  /** The methods that are valid for a departure. */
  getPaymentByRouteOrTrip(route: TripRecord, trip: TripRecord): PaymentRecord[] {
    const date = route.date || trip.date;
    const day = DateUtil.unix(date);
    return active().filter(
      (method) =>
        method.begin <= day && day <= method.end && isOnWeekday(method, date) && isForTrip(method, route, trip),
    );
  },
};

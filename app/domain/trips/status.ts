import { TimeUtil } from '@/core/dates';
import { CloseStatus, InfoStatus, type TripRecord } from '@/domain/records';

/** A trip of the app, or as the server's histories keep it. */
type TripState = Partial<Pick<TripRecord, 'infoStatus' | 'closeStatus'>> & {
  StatusInfo?: number;
  ClosedStatus?: number;
};

const closeStatuses = ['text_trip_close_status_0', 'text_trip_close_status_1', 'text_trip_close_status_2'] as const;

/** The key of a trip's state; empty for a state that has no text. */
export function parseStatus(trip: TripState) {
  if ((trip.infoStatus ?? trip.StatusInfo) === InfoStatus.CANCELLED) return 'text_trip_info_status_3';
  return closeStatuses[trip.closeStatus ?? trip.ClosedStatus ?? -1] ?? '';
}

/** A trip that has left keeps its kind, its bus and its crew. A cancelled one never left. */
export const isFixed = ({ closeStatus, infoStatus }: Pick<TripRecord, 'closeStatus' | 'infoStatus'>) =>
  closeStatus !== CloseStatus.NOT_DEPARTED && infoStatus !== InfoStatus.CANCELLED;

/** Whether a trip leaves within "06:00|11:30", both ends included. */
export function isBetween(trip?: Pick<TripRecord, 'time'> | null, range?: string): boolean {
  if (!trip || !range) return false;
  const [from = '', to = ''] = range.split('|');
  return TimeUtil.isBetweenInclusive(trip.time, from, to);
}

/** Tells of any trip whether it is in a state such as "closeStatus|0". A cancelled trip has not departed, nor will it. */
export function statusRule(key: string) {
  const [field = '', wanted] = key.split('|');
  if (field in Object.prototype) return () => false;
  const isOfDeparture = field === 'closeStatus';
  return (trip: Partial<TripRecord>) => {
    const value = trip[field as keyof TripRecord];
    return value !== undefined && `${value}` === wanted && !(isOfDeparture && trip.infoStatus === InfoStatus.CANCELLED);
  };
}

export const isStatus = (trip?: Partial<TripRecord> | null, key?: string) =>
  Boolean(trip && key) && statusRule(key ?? '')(trip ?? {});

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** Minutes of a day as "HH:mm"; 1440 is 24:00. */
export const toTime = (minutes: number) => `${twoDigits(Math.floor(minutes / 60))}:${twoDigits(minutes % 60)}`;

/** "1:05 PM" is 13:05, "12:15 AM" is 00:15. */
export function convertTime(text: string): string {
  if (!text) return '';
  const [time = '', mark] = text.split(' ');
  const [given, minutes = ''] = time.split(':');
  const hour = given === '12' ? '00' : given;
  return `${mark === 'PM' ? Number(hour) + 12 : hour}:${minutes}`;
}

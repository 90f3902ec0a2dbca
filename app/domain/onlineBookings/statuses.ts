import { DateUtil } from '@/core/dates';
import { clipRange, type DateRange, type DateWindow } from '@/domain/dates';

/** The date that a range is about; the bookings are sorted by it, too. */
export type DateField = 'created_date' | 'trip_date' | 'canceled_date';

export type Counter = 'WAIT_TO_CONFIRM' | 'CHANGE_INFORMATION' | 'CONFIRMED' | 'CANCELED';

interface Status {
  counter: Counter;
  condition: DateField;
  /** The days from today on that are shown first. */
  days: readonly [from: number, to: number];
  filter: Readonly<Record<string, number>>;
}

const CANCELLED = 3;
const NOT_CANCELLED = -3;

/** How the office sees its online bookings, in the order of the tabs. */
export const receiptStatuses: readonly Status[] = [
  {
    counter: 'WAIT_TO_CONFIRM',
    condition: 'created_date',
    days: [-7, 0],
    filter: { status: NOT_CANCELLED, is_opx_confirmed: 0, has_sold_date: 0 },
  },
  {
    counter: 'CHANGE_INFORMATION',
    condition: 'trip_date',
    days: [0, 30],
    filter: { is_opx_confirmed: 0, has_sold_date: 1 },
  },
  {
    counter: 'CONFIRMED',
    condition: 'trip_date',
    days: [0, 7],
    filter: { status: NOT_CANCELLED, is_opx_confirmed: 1 },
  },
  {
    counter: 'CANCELED',
    condition: 'canceled_date',
    days: [-7, 0],
    filter: { status: CANCELLED, has_cancel_confirmed: 1 },
  },
];

/** Only these two wait for the office: what it has confirmed leaves them. */
export const isToConfirm = (index: number) => index < 2;
export const isCancelledTab = (index: number) => receiptStatuses[index]?.filter.status === CANCELLED;

/** The tab that a number or text names; an empty text would read as the first one. */
export function statusIndex(payload: unknown): number | undefined {
  const index = payload === '' ? -1 : Number(payload);
  return receiptStatuses[index] && index;
}

export function defaultRange(index: number, today: string, window?: DateWindow): DateRange {
  const [from, to] = receiptStatuses[index]?.days ?? [0, 0];
  const range = { fromDate: DateUtil.add(today, from, 'days'), toDate: DateUtil.add(today, to, 'days') };
  return clipRange(range, today, window);
}

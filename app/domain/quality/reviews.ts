import { DateUtil } from '@/core/dates';
import { clipRange, type DateRange, type DateWindow } from '@/domain/dates';
import type { TripClassifier } from '@/domain/trips';
import { ALL, isChosen } from './choice';

/** What passengers give points for, in the order in which it is shown. */
export const criteria = [
  'safety',
  'service_quality',
  'staff',
  'information',
  'amenity',
  'information_missing',
] as const;

export type Criterion = (typeof criteria)[number];

/** What the company answered. */
export interface ReviewReply {
  id: string;
  author: string;
  date: string;
  time: string;
  content: string;
}

/** What a passenger wrote about a trip. */
export interface Review {
  id: string;
  /** The address of the passenger's picture */
  avatar: string;
  name: string;
  bookingCode: string;
  tripName: string;
  tripDate: string;
  tripTime: string;
  driverIds: readonly string[];
  vehicleId: string;
  /** Out of 5 */
  stars: number;
  scores: Readonly<Record<Criterion, number>>;
  date: string;
  comment: string;
  /** The addresses of the passenger's photos */
  images: readonly string[];
  replies: readonly ReviewReply[];
}

/** To which reviews the list is narrowed. An empty list narrows nothing, nor does a range without both its days. */
export interface ReviewFilter extends Required<Pick<TripClassifier, 'routes' | 'vehicles' | 'drivers'>> {
  createdAt: DateRange;
  /** Times of departure */
  trips: readonly { id: string; name: string }[];
  bookingCode: string;
  tripDate: DateRange;
  /** Some of `ReplyState` */
  statuses: readonly number[];
  /** 0 for all */
  stars: readonly number[];
}

export const ReplyState = { ALL, OPEN: 1, REPLIED: 3 } as const;

const stateOf = ({ replies }: Pick<Review, 'replies'>) => (replies.length > 0 ? ReplyState.REPLIED : ReplyState.OPEN);

const nothing: DateRange = { fromDate: '', toDate: '' };
const isSet = ({ fromDate, toDate }: Partial<DateRange>) => Boolean(fromDate && toDate);

/** A day alone is a range that ends on it. */
export const wholeRange = ({ fromDate, toDate }: DateRange): DateRange => ({ fromDate, toDate: toDate || fromDate });

/** The last six months, as far as the user may look at them. */
export const firstReviewFilter = (today: string, window?: DateWindow): ReviewFilter => ({
  createdAt: wholeRange(clipRange({ fromDate: DateUtil.subtract(today, 6, 'months'), toDate: today }, today, window)),
  routes: [],
  trips: [],
  bookingCode: '',
  vehicles: [],
  drivers: [],
  tripDate: nothing,
  statuses: [ALL],
  stars: [ALL],
});

/** How many kinds of filters are set. What is chosen among the reviews at hand does not count. */
export const countFilters = (filter: ReviewFilter) =>
  [
    isSet(filter.createdAt),
    filter.routes.length > 0,
    filter.trips.length > 0,
    filter.bookingCode !== '',
    filter.vehicles.length > 0,
    filter.drivers.length > 0,
    isSet(filter.tripDate),
  ].filter(Boolean).length;

/** Shorter ones are no booking codes. */
const SHORTEST_CODE = 6;

/** The code by which the service finds a booking's reviews; nothing for one that it cannot find. */
export function askedCode(typed: string): string | undefined {
  // A code that was pasted often comes with a blank.
  const code = typed.trim();
  return code.length >= SHORTEST_CODE ? code.toUpperCase() : undefined;
}

const idsOf = (records: readonly { id: string | number }[]) => records.map(({ id }) => id);
const listed = (name: string, values: readonly unknown[]) => (values.length > 0 ? { [name]: values } : {});
const between = (name: string, range: DateRange) =>
  isSet(range) ? { [name]: { from: `${range.fromDate} 00:00:00`, to: `${range.toDate} 23:59:59` } } : {};

/** A filter as the service takes it. A booking code stands alone, and reply states are looked for on the device. */
export function reviewParameters(filter: ReviewFilter): Record<string, unknown> {
  const code = askedCode(filter.bookingCode);
  if (code) return { booking_code: code };
  return {
    ...between('created_at', filter.createdAt),
    ...listed('trip_id', idsOf(filter.routes)),
    ...listed(
      'trip_time',
      filter.trips.map(({ name }) => name),
    ),
    ...listed('vehicle_id', idsOf(filter.vehicles)),
    ...listed('driver_id', idsOf(filter.drivers)),
    ...between('trip_date', filter.tripDate),
    ...(filter.stars.includes(ALL) ? {} : listed('rating', filter.stars)),
  };
}

const states = [
  { status: ReplyState.ALL, name: 'Tất cả' },
  { status: ReplyState.OPEN, name: 'Chưa phản hồi' },
  { status: ReplyState.REPLIED, name: 'Đã phản hồi' },
];

/** The reviews of the chosen reply states. */
export const reviewsIn = (reviews: readonly Review[], statuses: readonly number[]) =>
  statuses.length === 0 ? reviews : reviews.filter((review) => isChosen(statuses, stateOf(review)));

/** What could not be read has no number. */
const countIn = (reviews?: readonly Review[]) => reviews?.length ?? '–';

/** The reply states to choose from, each with its number of reviews. */
export const replyChips = (reviews?: readonly Review[]) =>
  states.map(({ status, name }) => ({
    status,
    title: `${name} (${countIn(reviews && reviewsIn(reviews, [status]))})`,
  }));

/** The stars to choose from, each with its number of reviews. */
export const starChips = (reviews?: readonly Review[]) => [
  { star: ALL, title: 'Tất cả' },
  ...[5, 4, 3, 2, 1].map((star) => ({
    star,
    title: `${star} (${countIn(reviews?.filter((review) => review.stars === star))})`,
  })),
];

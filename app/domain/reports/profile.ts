import { JsonUtil } from '@/core/json';
/** The stars that a customer may give, the best first. */
export const stars = [5, 4, 3, 2, 1] as const;

export interface Category {
  title: string;
  /** Out of 5 */
  rating: number;
}

/** What passengers think of a company. */
export interface Profile {
  /** Out of 5, as the service says it */
  rating: number;
  /** How many reviews gave so many stars, the best first. */
  counts: readonly number[];
  categories: readonly Category[];
}

/** The profile as its service sends it: each part may be missing, or null. */
export interface ProfileReply {
  overall?: { rv_main_value?: unknown } | null;
  statisticsReview?: Readonly<Record<string, unknown>> | null;
  rating?: unknown;
}

interface ServerCategory {
  rv_main_name?: string;
  label?: string;
  rv_main_value?: unknown;
}

/** Others follow them as they came. */
const order = ['service_quality', 'safety', 'information_missing', 'information', 'staff', 'amenity'];
const placeOf = (name = '') => (order.indexOf(name) + order.length + 1) % (order.length + 1);

export const profileOf = ({ overall, statisticsReview, rating }: ProfileReply): Profile => ({
  rating: Number(overall?.rv_main_value) || 0,
  counts: stars.map((star) => Number(statisticsReview?.[star]) || 0),
  categories: [...JsonUtil.recordsIn<ServerCategory>(rating)]
    .sort((a, b) => placeOf(a.rv_main_name) - placeOf(b.rv_main_name))
    .map(({ label, rv_main_value }) => ({
      title: typeof label === 'string' ? label : '',
      rating: Number(rv_main_value) || 0,
    })),
});

export type Grade = 'excellent' | 'good' | 'fair' | 'average' | 'poor';

const grades: readonly (readonly [from: number, grade: Grade])[] = [
  [4.8, 'excellent'],
  [4.5, 'good'],
  [4, 'fair'],
  [3.5, 'average'],
];

export const gradeOf = (rating: number): Grade => grades.find(([from]) => rating >= from)?.[1] ?? 'poor';

/**
 * Whole percentages that add up to 100. What rounding down leaves over goes to the largest remainders, and among equal
 * ones to those that stand first.
 */
export function sharesOf(counts: readonly number[]): readonly number[] {
  const total = counts.reduce((sum, count) => sum + count, 0);
  if (total === 0) return counts.map(() => 0);
  const shares = counts.map((count) => Math.floor((count * 100) / total));
  const left = 100 - shares.reduce((sum, share) => sum + share, 0);
  const rounded = counts
    .map((count, index) => ({ index, remainder: (count * 100) % total }))
    .sort((a, b) => b.remainder - a.remainder)
    .slice(0, left);
  return shares.map((share, index) => share + (rounded.some((other) => other.index === index) ? 1 : 0));
}

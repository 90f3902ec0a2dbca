/** What passengers give points for, from 1 to 5. */
export const criteria = {
  safety: 'An toàn',
  service_quality: 'Chất lượng dịch vụ',
  staff: 'Thái độ nhân viên',
  information: 'Thông tin chính xác',
  amenity: 'Tiện nghi & thoải mái',
  information_missing: 'Thông tin đầy đủ',
} as const;

export type Criterion = keyof typeof criteria;

export interface Reply {
  id: number;
  author: string;
  /** Wall time. */
  at: string;
  content: string;
}

/** What a passenger wrote about a trip, and what the company answered. */
export interface Review {
  id: number;
  companyId: number;
  name: string;
  avatar: string;
  bookingCode: string;
  routeId: number;
  tripName: string;
  date: string;
  time: string;
  /** 0 where the trip had no bus. */
  vehicleId: number;
  driverIds: readonly number[];
  stars: number;
  scores: Partial<Record<Criterion, number>>;
  comment: string;
  images: readonly string[];
  /** Wall time. */
  at: string;
  replies: Reply[];
}

const mean = (values: readonly number[]) =>
  values.length === 0 ? 0 : Math.round((values.reduce((sum, value) => sum + value, 0) / values.length) * 100) / 100;

/** What the reviews of a company come to. */
export function ratingOf(reviews: readonly Review[]) {
  const stars = [5, 4, 3, 2, 1].map((count): [string, number] => [
    String(count),
    reviews.filter((review) => review.stars === count).length,
  ]);
  return {
    overall: mean(reviews.map((review) => review.stars)),
    stars: reviews.length === 0 ? {} : Object.fromEntries(stars),
    categories: (Object.keys(criteria) as Criterion[]).flatMap((name) => {
      const scores = reviews.flatMap((review) => review.scores[name] ?? []);
      return scores.length === 0 ? [] : [{ name, label: criteria[name], value: mean(scores) }];
    }),
  };
}

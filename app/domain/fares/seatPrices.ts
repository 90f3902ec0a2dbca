import type { Fare } from '@/domain/packed';
import type { SeatGroup } from './configs';

/** What a seat costs on a stretch; an amount that is not configured is missing. */
export interface SeatPrice {
  price?: number;
  discount?: number;
  meal?: number;
}

export interface DiscountedFare extends Omit<Fare, 'groups'> {
  original: number;
  /** `original` is there where the stretch has a promotion. */
  groups: { code: string; amount: number; original?: number }[];
}

export const stretch = (fromId: string, toId: string) => `${fromId}-${toId}`;

export const byStretch = <F extends { fromId: string; toId: string }>(fares: readonly F[]): ReadonlyMap<string, F> =>
  new Map(fares.map((fare) => [stretch(fare.fromId, fare.toId), fare]));

type Codes = readonly string[];

/**
 * The groups that a seat belongs to; the default ones serve only seats that no group lists.
 * Seats of the same groups share one list, by which their price is then found.
 */
function groupsBySeat(groups: readonly SeatGroup[]): (seatKey: string) => Codes {
  const bySeat = new Map<string, Codes>();
  for (const { code, seats } of groups) {
    for (const seat of seats ?? []) bySeat.set(seat, [...(bySeat.get(seat) ?? []), code]);
  }
  const shared = new Map([...bySeat.values()].map((codes) => [codes.join('|'), codes]));
  for (const [seat, codes] of bySeat) bySeat.set(seat, shared.get(codes.join('|')) ?? codes);
  const others = groups.filter((group) => group.default).map((group) => group.code);
  return (seatKey) => bySeat.get(seatKey) ?? others;
}

type Reduced = { amount: number; original?: number };
const before = ({ amount, original = amount }: Reduced) => original;
const off = (fare: Reduced) => before(fare) - fare.amount;

function priceIn(fare: DiscountedFare, meal: Fare | undefined, codes: Codes): SeatPrice {
  const groups = fare.groups.filter(({ code }) => codes.includes(code));
  const highest = Math.max(...groups.map(before));
  const dearest = groups.find((group) => before(group) === highest);
  const ownMeal = meal?.groups.find(({ code }) => code === dearest?.code);
  return {
    price: (dearest && before(dearest)) || fare.original,
    discount: (dearest && off(dearest)) || off(fare),
    meal: ownMeal?.amount || meal?.amount,
  };
}

/** Prices of single seats, each worked out when it is first asked for. */
export function seatPrices(fares: readonly DiscountedFare[], meals: readonly Fare[], groups: readonly SeatGroup[]) {
  const groupsOf = groupsBySeat(groups);
  const faresOf = byStretch(fares);
  const mealsOf = byStretch(meals);
  const known = new Map<string, Map<Codes, SeatPrice>>();

  return (fromId: string, toId: string, seatKey: string): SeatPrice => {
    const key = stretch(fromId, toId);
    const codes = groupsOf(seatKey);
    const prices = known.get(key) ?? new Map<Codes, SeatPrice>();
    const ready = prices.get(codes);
    if (ready) return ready;
    const fare = faresOf.get(key);
    const price = fare ? priceIn(fare, mealsOf.get(key), codes) : { meal: mealsOf.get(key)?.amount };
    known.set(key, prices.set(codes, price));
    return price;
  };
}

import { getFares, SeatTemplateInfoUtil, type Fare } from '@/domain/packed';
import type { TripRecord } from '@/domain/records';
import type { FareConfig, SeatGroup } from './configs';
import { discounted } from './discounts';
import { filterFareConfigs } from './filter';
import { byStretch, seatPrices, stretch, type DiscountedFare, type SeatPrice } from './seatPrices';

type PricedTrip = Pick<TripRecord, 'date' | 'time' | 'isEnhanced' | 'templateInfo' | 'fareInfo' | 'mealInfo'>;

export interface FareTableOptions {
  /** Unix milliseconds: some promotions depend on the time before departure. */
  now: number;
  /** The `apply_for` of the promotions that count; all of them when left out. */
  promotionsFor?: readonly number[];
  /** Price by the trip's own fare texts where no configuration applies. */
  ownFares?: boolean;
}

export interface FareTable {
  /** The price list in force. */
  base?: FareConfig;
  /** The promotions that apply; the first one is in force. */
  promotions: readonly FareConfig[];
  /** By stretch, before the promotion and after it. */
  fares: readonly Fare[];
  discountedFares: readonly DiscountedFare[];
  groups: readonly SeatGroup[];
  priceOf: (fromId: string, toId: string, seatKey: string) => SeatPrice;
}

/** The configurations that a trip may be sold by, the one in force first. */
export const applicableFares = (configs: unknown, trip: PricedTrip, now: number): FareConfig[] =>
  filterFareConfigs(
    configs,
    {
      TripDate: trip.date,
      AppliedDate: trip.date,
      TripTime: trip.time,
      EnhanceTrip: trip.isEnhanced ? 1 : 0,
      SeatTemplate: SeatTemplateInfoUtil.getId(trip.templateInfo),
      Status: 1,
    },
    now,
  );

/** A fare that closes without groups reads as one nameless group: it costs what the stretch costs. */
const listedFares = (packed: string): Fare[] =>
  getFares(packed).map((fare) => ({
    ...fare,
    groups: fare.groups.map(({ code, amount }) => ({ code, amount: code ? amount : fare.amount })),
  }));

/** A price list without seat groups takes those of the promotion, each at the price of the stretch. */
const grouped = (fares: readonly Fare[], groups: readonly SeatGroup[]): Fare[] =>
  fares.map((fare) => ({ ...fare, groups: groups.map(({ code }) => ({ code, amount: fare.amount })) }));

function discountFares(fares: readonly Fare[], promotion?: FareConfig): DiscountedFare[] {
  const discounts = byStretch(getFares(promotion?.fare_info ?? ''));
  /** A promotion never raises a price, and never makes it free. */
  const reduced = (amount: number, value: number) => {
    const result = discounted(promotion?.discount_type, amount, value);
    return result > 0 && result < amount ? result : amount;
  };
  return fares.map((fare) => {
    const discount = discounts.get(stretch(fare.fromId, fare.toId));
    if (!discount) return { ...fare, original: fare.amount };
    const valueOf = (code: string) =>
      discount.groups.find((group) => group.code && group.code === code)?.amount ?? discount.amount;
    return {
      ...fare,
      original: fare.amount,
      amount: reduced(fare.amount, discount.amount),
      groups: fare.groups.map(({ code, amount }) => ({
        code,
        original: amount,
        amount: reduced(amount, valueOf(code)),
      })),
    };
  });
}

/** Fares, discounts and meals of a trip, prepared once for each answer of the service. */
export function fareTable(configs: unknown, trip: PricedTrip, options: FareTableOptions): FareTable {
  const { now, promotionsFor, ownFares } = options;
  const applicable = applicableFares(configs, trip, now);
  const base = applicable.find((config) => config.type === 1);
  const promotions = applicable.filter(
    ({ type, apply_for }) => type === 2 && (!promotionsFor || promotionsFor.includes(Number(apply_for) || 0)),
  );
  const [promotion] = promotions;
  const own = ownFares && !base ? trip : undefined;
  const listed = listedFares(base?.fare_info ?? own?.fareInfo ?? '');
  const meals = getFares(base?.meal_info ?? own?.mealInfo ?? '');

  const borrowed = base?.groups?.length ? [] : (promotion?.groups ?? []);
  const groups = borrowed.length > 0 ? borrowed : (base?.groups ?? []);
  const fares = borrowed.length > 0 ? grouped(listed, borrowed) : listed;
  const discountedFares = discountFares(fares, promotion);
  return { base, promotions, fares, discountedFares, groups, priceOf: seatPrices(discountedFares, meals, groups) };
}

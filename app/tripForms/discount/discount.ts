/*
 * Turns the fares of a trip into the values of a promotion form, those values into the campaign
 * that is sent, and a campaign back into the form. `stretchesOf` gives each price a field name
 * made from its position, and the flat `Discount` record holds one number under each such name,
 * beside the shared scope, channel and kind. Rules, new prices and campaigns look their amounts up
 * by that name, so a discount belongs to the stretches it was built from, in the same order.
 * Nothing is stored here between calls.
 */
import { DateUtil } from '@/core/dates';
import { FormatUtil } from '@/core/numbers';
import { strings } from '@/core/texts';
import { discounted, type FareConfig, type SeatFare } from '@/domain/fares';
import { getFares } from '@/domain/packed';
import { typedAmount } from '@/domain/payments';
import type { TripRecord } from '@/domain/records';
import { buildFareInfo } from '@/domain/trips';
import type { FormOptions } from '@/ui/form';
import {
  ALL_CHANNELS,
  BY_STRETCH,
  channels,
  EVERYWHERE,
  kinds,
  PERCENT,
  type Channel,
  type Kind,
  type Scope,
} from './choices';

/** The value of one price: its place in the fares of the trip. */
export type PriceField = `price ${number} ${number}`;
/**
 * The third price of the first stretch is `price 0 2`. Both numbers are array positions and not
 * ids, so reordering the fares would attach an entered amount to another price.
 */
export const priceField = (stretch: number, price: number): PriceField => `price ${stretch} ${price}`;

export type Discount = Record<PriceField, number> & {
  scope: Scope;
  channel: Channel | undefined;
  kind: Kind | undefined;
  /** For all stretches and groups alike. */
  value: number;
};

/** What a passenger pays between two stops, and what is taken off. */
export interface Price {
  field: PriceField;
  code: string;
  group: string;
  /** Before any promotion */
  original: number;
}

export interface Stretch extends Pick<SeatFare, 'from' | 'to' | 'unit'> {
  prices: readonly Price[];
}

/**
 * The default applies only where `original` is undefined. A fare cut from 250000 to 200000 yields
 * 250000, so a new discount is reckoned from the full price and not on top of the earlier cut; a
 * plain fare of 200000 yields itself.
 */
export const stretchesOf = (fares: readonly SeatFare[]): Stretch[] =>
  fares.map(({ from, to, unit, prices }, stretch) => ({
    from,
    to,
    unit,
    prices: prices.map(({ code, group, fare, original = fare }, price) => ({
      field: priceField(stretch, price),
      code,
      group,
      original,
    })),
  }));

const pricesIn = (stretches: readonly Stretch[]) => stretches.flatMap(({ prices }) => prices);

const eachPrice = (stretches: readonly Stretch[], valueOf: (price: Price, stretch: Stretch) => number) =>
  Object.fromEntries(
    stretches.flatMap((stretch) => stretch.prices.map((price) => [price.field, valueOf(price, stretch)])),
  ) as Record<PriceField, number>;

export const newDiscount = (stretches: readonly Stretch[]): Discount => ({
  ...eachPrice(stretches, () => 0),
  scope: EVERYWHERE,
  channel: ALL_CHANNELS,
  kind: PERCENT,
  value: 0,
});

/** What is wrong with the values as they are. */
function refusalOf(stretches: readonly Stretch[], discount: Discount): string | undefined {
  // With one value for everything the amounts per price are not looked at, so what is left in them
  // cannot satisfy the rule.
  if (discount.scope.id === EVERYWHERE.id) {
    return discount.value < 1 ? strings('error_empty_discount_value') : undefined;
  }
  // A single price with at least 1 is enough. The others may stay at 0, which keeps their price.
  const isGiven = pricesIn(stretches).some(({ field }) => (discount[field] ?? 0) >= 1);
  return isGiven ? undefined : strings('error_empty_discount_value_1');
}

export function discountForm(stretches: readonly Stretch[], values: Discount): FormOptions<Discount> {
  const rule = (discount: Discount) => refusalOf(stretches, discount);
  // Each price field gets the very rule that `value` has, because the answer depends on the scope
  // and on all amounts together, not on the field that is asked about.
  const fields = pricesIn(stretches).map(({ field }) => [field, rule]);
  return {
    values,
    // 150.000 đ is not 150.000 %.
    follow: ({ kind }) => (kind ? { ...eachPrice(stretches, () => 0), value: 0 } : {}),
    rules: { value: rule, ...(Object.fromEntries(fields) as Record<PriceField, typeof rule>) },
  };
}

/** Up to 99 %, or nine digits and their dots. */
export const lengthOf = (kind: Kind | undefined) => (kind?.id === PERCENT.id ? 2 : 10);

/**
 * A percentage is read from the text alone; any other kind, an undefined one included, also needs
 * the number that stood there before.
 */
export const typedValue = (text: string, before: number, kind: Kind | undefined) =>
  kind?.id === PERCENT.id ? FormatUtil.formatShortCurrencyToNumber(text) : typedAmount(text, before);

export const valueOf = (discount: Discount, { field }: Price) =>
  discount.scope.id === EVERYWHERE.id ? discount.value : (discount[field] ?? 0);

/** Nothing entered leaves the price as it is, as it does in the fares. */
export function newPrice(discount: Discount, price: Price): number {
  // A price of 200000 with a value of 0 comes back as 200000 without reaching `discounted`, so a
  // kind that is still undefined does no harm as long as nothing is entered.
  const value = valueOf(discount, price);
  return value > 0 ? discounted(discount.kind?.type, price.original, value) : price.original;
}

/**
 * In the scope for everything each price shares one value, so a stretch is lowered as soon as that
 * value is above 0 and it has a price at all.
 */
export const isLowered = (discount: Discount, { prices }: Stretch) =>
  prices.some((price) => valueOf(discount, price) > 0);

export const campaignName = ({ time, date }: Pick<TripRecord, 'time' | 'date'>) =>
  `Giảm giá chuyến ${time} ngày ${DateUtil.convertLocal(date)}`;

/** The campaign as fares know it: for one departure, on chosen channels. */
export function campaignBody(
  trip: Pick<TripRecord, 'baseId' | 'time' | 'date'>,
  stretches: readonly Stretch[],
  discount: Discount,
  seatTemplate: FareConfig['seat_template'],
) {
  const { scope, channel, kind, value } = discount;
  // The field names mean nothing outside the form, so each amount goes out under the code of its
  // group. These amounts are handed to `buildFareInfo` in either scope, together with `value`.
  const fares = stretches.map(({ prices, ...stretch }) => ({
    ...stretch,
    prices: prices.map(({ code, field }) => ({ code, discount: discount[field] ?? 0 })),
  }));
  // Two stretches with one price each send null as the template; if one of them has two prices,
  // the template goes along.
  const isByGroup = scope.id === BY_STRETCH.id && stretches.some(({ prices }) => prices.length !== 1);
  return {
    status: 1,
    type: 2,
    trip_id: trip.baseId,
    seat_template: isByGroup ? seatTemplate : null,
    apply_for: channel?.id,
    date_of_week: 0,
    discount_type: kind?.type,
    enhance_trip: 0,
    fare_info: buildFareInfo({ type: scope, config: { discount: value, fares } }),
    start_date: trip.date,
    end_date: trip.date,
    times: trip.time,
    name: campaignName(trip),
    is_priority: 1,
    operator_discount: 0,
  };
}

const OWN_CHANNEL_ALONE = 1;

/** A campaign in the form that made it, on the stretches that the trip has now. */
export function discountOf(config: FareConfig, stretches: readonly Stretch[]): Discount {
  const fares = getFares(config.fare_info ?? '');
  // Sets keep distinct amounts only, so a size of 1 means that all fares agree. Without fares the
  // size is 0, which leads to `BY_STRETCH` and a `value` of 0.
  const amounts = new Set(fares.map(({ amount }) => amount));
  const groupAmounts = new Set(fares.flatMap(({ groups }) => groups.map(({ amount }) => amount)));
  const fareOf = ({ from, to }: Stretch) => fares.find(({ fromId, toId }) => fromId === from.id && toId === to.id);
  // A stretch without a fare of its own in the campaign also rules out the common scope, since one
  // value for everything would lower that stretch, too.
  const isAlike = amounts.size === 1 && groupAmounts.size === 1 && stretches.every(fareOf);
  // Text that is no number gives NaN, which equals no id, hence the 0. If no channel carries the
  // number, the channel stays undefined.
  const sold = Number(config.apply_for) || 0;
  return {
    ...eachPrice(stretches, ({ code }, stretch) => {
      // The group's own amount wins, then that of the whole fare, then 0. If a fare has 10 and its
      // group A has 20, code A gets 20 and code B gets 10. Empty codes are never matched with each
      // other.
      const fare = fareOf(stretch);
      return fare?.groups.find((group) => group.code && group.code === code)?.amount ?? fare?.amount ?? 0;
    }),
    scope: isAlike ? EVERYWHERE : BY_STRETCH,
    channel: sold === OWN_CHANNEL_ALONE ? channels[0] : channels.find(({ id }) => id === sold),
    kind: kinds.find(({ type }) => type === Number(config.discount_type)),
    value: amounts.size === 1 ? (fares[0]?.amount ?? 0) : 0,
  };
}

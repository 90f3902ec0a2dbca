/*
 * Checks the discount logic on a small fare table: the prices of the preview, the body sent for a
 * campaign, the way back from a campaign to a discount, and the reset when the kind changes. The
 * cases share one table of two stretches with three prices, and each lays its changes over a fresh
 * discount.
 */
import type { FareConfig, SeatFare } from '@/domain/fares';
import { createForm } from '@/ui/form';
import { BY_STRETCH, channels, EVERYWHERE, FIXED_PRICE, kinds, PERCENT, type Kind } from './choices';
import {
  campaignBody,
  discountForm,
  discountOf,
  newDiscount,
  newPrice,
  priceField,
  stretchesOf,
  type Discount,
} from './discount';

const AMOUNT_OFF = kinds[2];
const stop = (id: string) => ({ id, name: `Bến ${id}` }) as SeatFare['from'];

/**
 * The tests work with the list of prices, so the totals of the fare itself stay 0.
 */
const fare = (to: string, prices: SeatFare['prices']): SeatFare => ({
  from: stop('1'),
  to: stop(to),
  unit: 'đ',
  prices,
  fare: 0,
  original: 0,
  campaigns: [],
});

/** The first seats of the long way have been lowered before. */
const stretches = stretchesOf([
  fare('3', [
    { code: 'VIP', group: 'Hàng đầu', fare: 300_000, original: 350_000 },
    { code: 'STD', group: 'Ghế thường', fare: 155_000 },
  ]),
  fare('2', [{ code: 'STD', group: 'Ghế thường', fare: 99_999 }]),
]);
/**
 * The order is that of the table: both prices of the long way, then the one of the short way. The
 * expected lists below follow it.
 */
const [vip, standard, short] = stretches.flatMap(({ prices }) => prices);
const fresh = newDiscount(stretches);

const trip = { baseId: '12', time: '07:00', date: '2026-03-10' };
/**
 * The first index is the stretch, the second the price within it: 20 for VIP and 10 for STD on the
 * long way, 0 on the short one.
 */
const perStretch = { scope: BY_STRETCH, [priceField(0, 0)]: 20, [priceField(0, 1)]: 10, [priceField(1, 0)]: 0 };

// The discount counts from the original price where there is one: 10 per cent off 350,000 gives
// 315,000, though the fare is 300,000 now. Without one it counts from the fare: 155,000 becomes
// 139,500. In the last case the general 50 is ignored, and the price with 0 stays at 99,999.
test.each<[string, Partial<Discount>, Kind, number[]]>([
  ['per cent', { value: 10 }, PERCENT, [315_000, 139_500, 89_999.1]],
  ['per cent, not rounded', { value: 7 }, PERCENT, [325_500, 144_150, 92_999.07]],
  ['a fixed price, for some the higher one', { value: 200_000 }, FIXED_PRICE, [200_000, 200_000, 200_000]],
  ['an amount off, even below nothing', { value: 100_000 }, AMOUNT_OFF, [250_000, 55_000, -1]],
  ['a fixed price that nobody has entered', { value: 0 }, FIXED_PRICE, [350_000, 155_000, 99_999]],
  ['each price its own', { ...perStretch, value: 50 }, PERCENT, [280_000, 139_500, 99_999]],
])('the preview shows %s', (_case, changes, kind, prices) => {
  const discount = { ...fresh, ...changes, kind };
  const shown = [vip, standard, short].map((price) => price && newPrice(discount, price));
  // Two decimals are compared, as percentages leave tiny remainders in floating-point numbers.
  expect(shown.map((price) => Number(price?.toFixed(2)))).toEqual(prices);
});

const oneEach = stretches.map((stretch) => ({ ...stretch, prices: stretch.prices.slice(0, 1) }));

// In fare_info "~" parts the stretches, each with its two stops, an amount and the unit. Amounts
// by seat group follow only when each price has its own. With 20 and 10 the stretch itself carries
// 10, with 20 alone it carries 20. The seat template is sent only in the case where a stretch has
// several prices of its own.
test.each<[string, Partial<Discount>, typeof stretches, object]>([
  [
    'the whole table',
    { value: 10 },
    stretches,
    { discount_type: 3, apply_for: 0, seat_template: null, fare_info: '1~1|3|10|đ||~1|2|10|đ||' },
  ],
  [
    'each price, on chosen channels',
    { ...perStretch, channel: channels[1] },
    stretches,
    { discount_type: 3, apply_for: 123, seat_template: '41', fare_info: '1~1|3|10|đ||VIP:20|STD:10~1|2|0|đ||STD:0' },
  ],
  [
    'each stretch, where all its seats cost the same',
    { ...perStretch, kind: FIXED_PRICE },
    oneEach,
    { discount_type: 1, seat_template: null, fare_info: '1~1|3|20|đ||VIP:20~1|2|0|đ||STD:0' },
  ],
])('a campaign for %s', (_case, changes, table, body) => {
  // Only the named keys are compared, so a case may leave out what it is not about, as the last
  // one does with apply_for.
  expect(campaignBody(trip, table, { ...fresh, ...changes } as Discount, '41')).toMatchObject({
    status: 1,
    type: 2,
    trip_id: '12',
    times: '07:00',
    start_date: '2026-03-10',
    end_date: '2026-03-10',
    name: 'Giảm giá chuyến 07:00 ngày 10/03/2026',
    ...body,
  });
});

// Equal amounts throughout are read as one for everything, even though the first text lists them
// by seat group. In the second, STD has no entry and takes the 10,000 of its stretch, while VIP
// has its own 20,000.
test.each<[string, Partial<FareConfig>, Partial<Discount>]>([
  [
    'one amount for all',
    { fare_info: '1~1|3|10|đ||VIP:10|STD:10~1|2|10|đ||STD:10', discount_type: 3, apply_for: 1 },
    { scope: EVERYWHERE, value: 10, kind: PERCENT, channel: channels[0] },
  ],
  [
    'the amount of its seat group, or that of the stretch',
    { fare_info: '1~1|3|10000|đ||VIP:20000~1|2|5000|đ||', discount_type: 2, apply_for: 187 },
    {
      scope: BY_STRETCH,
      kind: AMOUNT_OFF,
      channel: channels[2],
      ...{ [priceField(0, 0)]: 20_000, [priceField(0, 1)]: 10_000, [priceField(1, 0)]: 5000 },
    },
  ],
])('a campaign that is there shows %s', (_case, config, discount) => {
  expect(discountOf(config as FareConfig, stretches)).toMatchObject(discount);
});

test('another kind of discount begins with nothing, so that no amount becomes a percentage', () => {
  const form = createForm(discountForm(stretches, { ...fresh, kind: AMOUNT_OFF }));
  // Both the general amount and one of a single price are filled, since the change of kind below
  // has to clear the two sorts alike. Kept, 150,000 đ would turn into 150,000 per cent.
  form.change({ value: 150_000, [priceField(0, 1)]: 150_000 });
  form.change({ kind: PERCENT });
  expect([form.values.value, form.values[priceField(0, 1)]]).toEqual([0, 0]);
});

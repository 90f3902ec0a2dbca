/*
 * Pins the rules by which a company sees and decides on campaign deals: time left, wording of
 * discounts and conditions, summary figures, eligibility, the three lists and the state of a
 * joined deal. Small builders make approved deals, registrations and requests, and the cases
 * override just the fields they are about. Moments are passed in as Unix seconds, so no result
 * depends on the clock.
 */
import { DateUtil } from '@/core/dates';
import {
  amountOrShare,
  dayText,
  dealLists,
  decisionEnd,
  getSummary,
  getTitle,
  hoursLeft,
  judge,
  orderCondition,
  registrationState,
  requestsAbout,
  timeLeft,
  type DealRegistration,
  type DealTemplate,
  type RegistrationRequest,
  type TemplateInfo,
} from '.';

const HOUR = 3600;
/**
 * Reads the time through the same DateUtil.unix that bookingWindow uses, so both sides of a
 * comparison are parsed alike.
 */
const at = (time: string) => DateUtil.unix(`2026-03-10 ${time}`, 'YYYY-MM-DD HH:mm:ss');

/**
 * The half share paid by the company keeps a deal in the lists, which drop a share of 0. As `info`
 * is spread after it, a case can replace the share or even set it to undefined.
 */
const deal = (id: number, info: TemplateInfo = {}, rest: DealTemplate = {}): DealTemplate => ({
  id,
  campaign_deal_id: 901,
  status: 1,
  template_info: { sponsor_info: { bus_operator_ratio: 50 }, ...info },
  ...rest,
});
const mandatory = { seller_condition: { is_must_registration_all_deal: true } };

/**
 * The booking window sits on the deal as it was when joined. Without times it runs from 00:00:00
 * to 23:59:00 of that one day.
 */
const joined = (id: number, rest: DealRegistration = {}): DealRegistration => ({
  campaign_deal_id: 901,
  deal_template_id: id,
  status: 1,
  deal_template: deal(id, {}, { start_booking_date: '2026-03-10', end_booking_date: '2026-03-10' }),
  ...rest,
});

const request = (id: number, ...deals: number[]): RegistrationRequest => ({
  id,
  metadata: { temp_data: { items: deals.map((one) => ({ dealTemplate: { id: one } })) } },
});

describe('time left to decide', () => {
  const end = decisionEnd({
    metadata: { temp_data: { campaign: { endRegistrationDate: '2026-03-10 23:59:59' } } },
  });

  // Hours and days are rounded down: one second less than 48 hours is still one day. From 24 hours
  // on, days are named instead of hours, and a moment past the end stays at 0.
  test.each([
    ['a full hour counts whole', end - 23 * HOUR, 'Còn 23 giờ'],
    ['a day', end - 24 * HOUR, 'Còn 1 ngày'],
    ['almost two days', end - 48 * HOUR + 1, 'Còn 1 ngày'],
    ['two days', end - 48 * HOUR, 'Còn 2 ngày'],
    ['the last minutes', end - 59, 'Còn 0 giờ'],
    ['what is over does not grow again', end + 30 * HOUR, 'Còn 0 giờ'],
  ])('%s', (_title, now, expected) => expect(timeLeft(end, now)).toBe(expected));

  test('a request without an end has no hours left', () => expect(hoursLeft(decisionEnd({}), 0)).toBe(0));
});

// Type 2 lowers the price by the value and type 1 lowers it to the value. A maximum of 0 is no
// limit and goes unnamed, and deal type 2 adds the way back.
test.each<[string, TemplateInfo, number | undefined]>([
  ['Giảm 10%, tối đa 50K', { type: 2, unit: 2, coupon_value: 10, max_discount_value: 50_000 }, 4],
  ['Giảm còn 150K', { type: 1, unit: 1, coupon_value: 150_000, max_discount_value: 0 }, 1],
  ['Giảm 20K chiều về', { type: 2, unit: 1, coupon_value: 20_000 }, 2],
  ['Giảm 0K', {}, undefined],
])('title: %s', (title, info, deal_type) => expect(getTitle(deal(1, info, { deal_type }))).toBe(title));

// A minimum amount comes before any ticket count, so the first row leaves its 3 tickets out. A
// maximum of 0 tickets sets no limit.
test.each<[string, TemplateInfo]>([
  ['Đơn hàng giá trị tối thiểu 200000đ', { min_affect_value: 200_000, min_num_of_ticket: 3 }],
  ['Đơn hàng tối thiểu 3 vé', { min_num_of_ticket: 3, max_num_of_ticket: 5 }],
  ['Đơn hàng tối đa 5 vé', { min_num_of_ticket: 1, max_num_of_ticket: 5 }],
  ['Đơn hàng tối thiểu 1 vé', { min_num_of_ticket: 0, max_num_of_ticket: 5 }],
  ['Đơn hàng tối thiểu 1 vé', { min_num_of_ticket: 1, max_num_of_ticket: 0 }],
])('order: %s', (text, info) => expect(orderCondition(deal(1, info))).toBe(text));

// 1000 is the first value read as an amount; 999 is still a share.
test.each([
  [10_000, '10K'],
  [1000, '1K'],
  [999, '999%'],
  [undefined, '%'],
])('%s is an amount or a share by its size', (value, text) => expect(amountOrShare(value)).toBe(text));

// The pattern is tied to the beginning alone, so a time after the day is cut off, while a text
// without a leading day gives an empty result.
test.each([
  ['2026-03-10', '10/03/2026'],
  ['2026-03-10T00:00:00Z', '10/03/2026'],
  ['sắp mở', ''],
  [null, ''],
])('the day of %s is "%s"', (date, text) => expect(dayText(date)).toBe(text));

describe('summary', () => {
  // Deal 3 is mandatory but rejected, and deal 4 belongs to another campaign, so the figures show
  // whether both status and campaign are respected.
  const deals = [
    deal(1, {}, mandatory),
    deal(2),
    deal(3, {}, { ...mandatory, status: 2 }),
    deal(4, {}, { ...mandatory, campaign_deal_id: 902 }),
  ];
  // Deal 1 is registered twice, once without its deal and hence without a window; the registration
  // for deal 2 is cancelled.
  const registrationDeals = [
    joined(1),
    joined(1, { deal_template: undefined }),
    joined(2, { status: 0 }),
    joined(4, { campaign_deal_id: 902 }),
  ];
  const counts = (campaignId: number | string, now: number) => {
    const summary = getSummary({ deals, registrationDeals, campaignId }, now);
    // Replacing the list by its length keeps the key in its place, so the expected numbers follow
    // the order in which getSummary builds its keys. Reordering those keys breaks the rows below.
    return Object.values({ ...summary, mustRegistrationDeals: summary.mustRegistrationDeals.length });
  };

  // Between noon and 23:59:30 just the second figure changes, from 1 to 0, because the window
  // closes at 23:59:00. An empty campaign id takes in campaign 902 as well.
  test.each<[string, number | string, string, number[]]>([
    ['one campaign', 901, '12:00:00', [2, 1, 2, 1, 2]],
    ['an id may be a text', '901', '12:00:00', [2, 1, 2, 1, 2]],
    ['all campaigns', '', '12:00:00', [3, 2, 3, 2, 3]],
    ['a window begins with its first instant', 901, '00:00:00', [2, 1, 2, 1, 2]],
    ['and ends with the first one of its last minute', 901, '23:59:30', [2, 0, 2, 1, 2]],
  ])('%s', (_title, campaignId, time, expected) => expect(counts(campaignId, at(time))).toEqual(expected));
});

describe('eligibility', () => {
  const condition = { min_company_rating: 4.5, max_penalty_score: 10 };

  // Both bounds are inclusive. A missing minimum defaults to Infinity and a missing maximum to
  // -Infinity, so even a rating of 5 with a score of 0 fails them.
  test.each([
    ['bounds count as met', condition, 4.5, 10, [true, true]],
    ['a low rating', condition, 4.4, 10, [false, true]],
    ['a high score', condition, 4.5, 10.01, [true, false]],
    ['no conditions are met by nobody', undefined, 5, 0, [false, false]],
    ['a condition that is missing is met by nobody', { max_penalty_score: 10 }, 5, 0, [false, true]],
  ])('%s', (_title, asked, rating, score, [isRvMainValue, isTotalPenaltyScore]) =>
    expect(judge(asked, rating, score)).toEqual({
      isRvMainValue,
      isTotalPenaltyScore,
      isEligible: isRvMainValue && isTotalPenaltyScore,
    }),
  );

  test('a company whose figures nobody has read is not judged', () => {
    // The second call leaves out the score. Undefined means not yet known, which callers must keep
    // apart from not eligible.
    expect([judge(condition, undefined, 0), judge(condition, 5)]).toEqual([undefined, undefined]);
  });
});

describe('lists of a campaign', () => {
  const share = (id: number, coupon_value?: number, rest?: DealTemplate) => deal(id, { unit: 2, coupon_value }, rest);
  // Deals 7, 8 and 9 must stay out of all lists: one is rejected, and the company pays no share of
  // the other two. Deal 5 has no unit, which sorts as 0, behind the amounts.
  const deals = [
    deal(1, { unit: 1, coupon_value: 20_000 }),
    share(2, 15),
    share(3, 10),
    deal(4, { unit: 1, coupon_value: 50_000 }, mandatory),
    deal(5, { coupon_value: 5 }),
    share(6),
    share(7, 5, { status: 2 }),
    deal(8, { sponsor_info: { bus_operator_ratio: 0 } }),
    deal(9, { sponsor_info: undefined }),
  ];
  const none = { registrationDeals: [], waiting: [], rejected: [] };
  // Flattens a list to its title followed by its ids, so that one row checks type, count and order
  // together.
  const shown = (standing: Partial<typeof none | Parameters<typeof dealLists>[1]>) =>
    dealLists(deals, { ...none, ...standing }).map(({ type, name, count, deals: listed }) => [
      `${type}: ${name} (${count})`,
      ...listed.map(({ id }) => id),
    ]);

  // In the second case deal 6 stays unregistered, because the copy kept at joining has a company
  // share of 0, while deal 5 counts as joined without any copy. In the third, the waiting request
  // names just deal 8, which is not listed, so the rejected deal 3 fills the last list but counts
  // as 0, and it remains among the unregistered too.
  test.each<[string, Partial<Parameters<typeof dealLists>[1]>, (string | number | undefined)[][]]>([
    [
      'mandatory first, shares before amounts, missing values as 0',
      {},
      [
        ['unregistered: Chưa đăng ký (6)', 4, 6, 3, 2, 1, 5],
        ['registered: Đã đăng ký (0)'],
        ['rejected: Chờ NX duyệt (0)'],
      ],
    ],
    [
      'what waits counts, also when it was rejected before',
      {
        registrationDeals: [
          joined(1),
          joined(3, { status: 0 }),
          joined(5, { deal_template: undefined }),
          joined(6, { deal_template: deal(6, { sponsor_info: { bus_operator_ratio: 0 } }) }),
        ],
        waiting: [request(1, 2, 8)],
        rejected: [request(2, 2, 3)],
      },
      [
        ['unregistered: Chưa đăng ký (3)', 4, 6, 3],
        ['registered: Đã đăng ký (2)', 1, 5],
        ['waiting: Chờ NX duyệt (1)', 2],
      ],
    ],
    [
      'rejected deals come into the place of waiting ones that nobody lists',
      { waiting: [request(1, 8)], rejected: [request(2, 3)] },
      [
        ['unregistered: Chưa đăng ký (6)', 4, 6, 3, 2, 1, 5],
        ['registered: Đã đăng ký (0)'],
        ['rejected: Chờ NX duyệt (0)', 3],
      ],
    ],
  ])('%s', (_title, standing, expected) => expect(shown(standing)).toEqual(expected));
});

test('a decision takes the requests that ask for nothing but the listed deals', () => {
  // Request 2 also asks for deal 8, and the last two ask for nothing; an empty request has to be
  // turned away explicitly, since `every` holds for an empty list.
  const requests = [request(1, 1, 2), request(2, 1, 8), request(3), request(4, 2), {}];
  expect(requestsAbout(requests, [1, 2]).map(({ id }) => id)).toEqual([1, 4]);
});

describe('a deal that was joined', () => {
  const uses = { deal_details: [{ item_info: { remain: 30 } }, {}, { item_info: { remain: 12 } }] };

  // A deal without booking dates has NaN as its bounds, so it neither runs nor is over and its
  // status supplies the tag. An unknown status gives an empty tag, whereas no registration for the
  // deal gives no state at all.
  test.each<[string, string, DealRegistration[], string | undefined]>([
    ['runs', '12:00:00', [joined(1, uses)], 'Đang diễn ra'],
    ['is over', '23:59:30', [joined(1, uses)], 'Đã kết thúc'],
    ['has not begun', '12:00:00', [joined(1, { deal_template: {} })], 'KWB đã duyệt'],
    ['was left, though its window is open', '12:00:00', [joined(1, { status: 0 })], 'Đã hủy bởi NX'],
    ['was left and joined again', '12:00:00', [joined(1, { status: 0 }), joined(1)], 'Đang diễn ra'],
    ['has a status of which nobody knows', '12:00:00', [joined(1, { status: 7 })], ''],
    ['is another one', '12:00:00', [joined(2)], undefined],
  ])('%s', (_title, time, registrations, tag) =>
    expect(registrationState(deal(1), registrations, at(time))?.tag).toBe(tag),
  );

  test('has the uses that all its coupons have left', () => {
    // 30 and 12 add up to 42; the detail without item_info adds nothing.
    expect(registrationState(deal(1), [joined(1, uses)], at('12:00:00'))?.remaining).toBe(42);
  });
});

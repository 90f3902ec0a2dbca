/*
 * Converts one sound campaign, deal, registration and request, and runs the results through the
 * domain functions that judge, sort and describe them. The outcome for sound records is worked out
 * once and serves as the yardstick. The tests then spoil one field at a time in a copy and check
 * that no record is lost and nothing throws. A few cases also pin down how a certain gap changes
 * the judgement.
 */
import {
  bookingWindow,
  dealIds,
  dealLists,
  decisionEnd,
  getSummary,
  getTitle,
  judge,
  orderCondition,
  registrationState,
} from '@/domain/deals';
import { campaignsOf, registrationOf, waitingCampaigns } from '@/domain/reports';
import { KWBConverter } from '.';

/**
 * In seconds, not milliseconds. The text has no zone, so it is noon wherever the test runs, inside
 * the campaign's dates of 1 to 20 March.
 */
const NOW = new Date('2026-03-10T12:00:00').getTime() / 1000;

const booking = {
  start_booking_time: '00:00',
  start_booking_date: '2026-03-01',
  end_booking_time: '23:59',
  end_booking_date: '2026-03-20',
};
const campaign = {
  id: 901,
  name: 'Vé rẻ giữa tuần',
  banner: { banner_campaign_vi: 'https://example.com/1.svg' },
  start_date: '2026-03-01',
  end_date: '2026-03-20',
  start_registration_date: '2026-03-01',
  end_registration_date: '2026-03-20',
  sellerCount: 48,
  seller_condition: { min_company_rating: 3.5, min_commission: 10, max_penalty_score: 20 },
  benefit: '<p>Quyền lợi</p>',
  ...booking,
};
const deal = {
  id: 9011,
  campaign_deal_id: 901,
  status: 1,
  name: 'Flash sale',
  deal_type: 1,
  seller_condition: { is_must_registration_all_deal: true },
  not_included_date: [{ from: '2026-03-12', to: '2026-03-14' }],
  date_of_week_value: 127,
  template_info: { type: 2, unit: 2, coupon_value: 20, sponsor_info: { bus_operator_ratio: 50 } },
  ...booking,
};
/**
 * Holds the very same deal object as the deal record above, not a copy of it.
 */
const registration = {
  campaign_deal_id: 901,
  deal_template_id: 9011,
  status: 1,
  deal_template: deal,
  deal_details: [{ item_info: { remain: 60 } }],
};
const request = {
  id: 1,
  approval_status: 'waiting',
  submitted_at: '2026-03-07T08:30:00Z',
  metadata: {
    temp_data: {
      items: [{ dealTemplate: { id: 9011 } }],
      campaign: { id: 901, name: 'Vé rẻ giữa tuần', endRegistrationDate: '2026-03-20 23:59:59' },
    },
  },
};
const sent = { campaign, deal, registration, request };

/** What the overview and the campaign's screen work out of the records. */
function workOut(records: typeof sent) {
  // A converter gives null when a whole list cannot be read. The empty list in its place shows up
  // as a length of 0 in "read".
  const campaigns = KWBConverter.convertCampaigns([records.campaign]) ?? [];
  const deals = KWBConverter.convertDeals([records.deal]) ?? [];
  const registrationDeals = KWBConverter.convertDealRegistrations([records.registration]) ?? [];
  const requests = KWBConverter.convertRegistrationRequests([records.request]) ?? [];
  const standing = { registrationDeals, waiting: requests, rejected: [] };
  return {
    read: [campaigns, deals, registrationDeals, requests].map(({ length }) => length),
    campaigns: campaignsOf(campaigns, false, NOW).map((one) => [one.name, registrationOf(one, '2026-03-10').state]),
    isEligible: judge(campaigns[0]?.seller_condition, 5, 0)?.isEligible,
    lists: dealLists(deals, standing).map((list) => list.deals.length),
    summary: getSummary({ deals, registrationDeals, campaignId: 901 }, NOW),
    texts: deals.flatMap((one) => [getTitle(one), orderCondition(one)]),
    standing: deals.map((one) => registrationState(one, registrationDeals, NOW)),
    waiting: requests.map((one) => [dealIds(one), decisionEnd(one), waitingCampaigns([one]).size]),
    window: bookingWindow(deals[0]),
  };
}

/** The way to every field, however deep. */
const pathsIn = (value: unknown, path: readonly string[] = []): string[] =>
  value instanceof Object
    ? Object.entries(value).flatMap(([name, item]) => [[...path, name].join('.'), ...pathsIn(item, [...path, name])])
    : [];

function spoilt(path: string, odd: unknown): typeof sent {
  // The clone keeps shared objects shared: spoiling deal.name also spoils the name in the
  // registration's deal_template. Replacing registration.deal_template itself leaves the deal
  // alone.
  const records = structuredClone(sent);
  const names = path.split('.');
  const last = names.pop() ?? '';
  // Walks to the object that holds the field. For deal.not_included_date.0.from it stops at the
  // first entry of the list, and "from" is replaced there.
  const owner = names.reduce<Record<string, unknown>>((at, name) => at[name] as Record<string, unknown>, records);
  owner[last] = odd;
  return records;
}

const sound = workOut(sent);
/**
 * Paths without a dot are the four records themselves. A record that is null as a whole makes its
 * list unreadable, so these are left out.
 */
const fields = pathsIn(sent).filter((path) => path.includes('.'));

test('campaigns, deals and requests as they should be', () => {
  // The record names no lowest number of tickets, so the 1 in the second text is what a missing
  // one comes to.
  expect(sound).toMatchObject({
    read: [1, 1, 1, 1],
    campaigns: [['Vé rẻ giữa tuần', 'open']],
    isEligible: true,
    lists: [0, 1, 1],
    summary: { approvedDeals: 1, totalInProgressDeals: 1 },
    texts: ['Giảm 20%', 'Đơn hàng tối thiểu 1 vé'],
  });
});

test.each([
  ['missing', undefined],
  ['null', null],
  ['{}', {}],
  ['a list with a gap', [null]],
  ['a number', 7],
  ['a text', 'không rõ'],
  ['yes', true],
])('a field that is %s costs no record', (_what, odd) => {
  // Only the numbers of records are compared, but workOut runs every domain function too, so one
  // that throws on an odd value fails the test as well.
  const results = fields.map((path) => [path, workOut(spoilt(path, odd)).read]);
  expect(results).toEqual(fields.map((path) => [path, sound.read]));
});

// Null and "" are read as a threshold of 0, which a rating of 5 meets. A missing or unreadable one
// stays undefined, and nobody meets that.
test.each([
  [null, true],
  ['', true],
  [undefined, false],
  ['không rõ', false],
])('a campaign whose lowest rating is %j is open: %s', (odd, isEligible) => {
  expect(workOut(spoilt('campaign.seller_condition.min_company_rating', odd))).toMatchObject({ isEligible });
});

// The registration carries its own campaign and deal ids, so it is still matched without its deal,
// while the count of running deals falls from 1 to 0.
test.each([
  ['a campaign without conditions is open to nobody', 'campaign.seller_condition', { isEligible: false }],
  [
    'a registration without its deal is joined, but never running',
    'registration.deal_template',
    { lists: [0, 1, 1], summary: { approvedDeals: 1, totalInProgressDeals: 0 } },
  ],
])('%s', (_what, path, expected) => {
  expect(workOut(spoilt(path, null))).toMatchObject(expected);
});

test('numbers may come as texts', () => {
  // Turns 901 into "901" at every depth, and the readers turn it back. The request's own id is
  // passed on as a text, but workOut does not report it.
  const written = (_name: string, value: unknown) => (typeof value === 'number' ? String(value) : value);
  expect(workOut(JSON.parse(JSON.stringify(sent, written)) as typeof sent)).toEqual(sound);
});

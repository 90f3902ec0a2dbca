import type { Campaign, RegistrationRequest } from '@/domain/deals';
import {
  campaignsOf,
  gradeOf,
  normalizeCampaignInfo,
  profileOf,
  registrationOf,
  sharesOf,
  sumOf,
  todoParameters,
  waitingCampaigns,
} from '.';

test('columns of numbers and texts are added up; what is missing counts nothing', () => {
  const rows = [{ 'Ticket.count': 2 }, { 'Ticket.count': '3' }, { 'Ticket.count': '' }, {}];
  expect(sumOf(rows, 'Ticket.count')).toBe(5);
});

test.each([
  [4.8, 'excellent'],
  [4.79, 'good'],
  [4.5, 'good'],
  [4, 'fair'],
  [3.5, 'average'],
  [3.49, 'poor'],
  [0, 'poor'],
])('a rating of %s is %s', (rating, grade) => expect(gradeOf(rating)).toBe(grade));

test.each([
  [
    [6, 3, 1, 0, 0],
    [60, 30, 10, 0, 0],
  ],
  [
    [1, 1, 1, 0, 0],
    [34, 33, 33, 0, 0],
  ],
  [
    [0, 1, 1, 1, 0],
    [0, 34, 33, 33, 0],
  ],
  [
    [0, 67, 67, 67, 199],
    [0, 17, 17, 17, 49],
  ],
  [
    [0, 0, 0, 0, 0],
    [0, 0, 0, 0, 0],
  ],
])('reviews %j are the shares %j', (counts, shares) => expect(sharesOf(counts)).toEqual(shares));

test('a profile names its categories in their order, whatever else it lacks', () => {
  const named = (rv_main_name: string) => ({ rv_main_name, label: rv_main_name, rv_main_value: '4.5' });
  const { rating, counts, categories } = profileOf({
    statisticsReview: { 5: '12', 1: 3 },
    overall: null,
    rating: [...['amenity', 'music', 'staff', 'view', 'safety'].map(named), null],
  });
  expect([rating, counts]).toEqual([0, [12, 0, 0, 0, 3]]);
  expect(categories.map(({ title }) => title)).toEqual(['safety', 'staff', 'amenity', 'music', 'view']);
  expect(categories[0]?.rating).toBe(4.5);
  expect(profileOf({ overall: { rv_main_value: 4.6 }, rating: null }).rating).toBe(4.6);
});

const moment = (text: string) => new Date(text).getTime() / 1000;
const open: Campaign = { id: 1, start_registration_date: '2024-05-10', end_registration_date: '2024-05-20' };

test.each([
  ['2024-05-05 10:00', { state: 'early' }],
  ['2024-05-15 10:00', { state: 'open', days: 5 }],
  ['2024-05-19 10:00', { state: 'open', days: 1 }],
  ['2024-05-20 10:00', { state: 'lastDay', end: moment('2024-05-20 23:59:59') }],
  ['2024-05-21 00:00', { state: 'closed' }],
])('at %s a registration is %j', (now, state) => {
  const campaign = normalizeCampaignInfo(open, moment(now));
  expect(registrationOf(campaign, now.slice(0, 10))).toEqual(state);
  expect(campaign.passed).toBe(state.state === 'closed');
});

test('campaigns that can be joined come first, the next to close before the others, and trials only for testers', () => {
  const until = (name: string, end_registration_date?: string) => ({ name, end_registration_date });
  const received = [
    until('over', '2024-05-01'),
    until('late', '2024-06-20'),
    until('soon', '2024-05-16'),
    until('Contest', '2024-05-30'),
    until('undated'),
    until('soon too', '2024-05-16'),
  ];
  const names = (isTester: boolean) =>
    campaignsOf(received, isTester, moment('2024-05-15 10:00')).map(({ name }) => name);
  expect(names(false)).toEqual(['undated', 'soon', 'soon too', 'late', 'over']);
  expect(names(true)).toEqual(['undated', 'soon', 'soon too', 'Contest', 'late', 'over']);
});

test('several requests about one campaign wait as one', () => {
  const about = (campaign: number | undefined, id: number): RegistrationRequest => ({
    id,
    metadata: { temp_data: { campaign: { id: campaign } } },
  });
  const waiting = waitingCampaigns([about(7, 1), about(8, 2), about(7, 3), about(undefined, 4)]);
  expect([...waiting].map(([campaign, { id }]) => [campaign, id])).toEqual([
    [7, 1],
    [8, 2],
  ]);
});

test.each([
  ['WAIT_TO_CONFIRM', '27-02-2024', '05-03-2024', { condition: 'created_date', status: -3, has_sold_date: 0 }],
  ['CUSTOMER_STATUS', '05-03-2024', '04-04-2024', { condition: 'trip_date', customer_status: 0, has_sold_date: 1 }],
  ['CANCELED', '27-02-2024', '05-03-2024', { condition: 'canceled_date', status: 3, has_sold_date: 0 }],
] as const)('%s counts bookings from %s to %s', (todo, from_date, to_date, filter) => {
  const asked = todoParameters(todo, '2024-03-05', '101');
  expect(asked).toMatchObject({ from_date, to_date, ...filter, sort_by: 'created_date', num_of_row: 1 });
});

/*
 * Renders the overview and rating pages against spied services and checks which days they ask for
 * and what they show after midnight, a change of company or a failed reload. The company number
 * doubles as its ticket count, so a number on the screen tells whose data it is. A mocked Date.now
 * moves the clock, and the isDown switch makes reports and company profile fail.
 */
import { act, screen } from '@testing-library/react-native';
import { unexpected } from '@/core/http';
import { KWBConfiguration, KWBOpx, KWBReport, KWBSearch, KWBUser } from '@/core/services';
import { AppSession, endSession } from '@/core/session';
import { events } from '@/data/events';
import { Clock, MarketingStore } from '@/data/stores';
import { enterCompany } from '@/data/sync';
import { openScreen } from '@/ui/screen/openScreen';
import OverviewPage from './OverviewPage';
import { RatingPage } from './RatingPage';

const answer = <Data,>(data: Data) => Promise.resolve({ ok: true, status: 200, data } as const);
/**
 * A resolved promise, not a rejected one: the failure arrives as a reply.
 */
const failure = Promise.resolve(unexpected(500));

/** The days that were asked for, with the company that asked. */
const asked = new Set<string>();
/**
 * Read on each call of a mock, so a test can switch it midway.
 */
let isDown = false;

/** Each company has sold as many tickets as its own number says. */
jest.spyOn(KWBReport, 'getReport').mockImplementation((params) => {
  const { where } = params as { where: { company_id: string; filter_31?: string[] } };
  // Queries without this filter are not recorded. The set drops repeats and keeps the order of
  // first asking, which the tests compare.
  if (where.filter_31) asked.add(`${where.company_id} ${where.filter_31[0]?.slice(0, 10)}`);
  return isDown ? failure : answer({ records: [{ 'Ticket.count': where.company_id }] });
});
jest
  .spyOn(KWBUser, 'getCompany')
  .mockImplementation(() => (isDown ? failure : answer({ data: { overall: { rv_main_value: 4.65 } } })));
/**
 * Reviews, ticket counts, campaigns and registrations fail throughout, so the pages have to cope
 * without them.
 */
const unread = () => failure;
jest.spyOn(KWBUser, 'getReview').mockImplementation(unread);
jest.spyOn(KWBSearch, 'getStatus').mockImplementation(unread);
jest.spyOn(KWBConfiguration, 'getCouponGroup').mockImplementation(unread);
jest.spyOn(KWBOpx, 'getDealRegistration').mockImplementation(unread);

const now = jest.spyOn(Date, 'now');
/**
 * Time is set before the tick, so that the clock picks up the new moment. A moment without a zone
 * is parsed as local time.
 */
const at = (moment: string) =>
  act(async () => {
    now.mockReturnValue(Date.parse(moment));
    Clock.tick();
  });
/**
 * Expects the number as displayed: 4711 appears as '4.711', 815 unchanged.
 */
const soldBy = (company: string) => screen.queryByText(company);

const openOverview = (date?: string) => openScreen(() => <OverviewPage date={date} />, {}, 'Overview');

beforeEach(async () => {
  asked.clear();
  isDown = false;
  await at('2024-03-05T23:59:30');
  Object.assign(AppSession, { userToken: 'token', userInfo: { companyId: '4711' } });
});
afterEach(() => act(async () => endSession()));

test('after midnight a page without a day of its own goes on with the new one by itself', async () => {
  await openOverview();
  // The day itself and the one a week earlier: seven days before 5 March is 27 February, as 2024
  // has a 29 February.
  expect([...asked]).toEqual(['4711 2024-03-05', '4711 2024-02-27']);
  await at('2024-03-06T00:00:10');
  // Skips the two entries from before midnight; nothing was pressed in between.
  expect([...asked].slice(2)).toEqual(['4711 2024-03-06', '4711 2024-02-28']);
});

test('a page for another day keeps it, and tells campaigns nothing of a half month that is over', async () => {
  // Set beforehand, so that an overwrite by the page for the past day would show.
  MarketingStore.setTotalPenaltyScore(12);
  await openOverview('2024-02-10');
  expect([...asked]).toEqual(['4711 2024-02-10', '4711 2024-02-03']);
  expect(MarketingStore.totalPenaltyScore).toBe(12);
  expect(MarketingStore.rvMainValue).toBe(4.65);
});

test('after a change of company nothing of the former one is left, though the services are down', async () => {
  await openOverview();
  expect(soldBy('4.711')).toBeTruthy();
  // Has to come before the change of company, so that its first reads already fail.
  isDown = true;
  await act(async () => enterCompany({ companyId: '815' }));
  expect(soldBy('4.711')).toBeNull();
  expect(screen.queryByText(/4\.65/)).toBeNull();
  expect(MarketingStore.rvMainValue).toBeUndefined();
  // What nobody knows is no 0, gets no grade, and comes with the next press.
  expect(screen.queryByText(/^0|Kém|kém|Chưa phát sinh/)).toBeNull();
  isDown = false;
  // The same event as a reload of the overview; the rating page below listens to REFRESH_RANKING
  // instead.
  await act(async () => events.emit('REFRESH_OVERALL'));
  expect(soldBy('815')).toBeTruthy();
});

test('a rating that cannot be read again leaves no verdict of before', async () => {
  await openScreen(() => <RatingPage />, {}, 'Ranking');
  // The figure and its grade, one text each.
  expect(screen.getAllByText(/4\.65|xếp loại tốt/)).toHaveLength(2);
  isDown = true;
  await act(async () => events.emit('REFRESH_RANKING'));
  expect(screen.queryByText(/4\.65|xếp loại/)).toBeNull();
  // Unknown values are shown as dashes.
  expect(screen.getAllByText('–').length).toBeGreaterThan(0);
});

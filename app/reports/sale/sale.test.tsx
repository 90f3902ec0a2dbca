/*
 * Runs the whole sale page against a faked report service and checks what a user sees after
 * reloads, failures, midnight and changes of company or calendar. The tests steer it through
 * shared state: a set of reports that are down and mocked clocks, all put back before each test.
 * Requests are logged by report id, so a test can also count how often something was read.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { DateUtil, TimeUtil } from '@/core/dates';
import { unexpected } from '@/core/http';
import { KWBReport } from '@/core/services';
import { AppSession, endSession } from '@/core/session';
import { events } from '@/data/events';
import { enterCompany } from '@/data/sync';
import { openScreen } from '@/ui/screen/openScreen';
import SalePage from './SalePage';

/**
 * Figures go in as text. The free seats are worked out, so that the three always add up.
 */
const seats = (total: number, sold: number) => ({
  'Trip.sum_total_seats': String(total),
  'Trip.sum_total_sold_seats': String(sold),
  'Trip.sum_total_available_seats': String(total - sold),
});

/** What each report was asked for since the last look. */
let asked: string[] = [];
const down = new Set<string>();
let sold = 7;

jest.spyOn(KWBReport, 'getReport').mockImplementation(async (params) => {
  const { id, where } = params as { id: string; where: Record<string, unknown> };
  // Noted before the failure is decided, so a refused request counts as well.
  asked.push(id);
  if (down.has(id)) return unexpected(500);
  const company = String(where.company_id);
  // The route is named after the company that was asked for, which lets a test tell whose data are
  // on screen. Of the two trips one leaves before 06:10 and one after.
  const records: Record<string, object[]> = {
    6436: [seats(9, sold)],
    4266: [{ 'Trip.name': `Tuyến ${company}`, 'Trip.route_id': 12, 'Trip.total_trips': '2', ...seats(8, 1) }],
    4267: [
      { 'Trip.time': '05:00', ...seats(4, 0) },
      { 'Trip.time': '23:00', 'Trip.is_enhance': 1, ...seats(4, 1) },
    ],
  };
  return { ok: true, status: 200, data: { records: records[id] } };
});
const time = jest.spyOn(TimeUtil, 'getCurrent');
const today = jest.spyOn(DateUtil, 'getCurrent');
// Has no zone and is thus read as local time, like the departures; from 06:10 to 23:00 there are
// 16 hours and 50 minutes.
jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2024-05-14T06:10:00'));

const open = () => openScreen(() => <SalePage />, {}, 'Sale');
const reload = () => act(async () => events.emit('REFRESH_OVERALL'));
const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));
/**
 * The query throws if a text is found more than once, so this suits only texts that are unique on
 * the screen.
 */
const sees = (text: string | RegExp) => screen.queryByText(text) !== null;

// The clocks are set here again because the tests move them on.
beforeEach(() => {
  asked = [];
  down.clear();
  sold = 7;
  time.mockReturnValue('06:10');
  today.mockReturnValue('2024-05-14');
  Object.assign(AppSession, { userToken: 'token', userInfo: { companyId: '4711' } });
});
afterEach(() => act(async () => endSession()));

test('figures that cannot be read are unknown, and old ones never look fresh', async () => {
  await open();
  expect([sees('7 (78%)'), sees(/cập nhật lúc 06:10/)]).toEqual([true, true]);
  time.mockReturnValue('06:30');
  down.add('6436').add('4266');
  await reload();
  // "0" must be absent too: a figure that could not be read may not pass for one that is zero.
  expect([sees('7 (78%)'), sees('0'), sees('Tuyến 4711')]).toEqual([false, false, false]);
  // Five signs, one for each figure of the summary. The time stays at 06:10, that of the last
  // answer that succeeded.
  expect([screen.getAllByText('–').length, sees(/cập nhật lúc 06:10/)]).toEqual([5, true]);
  down.clear();
  await reload();
  expect([sees('Tuyến 4711'), sees(/cập nhật lúc 06:30/)]).toEqual([true, true]);
});

test('past midnight the time of the newest answer is told', async () => {
  time.mockReturnValue('23:59');
  await open();
  today.mockReturnValue('2024-05-15');
  time.mockReturnValue('00:04');
  // Only the routes answer after midnight. By bare times 23:59 would rank above 00:04; the date in
  // front puts them right.
  down.add('6436');
  await reload();
  expect(sees(/cập nhật lúc 00:04/)).toBe(true);
});

test('the trips of a route are read each time that they are unfolded, and stay when that fails', async () => {
  await open();
  await press('Xem chi tiết');
  expect([sees('Đã khởi hành'), sees('16g50ph'), sees(/23:00/)]).toEqual([true, true, true]);
  await press('Thu gọn');
  down.add('4267');
  await press('Xem chi tiết');
  // One request for each unfolding and none for the folding in between; the second one failed.
  expect(asked.filter((id) => id === '4267')).toHaveLength(2);
  // The trips of the first read are still shown after that failure.
  expect(sees('16g50ph')).toBe(true);
  await reload();
  // Reloading the page replaces the cards by the skeleton, so the card comes back folded and its
  // trips are gone.
  expect([sees('16g50ph'), sees('Xem chi tiết')]).toEqual([false, true]);
});

test('after a change of company nothing of the former one is left, though the reports are down', async () => {
  await open();
  // With the reports down nothing new can cover the old data, so they disappear only if the change
  // of company itself drops them.
  down.add('6436').add('4266');
  await act(async () => enterCompany({ companyId: '815' }));
  // The time of the last answer must go as well, since it belongs to the former company.
  expect([sees(/4711/), sees('7 (78%)'), sees(/06:10/)]).toEqual([false, false, false]);
});

// Without a range the 14th stays. With one that starts today, the 15th, the 14th falls outside,
// and the page moves to the last day allowed: 15 and 7 make the 22nd.
test.each([
  [{}, '14/05/2024'],
  [{ min_time: '0 days', max_time: '7 days' }, '22/05/2024'],
])('past midnight a calendar open for %j shows %s', async (searchRange, shown) => {
  await open();
  today.mockReturnValue('2024-05-15');
  // The range changes while the page is mounted, so the page has to follow it without being opened
  // again.
  await act(async () => {
    AppSession.systemConfig = { searchRange };
  });
  expect(sees(shown)).toBe(true);
});

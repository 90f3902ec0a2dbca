/*
 * Runs the whole dashboard page against faked reports, with a clock that the tests move by hand.
 * The fakes put the company and the last day of the range into their answers, so what is on the
 * screen tells which request it came from. The ranges asked for are collected in one list, and a
 * switch makes the services fail. Before each test these, the stored range and the session are set
 * anew.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { unexpected } from '@/core/http';
import { AppSession, endSession, keyStore } from '@/core/session';
import { vi } from '@/core/texts/vi';
import { openDashboard, readChart } from '@/data/reports';
import { events } from '@/data/events';
import { Clock } from '@/data/stores';
import { enterCompany } from '@/data/sync';
import { openScreen } from '@/ui/screen/openScreen';
import { SightContext } from '@/ui/tabs/sight';
import DashboardPage from './DashboardPage';

let asked: string[] = [];
/**
 * The fakes look at this on every call, so a test can take the services down or bring them back
 * while the page is open.
 */
let isDown = false;
const failure = unexpected(500);

// Jest lifts this call above the imports, so the page gets the fakes too.
jest.mock('@/data/reports', () => ({ openDashboard: jest.fn(), readChart: jest.fn() }));
jest.mocked(openDashboard).mockImplementation(async () => {
  // The company is read at the time of the call, so the id follows a change of company.
  const dashboard = { id: String(AppSession.userInfo.companyId), name: 'ORN' };
  return isDown ? failure : { ok: true, status: 200, data: { dashboard } };
});
/** Every chart of a company holds its number, and the day on which the range ends. */
jest.mocked(readChart).mockImplementation(async ({ type, dashboard }, { fromDate, toDate }) => {
  // One card stands for all of them: each round of reading adds one entry, not one for every card.
  if (type === 14) asked.push(`${fromDate} ${toDate}`);
  if (isDown) return failure;
  // A range that ends on 2024-05-14 gives the value 14, and company 4711 gives the name "Nhà xe
  // 4711".
  const rows = [{ name: `Nhà xe ${dashboard.id}`, value: Number(toDate.slice(8)) }];
  return { ok: true, status: 200, data: { info: {}, now: { rows, units: [] }, before: { rows: [], units: [] } } };
});

const now = jest.spyOn(Date, 'now');
const at = (moment: string) =>
  act(async () => {
    // A moment without a zone is parsed as local time, so midnight is midnight wherever the tests
    // run. Only Date.now is replaced; timers still run in real time.
    now.mockReturnValue(Date.parse(moment));
    Clock.tick();
  });
const open = () => openScreen(DashboardPage, {}, 'Dashboard');
/**
 * A string has to match a whole text, so '14' is not found within a longer one.
 */
const sees = (text: string | RegExp) => screen.queryAllByText(text).length > 0;
const press = async (name: string) => {
  fireEvent.press(screen.getByRole('button', { name }));
  // Buttons act once their presses have paused.
  await act(() => new Promise((resolve) => setTimeout(resolve, 350)));
};

beforeEach(async () => {
  asked = [];
  isDown = false;
  // Without a stored range the page opens on today.
  keyStore.remove(['@app_lasted_phase']);
  await at('2024-05-14T23:59:30');
  Object.assign(AppSession, { userToken: 'token', userInfo: { companyId: '4711' } });
});
afterEach(() => act(async () => endSession()));

test('today and the quick ranges move on at midnight', async () => {
  await open();
  await at('2024-05-15T00:00:10');
  await press(vi.action_week_ago);
  await at('2024-05-16T00:00:10');
  // The second and the fourth entry come from the clock alone, without a press.
  expect(asked).toEqual([
    '2024-05-14 2024-05-14',
    '2024-05-15 2024-05-15',
    '2024-05-08 2024-05-14',
    '2024-05-09 2024-05-15',
  ]);
  expect(keyStore.get('@app_lasted_phase')).toBe('2024-05-08,2024-05-14');
});

test('a stored range is cut to what the user may look at', async () => {
  keyStore.set({ '@app_lasted_phase': '2024-04-20,2024-05-03' });
  AppSession.systemConfig = { searchRange: { min_time: '13 days', max_time: '0 days' } };
  await open();
  // Thirteen days before 14 May is 1 May, so the start is moved there; the end lies within the
  // bounds and stays.
  expect(asked).toEqual(['2024-05-01 2024-05-03']);
});

test('figures of other days never stand under the chosen ones', async () => {
  await open();
  expect(sees('14')).toBe(true);
  isDown = true;
  await press(vi.action_week_ago);
  // A failed read has to show the dash. A 0 would pass for a real figure.
  expect([sees('14'), sees('–'), sees('0')]).toEqual([false, true, false]);
});

test('after a change of company nothing of the former one is left, though the services are down', async () => {
  await open();
  expect(sees('Nhà xe 4711')).toBe(true);
  isDown = true;
  await act(async () => enterCompany({ companyId: '815' }));
  expect([sees('Nhà xe 4711'), sees('14')]).toEqual([false, false]);
  isDown = false;
  await act(async () => fireEvent.press(screen.getByRole('button', { name: vi.button_try_again })));
  await act(() => new Promise((resolve) => setTimeout(resolve, 350)));
  expect(sees('Nhà xe 815')).toBe(true);
});

test('a hidden dashboard is looked for when the user comes to it', async () => {
  // Only the first call finds no dashboard; the next one gets the usual answer.
  jest.mocked(openDashboard).mockResolvedValueOnce({ ok: true, status: 200, data: {} });
  const look: (() => void)[] = [];
  let isShown = true;
  const sight = {
    isShown: () => isShown,
    onShown(listener: () => void) {
      look.push(listener);
      return () => undefined;
    },
  };
  const Hidden = () => (
    <SightContext value={sight}>
      <DashboardPage />
    </SightContext>
  );
  await openScreen(Hidden, {}, 'Dashboard');
  isShown = false;
  await act(async () => events.emit('SYNC_SERVICE'));
  // The event came while the page was hidden, so the search waits until the listeners are told
  // that it is shown.
  expect(asked).toEqual([]);
  isShown = true;
  await act(async () => look.forEach((listener) => listener()));
  expect(asked).toHaveLength(1);
});

test('the dashboard comes as soon as the list of services names it', async () => {
  jest.mocked(openDashboard).mockResolvedValueOnce({ ok: true, status: 200, data: {} });
  await open();
  expect(asked).toEqual([]);
  await act(async () => events.emit('SYNC_SERVICE'));
  expect(asked).toHaveLength(1);
  // The dashboard is known by now, so this event must not start another round.
  await act(async () => events.emit('SYNC_SERVICE'));
  expect(asked).toHaveLength(1);
});

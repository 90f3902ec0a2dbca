import { act, render, screen } from '@testing-library/react-native';
import { useEffect as mockUseEffect } from 'react';
import { orientation } from '@/platform/orientation';
import type { WebViewProps } from '@/platform/webview';
import { RootNavigation } from '@/core/navigation';
import { AppSession, endSession } from '@/core/session';
import { AppEnvironment } from '@/core/settings';
import { events } from '@/data/events';
import { enterCompany } from '@/data/sync';
import { openScreen } from '@/ui/screen/openScreen';
import Report from './Report';

let page: WebViewProps;
let pages = 0;
jest.mock('@/platform/webview', () => ({
  WebView(props: WebViewProps) {
    page = props;
    mockUseEffect(() => void (pages += 1), []);
    return null;
  },
}));

jest.spyOn(orientation, 'current').mockResolvedValue('portrait');
jest.spyOn(orientation, 'subscribe').mockReturnValue(() => undefined);

const SITE = 'https://reports.example';
const leave = jest.spyOn(RootNavigation, 'goBack').mockImplementation(() => undefined);

const signIn = (userToken: string) =>
  Object.assign(AppSession, { userToken, userRefresh: 'r-1', userInfo: { companyId: '4711', info: '~1|4000|1|' } });

beforeEach(async () => {
  leave.mockClear();
  pages = 0;
  Object.assign(AppEnvironment, { DYNAMIC_REPORT_URL: `${SITE}/app` });
  signIn('a-1');
  await openScreen(Report, {}, 'Report');
});

afterEach(() => act(async () => endSession()));

test('the page signs in by the tokens of the session, and is left alone as long as they stay', async () => {
  const { source } = page;
  expect(source.uri).toBe(
    `${SITE}/app/report/4711?show_header=false&show_footer=false&iframe=true&source_type=OPX` +
      '&access_token=a-1&refresh_token=r-1&company_id=4711',
  );
  await act(async () => events.emit('SYNC_SERVICE'));
  expect(page.source).toBe(source);
  await act(async () => {
    signIn('a-2');
    events.emit('SYNC_SERVICE');
  });
  expect(page.source.uri).toContain('access_token=a-2');
});

test.each([
  [SITE, 1],
  [`${SITE}/app/report/4711?page=2`, 1],
  ['https://reports.example.evil', 0],
  ['', 0],
])('a page of "%s" ends the screen %i times', async (from, times) => {
  await act(async () => page.onMessage?.('NO ERRORS', from));
  expect(leave).toHaveBeenCalledTimes(times);
});

test('a page that leads to another site does not close the screen from there', async () => {
  const show = (url: string) =>
    act(async () => page.onState?.({ url, title: '', canGoBack: false, canGoForward: false }));
  await show('https://other.example/close');
  expect(leave).not.toHaveBeenCalled();
  await show(`${SITE}/app/close?from=menu`);
  expect(leave).toHaveBeenCalledTimes(1);
});

test('the report of a company is gone as soon as the user works for another one', async () => {
  await act(async () => page.onState?.({ url: SITE, title: '', canGoBack: true, canGoForward: false }));
  await act(async () => enterCompany({ companyId: '815', info: '~1|4000|1|' }));
  expect(page.source.uri).toContain('/report/815?');
  expect(pages).toBe(2);
});

test('what is told of a failure holds no token', async () => {
  const view = page.renderFailure?.({ code: '-6', reason: `No answer from ${page.source.uri}` });
  if (view) render(view);
  expect(screen.getByText('-6')).toBeTruthy();
  expect(JSON.stringify(screen.toJSON())).not.toMatch(/a-1|r-1/);
});

import { vi } from '../app/core/texts/vi';
import { journey } from './journey';

journey('a page and a camera whose code is gone from the server say so, or offer another way', async ({ walker }) => {
  const { page } = walker;
  await page.route(/\/(FrameWebView|BrowserCamera)-\w+\.js/, (route) => route.fulfill({ status: 404 }));
  await walker.signIn('seller.demo');
  await page.getByRole('dialog').getByRole('button').nth(1).click();
  await walker.tap(vi.action_scan_ticket);
  await page.getByTestId('typed-code').waitFor();
  await walker.tap(vi.button_close);

  await page.getByRole('tab', { name: vi.screen_report, exact: true }).click();
  await walker.button(vi.button_try_again).waitFor();
  await page.unroute(/\/(FrameWebView|BrowserCamera)-\w+\.js/);
  await Promise.all([page.waitForEvent('load'), walker.tap(vi.button_try_again)]);
  await page.getByRole('tab', { name: vi.screen_report, exact: true }).click();
  await page.frameLocator('iframe').getByText('Doanh thu theo tuyến').waitFor();
});

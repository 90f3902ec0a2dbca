import assert from 'node:assert/strict';
import type { Asked } from '../app/platform/asked';
import { vi } from '../app/core/texts/vi';
import { journey, type Journey, type Walker } from './journey';

const pageOf = ({ page }: Walker) => page.frameLocator('iframe');
const heading = (walker: Walker, title: string) =>
  pageOf(walker).getByRole('heading', { name: title, exact: true }).waitFor();

/** What the app asked of the system around the browser's page. */
const asked = ({ page }: Walker, facility: string) =>
  page.evaluate(
    (name) => (window as unknown as { __asked?: Asked[] }).__asked?.findLast((one) => one.facility === name)?.value,
    facility,
  );

async function choose(walker: Walker, entry: string) {
  await walker.tap(vi.action_page_menu);
  await walker.tap(entry);
}

const openBanner = ({ page }: Walker) => page.getByTestId('banner').click();

journey('the banner of the sign-in page opens a page, and the page closes itself', async ({ walker }) => {
  await openBanner(walker);
  await pageOf(walker).getByRole('button', { name: 'Rời khỏi trang' }).click();
  await walker.page.getByTestId('username').waitFor();
});

journey('the menu of a page steps through its history and hands its address on', async ({ walker, backend }) => {
  const admin = `${backend.url}/pages/admin`;
  await walker.page.route(/\/banners\/\d$/, (route) => route.fulfill({ status: 302, headers: { location: admin } }));
  await openBanner(walker);
  await pageOf(walker).getByLabel('Tên đăng nhập').fill('manager.demo');
  await pageOf(walker).getByLabel('Mật khẩu').fill('demo1234');
  await pageOf(walker).getByRole('button', { name: 'Đăng nhập' }).click();
  await pageOf(walker).getByRole('link', { name: 'Khách hàng' }).click();
  await heading(walker, 'Khách hàng');
  await choose(walker, vi.button_back);
  await heading(walker, 'Quản trị nhà xe');
  await choose(walker, vi.action_forward);
  await heading(walker, 'Khách hàng');
  await choose(walker, vi.action_reload);
  await heading(walker, 'Khách hàng');

  await choose(walker, vi.action_copy);
  await walker.see(vi.toast_copied);
  await choose(walker, vi.action_share);
  await choose(walker, vi.action_open_browser);
  const shown = `${admin}/customers`;
  assert.deepEqual(await Promise.all(['clipboard', 'share', 'links'].map((name) => asked(walker, name))), [
    shown,
    shown,
    shown,
  ]);
});

/** A notice names the page, as a record of the services can. */
const openPage = ({ push }: Journey, options: object) =>
  push({ how: 'tap', data: { extras: { refId: 'Web', defaultParam: JSON.stringify(options) } } });

const received = (walker: Walker) => pageOf(walker).locator('#query').textContent();

journey("only the pages of configured services get the user's token, whoever asks for it", async (all) => {
  const { walker, backend } = all;
  await walker.signIn('manager.demo');
  await walker.page.getByRole('tab', { name: vi.screen_menu }).waitFor();

  await openPage(all, { uri: `${backend.url}/pages/report`, isToken: true });
  assert.match((await received(walker)) ?? '', /^token.{20,}/);
  await choose(walker, vi.action_copy);
  assert.equal(await asked(walker, 'clipboard'), `${backend.url}/pages/report`);
  await walker.tap(vi.button_close);

  // The same server under another name is a stranger.
  await openPage(all, { uri: `${backend.url.replace('127.0.0.1', 'localhost')}/pages/report`, isToken: true });
  assert.equal(await received(walker), '');
});

journey(
  'a page may open a screen, but not one that is unknown, nor with headers or a script of its own',
  async (all) => {
    const { walker, backend } = all;
    await walker.signIn('manager.demo');
    await walker.page.getByRole('tab', { name: vi.screen_menu }).waitFor();
    await openPage(all, { uri: `${backend.url}/pages/messages` });
    const say = (name: string) => pageOf(walker).getByRole('button', { name }).click();

    await say('Màn hình không có');
    const [reopened] = await Promise.all([walker.page.waitForEvent('framenavigated'), say('Mở trang kèm mã lạ')]);
    await reopened.waitForLoadState();
    await walker.see('Trang gửi tin');
    assert.equal(await reopened.title(), 'Trang gửi tin');
    // Only the page itself is heard, not whoever else can reach this window.
    await walker.page.evaluate(() => window.postMessage('EXIT', '*'));
    await say('Về trang chủ');
    await walker.page.locator('iframe').waitFor({ state: 'detached' });
  },
);

journey('a document is drawn with its links; a page that does not come can be tried again', async (all) => {
  const { walker, backend } = all;
  const { page } = walker;
  await walker.signIn('manager.demo');
  await page.getByRole('tab', { name: vi.screen_menu }).waitFor();
  await openPage(all, { uri: `${backend.url}/pages/guide.pdf` });
  await walker.button('app_config_search').waitFor();
  const isDrawn = () => {
    const canvas = document.querySelector('canvas');
    const pixels = canvas?.width ? canvas.getContext('2d')?.getImageData(0, 0, canvas.width, canvas.height).data : [];
    return pixels?.some((value, index) => index % 4 === 0 && value < 50) ?? false;
  };
  await page.waitForFunction(isDrawn);

  await openPage(all, { uri: `${backend.url}/pages/broken` });
  await walker.button(vi.button_try_again).waitFor();
  await page.route('**/pages/broken', (route) => route.fulfill({ contentType: 'text/html', body: '<h1>Here</h1>' }));
  await walker.tap(vi.button_try_again);
  await heading(walker, 'Here');
  await walker.button(vi.button_try_again).waitFor({ state: 'detached' });
});

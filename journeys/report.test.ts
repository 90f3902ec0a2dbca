/*
 * Drives the report, a site in a frame, and checks how the app reacts to what it says. The buttons
 * that make it speak are folded away, so `openTab` unfolds them after opening the tab, and a newly
 * loaded page needs `unfold` again. Through `say` the site asks for other screens, reports errors
 * or ends itself. `comesBack` then checks that the app has returned to the seat map and that the
 * tab loads a new page.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { field } from './inFront';
import { journey, type Journey, type Walker } from './journey';
import { control, pick } from './onMap';

const site = ({ page }: Walker) => page.frameLocator('iframe');
const access = (walker: Walker) => site(walker).locator('#access');
const say = (walker: Walker, label: string) => site(walker).getByRole('button', { name: label, exact: true }).click();
const tab = ({ page }: Walker, name: string) => page.getByRole('tab', { name, exact: true });

/** The page is dead once it has ended itself: whoever comes back gets another one. */
async function comesBack(walker: Walker) {
  await walker.page.getByRole('tab', { name: vi.screen_trip_diagram, exact: true, selected: true }).waitFor();
  // Listening starts before the tab is opened, as the request could otherwise pass unnoticed. It
  // is awaited afterwards.
  const anew = walker.page.waitForRequest(/\/report\/101\?show_header/);
  await openTab(walker);
  await anew;
}

/** What only tests need stands folded below the figures. */
async function unfold(walker: Walker) {
  await site(walker).getByText('Dành cho kiểm thử').click();
  await access(walker).waitFor();
}

async function openTab(walker: Walker) {
  await tab(walker, vi.screen_report).click();
  await unfold(walker);
}

async function signIn(walker: Walker) {
  await walker.signIn('seller.demo');
  await walker.page.getByRole('dialog').getByRole('button').nth(1).click();
}

journey('the report opens other screens, goes back in its own pages, and ends itself', async ({ walker }) => {
  const { page } = walker;
  await signIn(walker);
  await openTab(walker);
  // The text must be an ellipsis and exactly four more characters, so a longer value shown in full
  // would fail.
  assert.match((await access(walker).textContent()) ?? '', /^….{4}$/);
  await site(walker).getByText('Doanh thu theo tuyến').waitFor();

  await say(walker, 'Mở tìm vé');
  const search = page.getByPlaceholder(vi.input_search_phone_code_name);
  await search.waitFor();
  // Going back closes the search alone; the report's link is used next without opening the tab
  // again.
  await page.goBack();
  await search.waitFor({ state: 'detached' });

  await site(walker).getByRole('link', { name: 'Trang sau' }).click();
  await site(walker).getByText('Phiên đăng nhập đã kết thúc').waitFor();
  await walker.tap(vi.action_page_menu);
  await walker.tap(vi.button_back);
  await site(walker).getByText('Doanh thu theo tuyến').waitFor();
  // The first page has been loaded anew by going back, and its test buttons are folded again.
  await unfold(walker);

  // Each word ends the page, and `comesBack` leaves a new, unfolded one for the next round.
  for (const end of ['Quay lại', 'Thoát', 'Báo lỗi']) {
    await say(walker, end);
    await comesBack(walker);
  }
  await site(walker).getByRole('link', { name: 'Xong, đóng báo cáo' }).click();
  await comesBack(walker);
});

journey('what the report says while its user sells tickets closes nothing', async ({ walker }) => {
  const { page } = walker;
  await signIn(walker);
  await openTab(walker);
  await say(walker, 'Báo lỗi sau 5 giây');
  await tab(walker, vi.screen_trip_diagram).click();
  await page.getByRole('radio', { name: vi.text_view_grid }).click();
  await pick(walker, 'A12');
  await control(walker, vi.button_next).click();
  const note = field(walker, vi.input_note);
  await note.fill('Đi cùng em bé');
  // Half a second longer than the five that the button's label announces, so the error arrives
  // while the note is being written.
  await page.waitForTimeout(5500);
  assert.equal(await note.inputValue(), 'Đi cùng em bé');
});

const openByNotice = ({ push }: Journey) =>
  push({ user: 'manager.demo', how: 'tap', data: { extras: { refId: 'Report' } } });

journey('a manager opens the report from a notice; without the right for it the site hears of nobody', async (all) => {
  const { walker, another, control: steer } = all;
  await walker.signIn('manager.demo');
  await tab(walker, vi.screen_menu).waitFor();
  await openByNotice(all);
  await unfold(walker);
  await say(walker, 'Về trang chủ');
  await access(walker).waitFor({ state: 'detached' });
  await walker.leave();

  // The right is taken before the second phone signs in, so that its session begins without it.
  await steer('rights', { user: 'manager.demo', take: ['4000'] });
  const refused = await another();
  const asked: string[] = [];
  // Recording starts before signing in, so that a request made early would be caught too.
  refused.page.on('request', (request) => asked.push(request.url()));
  await refused.signIn('manager.demo');
  await tab(refused, vi.screen_menu).waitFor();
  await openByNotice(all);
  // The refusal has been shown by the time the recorded requests are checked; an empty list before
  // that would prove nothing.
  await refused.see(vi.toast_not_permission);
  await tab(refused, vi.screen_menu).waitFor();
  assert.deepEqual(
    asked.filter((url) => url.includes('/pages/report/')),
    [],
  );
});

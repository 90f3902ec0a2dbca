import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { journey, type Journey, type Walker, until } from './journey';

const REPLY = 'Phản hồi';
const MENU = `${vi.button_edit}, ${vi.button_delete}`;
const SENT = 'Phản hồi khách hàng thành công';

const exactly = ({ page }: Walker, name: string) => page.getByRole('button', { name, exact: true });
const chip = ({ page }: Walker, name: string, count: number) =>
  page.getByRole('button', { name: `${name} (${count})`, exact: true });
const pullDown = (walker: Walker) => walker.drag([195, 400], [0, 250]);

/** As the menu does: on the tab of the reviews. */
async function openReviews({ push }: Journey, walker: Walker, user: string) {
  await walker.signIn(user);
  await walker.button(/^\d\d:\d\d$/).waitFor();
  // By then the app knows which dates the company opens.
  await walker.page.getByText(vi.text_refreshing).first().waitFor({ state: 'detached' });
  const extras = JSON.stringify({ refId: 'Ranking', defaultParam: JSON.stringify({ index: 1 }) });
  // A colleague who is the same user may get the first ones.
  await until('the reviews opened', async () => {
    await push({ user, how: 'tap', data: { extras } });
    const shown = walker.text('Chi tiết đánh giá').waitFor({ timeout: 3000 });
    return shown.then(
      () => true,
      () => false,
    );
  });
}

async function answer(walker: Walker, content: string) {
  await exactly(walker, REPLY).first().click();
  await walker.page.getByPlaceholder('Nhập phản hồi').fill(content);
  await walker.page.keyboard.press('Enter');
}

journey('a review is answered, the answer edited and deleted, and a colleague sees each of it', async (journey) => {
  const { walker, another } = journey;
  const { page } = walker;
  await openReviews(journey, walker, 'manager.demo');
  const colleague = await another();
  await openReviews(journey, colleague, 'manager.demo');

  await chip(walker, 'Chưa phản hồi', 8).click();
  const code =
    (await page
      .getByRole('button', { name: /^HL\d+$/ })
      .first()
      .textContent()) ?? '';
  await answer(walker, 'Cảm ơn chị, hẹn gặp lại!');
  await walker.see(SENT);
  await page.getByText(code).waitFor({ state: 'detached' });
  await chip(walker, 'Chưa phản hồi', 7).waitFor();
  await chip(walker, 'Đã phản hồi', 3).waitFor();

  await pullDown(colleague);
  await colleague.see('Cảm ơn chị, hẹn gặp lại!');

  await chip(walker, 'Tất cả', 10).click();
  await exactly(walker, MENU).first().click();
  await exactly(walker, vi.button_edit).click();
  await page.getByPlaceholder('Nhập phản hồi').fill('Hẹn gặp lại chị ở chuyến sau!');
  await exactly(walker, vi.button_send).click();
  await page.getByText('Cảm ơn chị, hẹn gặp lại!').waitFor({ state: 'detached' });
  await pullDown(walker);
  await walker.see('Hẹn gặp lại chị ở chuyến sau!');

  await exactly(walker, MENU).first().click();
  await exactly(walker, vi.button_delete).click();
  await exactly(walker, vi.button_delete.toUpperCase()).click();
  await walker.see('Xóa phản hồi thành công');
  await pullDown(colleague);
  await chip(colleague, 'Chưa phản hồi', 8).waitFor();
});

journey(
  'two colleagues answer the same review: one answer stands there, and the second hears of it',
  async (journey) => {
    const { walker, another, requests } = journey;
    await openReviews(journey, walker, 'manager.demo');
    const colleague = await another();
    await openReviews(journey, colleague, 'manager.demo');

    await answer(walker, 'Cảm ơn chị');
    await walker.see(SENT);
    await answer(colleague, 'Xin cảm ơn');
    await colleague.see(/^Đồng nghiệp của bạn vừa phản hồi/);
    await colleague.see('Cảm ơn chị');
    assert.equal((await requests('/reply')).length, 1);
  },
);

journey('an answer that got lost is not posted twice; a refused one stays in its box', async (journey) => {
  const { walker, control, requests } = journey;
  const { page } = walker;
  await page.setViewportSize({ width: 320, height: 640 });
  await openReviews(journey, walker, 'manager.demo');

  await control('next', { path: '/profile/reviews/*', lose: true });
  await exactly(walker, REPLY).first().click();
  await page.getByPlaceholder('Nhập phản hồi').fill('Cảm ơn chị');
  const send = await exactly(walker, vi.button_send).boundingBox();
  assert.ok(send && send.x + send.width <= 320, 'the button lies beside the text, not off the screen');
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  await walker.see(SENT);
  assert.equal((await requests('/reply')).length, 1);

  const refusal = { status: 400, body: { error: { message: 'Phản hồi có từ không phù hợp' } } };
  await control('next', { path: '/profile/reviews/*', ...refusal });
  await answer(walker, 'Xin lỗi chị');
  await walker.see('Phản hồi có từ không phù hợp');
  await walker.tap(vi.button_close.toUpperCase());
  assert.equal(await page.getByPlaceholder('Nhập phản hồi').inputValue(), 'Xin lỗi chị');
  await exactly(walker, vi.button_send).click();
  await page.getByPlaceholder('Nhập phản hồi').waitFor({ state: 'detached' });
  assert.equal((await requests('/reply')).length, 3);
});

journey(
  'scrolling on reaches every review once, though a page failed; what strangers wrote runs nothing',
  async (journey) => {
    const { walker, control } = journey;
    const { page } = walker;
    const asked: string[] = [];
    page.on('request', (request) => asked.push(request.url()));
    page.on('dialog', () => assert.fail('a script of a review has run'));
    await openReviews(journey, walker, 'manager.demo');
    await control('next', { path: '/profile/company/reviews', status: 503 });

    const seen = new Set<string>();
    await page.mouse.move(195, 500);
    const end = page.getByText('HL700139');
    await until('the last review came into view', async () => {
      // At the very end there is nothing to scroll on: a finger goes back a little, too.
      for (const way of [500, -100]) await page.mouse.wheel(0, way);
      await page.waitForTimeout(60);
      for (const code of await page.getByRole('button', { name: /^HL\d+$/ }).allTextContents()) seen.add(code);
      return end.isVisible();
    });
    await chip(walker, 'Tất cả', 40).waitFor();
    assert.equal(seen.size, 40);
    assert.deepEqual(
      asked.filter((address) => /khong-phai-hinh|javascript:|\/x$/.test(address)),
      [],
    );
  },
);

journey(
  'nobody without the right is shown older reviews than the company opens, whatever the filter',
  async (journey) => {
    const { walker, control, backend, requests } = journey;
    const { page } = walker;
    await control('rights', { user: 'manager.demo', take: ['11124'] });
    await openReviews(journey, walker, 'manager.demo');
    await walker.tap(vi.screen_review_classifier);
    await exactly(walker, vi.text_route_review.toUpperCase()).click();
    // The seat map behind names its route as well.
    await page.getByText('Sài Gòn - Đà Lạt').filter({ visible: true }).click();
    await exactly(walker, vi.button_apply).last().click();
    await page.getByPlaceholder(vi.input_search_route).waitFor({ state: 'detached' });
    await exactly(walker, vi.button_apply).last().click();
    await exactly(walker, 'Sài Gòn - Đà Lạt').waitFor();
    await walker.tap(vi.screen_review_classifier);
    await exactly(walker, vi.button_cancel_filter).last().click();
    await exactly(walker, vi.text_route_review).waitFor();
    await walker.see('Chi tiết đánh giá');

    const queries = (await requests('/profile/company/reviews')).map(({ query }) => query as Record<string, unknown>);
    // A slow machine may have opened them twice.
    const areNarrowed = queries.map(({ trip_id }) => trip_id !== undefined);
    assert.deepEqual(
      areNarrowed.filter((one, index) => one !== areNarrowed[index - 1]),
      [false, true, false],
    );
    const firsts = queries.map(({ created_at }) => (created_at as { from: string }).from.slice(0, 10));
    assert.ok(
      firsts.every((day) => day === firsts[0] && day > backend.world.clock.day(-180)),
      firsts.join(', '),
    );
  },
);

/*
 * Measures whether people can read and reach what the app shows, by contrast and by position.
 * `faintest` gives the least legible text that matches a pattern, and bounding boxes tell whether
 * a text, a bubble or a seat is in sight. Layouts and colours settle some time after a press, so
 * positions are mostly polled with `until`. The journeys for small phones begin with `startSmall`,
 * whose size `isWhole` relies on.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { faintest } from './inks';
import { openUnit, pickSeats, seat } from './inUnit';
import { journey, until, type Journey, type Walker } from './journey';
import { openCampaign } from './onCampaign';
import { control, openCase, pick, seesFreeSeats } from './onMap';

/**
 * The contrast ratio that WCAG asks for text of normal size at level AA.
 */
const READABLE = 4.5;

async function seesClearly(walker: Walker, reads: RegExp, within?: string) {
  // If nothing matches, the contrast counts as 0. A pattern that no longer finds its text thus
  // fails instead of passing unnoticed.
  const { text, contrast } = (await faintest(walker, reads, within)) ?? { text: `nothing like ${reads}`, contrast: 0 };
  assert.ok(contrast >= READABLE, `"${text}" has a contrast of ${contrast}`);
}

journey('departures, and what a return trip has fixed, can be read by day and by night', async (journey) => {
  const { walker } = journey;
  const { page } = walker;
  await walker.signIn('manager.demo');
  await seesFreeSeats(walker);
  for (const colorScheme of ['light', 'dark'] as const) {
    await page.emulateMedia({ colorScheme });
    await walker.reload();
    await page.getByRole('tab', { name: vi.screen_operator, exact: true }).click();
    await walker.see('07:00');
    await seesClearly(walker, /^\d\d:\d\d$/);

    await page.getByRole('tab', { name: vi.screen_trip_diagram, exact: true }).click();
    await openCase(walker, journey, 'today');
    await pick(walker, 'A05');
    await walker.tap(vi.action_exchange_ticket);
    await walker.tap(vi.button_close);
    await seesFreeSeats(walker);
    await pick(walker, 'A18');
    // The colours are measured only once the control is disabled; before that they would be those
    // of an ordinary button.
    await until('the way back was fixed', () => control(walker, 'Đà Lạt - Sài Gòn').isDisabled());
    await seesClearly(walker, /^(Đà Lạt - Sài Gòn|\d\d\/\d\d\/\d{4}|\d\d:\d\d)$/);
    // Leaves the exchange, so that the second round, in dark colours, does not begin in the middle
    // of it.
    await control(walker, vi.action_cancel).click();
  }
});

/** The smallest phone that the app is used on. */
const SMALL = { width: 320, height: 568 };

async function startSmall({ walker }: Journey) {
  // The size is set before the reload, so the app starts on the small screen instead of being
  // shrunk to it.
  await walker.page.setViewportSize(SMALL);
  await walker.reload();
  await walker.signIn('manager.demo');
  await walker.button(/^\d\d:\d\d$/).waitFor();
}

/**
 * Checks top and bottom only. A text at 540 that is 30 high ends at 570, beyond 568, and is not
 * whole; one without a box is not either.
 */
const isWhole = async (walker: Walker, text: string) => {
  const place = await walker.text(text).boundingBox();
  return place !== null && place.y >= 0 && place.y + place.height <= SMALL.height;
};

journey('a small phone shows help to its end, and the conditions of a deal before it is approved', async (journey) => {
  const { walker, push } = journey;
  const { page } = walker;
  await page.emulateMedia({ colorScheme: 'dark' });
  await startSmall(journey);
  await push({ user: 'manager.demo', how: 'tap', sample: 'operator_problems_score' });
  const help = page.getByRole('button', { name: /như mô tả khi khách đặt vé về: tên nhà xe/ });
  await help.scrollIntoViewIfNeeded();
  await help.click();
  const bubble = page.getByRole('tooltip');
  await until('the bubble was in sight', async () => {
    const place = await bubble.boundingBox();
    return place !== null && place.y >= 0 && place.y + place.height <= SMALL.height;
  });
  await bubble.click();

  await openCampaign(journey, 901, { defaultIndex: 2 });
  await walker.tap('Bắt đầu duyệt');
  await walker.tap('Tiếp tục');
  await walker.text('Thời gian khuyến mãi').hover();
  // Each try scrolls 100 further and then asks for both headings at once. Seeing them one after
  // the other would not do.
  await until('two groups of conditions stood below each other', async () => {
    await page.mouse.wheel(0, 100);
    // The first `await` is essential: a bare promise is truthy, and the first heading would then
    // never count.
    return (await isWhole(walker, 'Phạm vi áp dụng')) && isWhole(walker, 'Phạm vi khách hàng');
  });
  await seesClearly(walker, /^(Vé đã thanh toán không được hủy|Không áp dụng cùng chương trình khác)$/);
});

/** Above the panel, which has come up and may have unfolded its tickets. */
const seesPicked = (walker: Walker, code: string) =>
  until('the seat stood above the panel', async () => {
    // The seat's middle must lie above the top of the panel's button. A seat at 300 that is 40
    // high has its middle at 320, so the button must begin below that.
    const place = await seat(walker, code).boundingBox();
    const edge = await walker.page.getByRole('button', { name: vi.text_seat_information }).boundingBox();
    return place !== null && edge !== null && place.y + place.height / 2 < edge.y;
  });

journey('a seat at the end of the bus stays in sight once it is picked', async (journey) => {
  const { walker } = journey;
  await walker.signIn('manager.demo');
  await walker.button(/^\d\d:\d\d$/).waitFor();
  await openUnit(journey, walker);
  await pickSeats(walker, 'B13');
  await walker.see(vi.text_yes_customer_info);
  await seesPicked(walker, 'B13');
});

journey('on a small phone a picked seat stays in sight, and so do the buttons below its tickets', async (journey) => {
  const { walker } = journey;
  await startSmall(journey);
  await openUnit(journey, walker);
  await pickSeats(walker, 'A08');
  await seesPicked(walker, 'A08');
  await walker.tap(vi.text_seat_information);
  await walker.see(vi.text_yes_customer_info);
  // Nothing is scrolled after the panel is opened, so the button has to fit beside the tickets as
  // they stand.
  assert.ok(await isWhole(walker, vi.action_update_seat));
});

journey('a small phone shows the whole phone number that somebody searches for', async (journey) => {
  const { walker } = journey;
  await startSmall(journey);
  await walker.tap(vi.button_search);
  const field = walker.page.getByPlaceholder(vi.input_search_phone_code_name);
  await field.fill('0888888888');
  // The delete button comes with the text, so the field is measured in the state in which somebody
  // reads the number.
  await walker.button(vi.button_delete).waitFor();
  // `scrollWidth` grows beyond `clientWidth` when the text does not fit, so 130 needed in 120
  // would mean that digits are cut off.
  const { room, needed } = await field.evaluate((input) => ({ room: input.clientWidth, needed: input.scrollWidth }));
  assert.ok(needed <= room, `${needed} points have ${room}`);
});

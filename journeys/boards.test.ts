import assert from 'node:assert/strict';
import { isDeepStrictEqual } from 'node:util';
import { vi } from '../app/core/texts/vi';
import { journey, START, until, type Journey, type Walker } from './journey';
import { control, pick, seesFreeSeats } from './onMap';

const BERGAMOT = 'rgb(56, 158, 13)';

const written = (date: string) => date.split('-').reverse().join('/');

async function openBoard(walker: Walker) {
  await walker.page.getByRole('tab', { name: vi.screen_operator, exact: true }).click();
  await walker.see(vi.text_sold);
}

/** By the day picker, as the date bar opens it. */
async function goTo(walker: Walker, date: string) {
  await walker.tap(/^\d\d tháng \d\d, \d{4}$/i);
  await control(walker, written(date)).click();
  await walker.tap(vi.button_apply);
}

const card = ({ page }: Walker, name: string) => page.getByRole('button', { name: new RegExp(name) }).first();

/** Leaves one card on the board, so that each time stands there once. */
async function showRoute(walker: Walker, name: string) {
  await control(walker, vi.text_route_trip).click();
  await control(walker, name).click();
  await walker.tap(vi.button_apply);
  await card(walker, name).waitFor();
}

/** A long press opens what can be done with a trip. */
async function offer(walker: Walker, time: string) {
  await control(walker, new RegExp(`^${time}`)).click({ delay: 900 });
  await walker.see(vi.text_select_action);
}

const caseOf = ({ backend }: Journey, name: string) => {
  const departure = backend.world.cases[name];
  assert.ok(departure, `the back end has no case "${name}"`);
  return departure;
};

const ROUTE = 'Sài Gòn - Nha Trang';

/** The edge beside the time tells the state of the trip. */
const seesEdge = ({ page }: Walker, time: string, color: string) =>
  page.waitForFunction(
    ([wanted, tone]) =>
      Array.from(document.querySelectorAll('[role=button] *')).some(
        ({ textContent, previousElementSibling: edge }) =>
          textContent === wanted && edge && getComputedStyle(edge).backgroundColor === tone,
      ),
    [time, color],
  );

journey('a dispatcher sends a bus off, and a colleague sees it without a touch', async (walk) => {
  const { walker, another } = walk;
  const colleague = await another();
  const { date, time } = caseOf(walk, 'readyToDepart');
  const { time: unready } = caseOf(walk, 'oversold');
  await walker.signIn('dispatcher.demo');
  await colleague.signIn('manager.demo');
  for (const person of [walker, colleague]) {
    await openBoard(person);
    await goTo(person, date);
    await showRoute(person, ROUTE);
  }

  await offer(walker, time);
  assert.equal(await walker.page.getByText(vi.action_cancel_trip, { exact: true }).count(), 0);
  // The second tap must not close the question, which nobody has read yet.
  await control(walker, vi.action_export_trip).dblclick();
  await walker.tap(vi.button_confirm.toUpperCase());
  await seesEdge(walker, time, BERGAMOT);
  await seesEdge(colleague, time, BERGAMOT);

  const lastTime = '22:00';
  assert.notEqual(unready, lastTime);
  await offer(walker, lastTime);
  await walker.tap(vi.action_export_trip);
  await walker.see(vi.error_empty_trip);
  await walker.tap(vi.button_ok.toUpperCase());
  await walker.page.getByRole('tab', { name: vi.screen_tab_trip_part, selected: true }).waitFor();
});

journey('a planned trip is cancelled once and restored', async (walk) => {
  const { walker, requests } = walk;
  const { date } = caseOf(walk, 'readyToDepart');
  await walker.signIn('manager.demo');
  await openBoard(walker);
  await goTo(walker, date);
  await showRoute(walker, ROUTE);
  await offer(walker, '22:00');
  await control(walker, vi.action_cancel_trip).dblclick();
  await walker.page.waitForFunction(() =>
    Array.from(document.querySelectorAll('[role=button] *')).some(
      (text) => text.textContent === '22:00' && getComputedStyle(text).textDecorationLine === 'line-through',
    ),
  );
  await offer(walker, '22:00');
  await walker.tap(vi.action_restore_trip);
  await walker.page.waitForFunction(
    () =>
      !Array.from(document.querySelectorAll('[role=button] *')).some(
        (text) => getComputedStyle(text).textDecorationLine === 'line-through',
      ),
  );
  const writes = (await requests('/v1/trip')).filter(({ method }) => method === 'POST' || method === 'PUT');
  assert.deepEqual(
    writes.map(({ body }) => (body as { status_info: number }).status_info),
    [3, 1],
  );
});

journey('the day stands on cards by route, by group, by both, and on a single one', async ({ walker }) => {
  const { page } = walker;
  await walker.signIn('manager.demo');
  await openBoard(walker);
  const [groups, routes] = [vi.text_route_groups, vi.text_routes];
  // Each time the board has other lines, and fewer or more of them.
  for (const [toggled, firstCard, heading] of [
    [groups, 'Cao nguyên', 'Đà Lạt - Sài Gòn'],
    [routes, 'Cao nguyên', ''],
    [groups, vi.text_all_trip, ''],
    [routes, 'Sài Gòn - Đà Lạt', ''],
  ] as const) {
    await control(walker, vi.screen_operator_classifier).click();
    await page.getByRole('checkbox', { name: toggled, exact: true }).click();
    await walker.tap(vi.button_apply);
    await card(walker, firstCard).waitFor();
    if (heading) await walker.see(heading);
  }
});

journey('the whole filter stays after a reload of the page, a choice of its chips does not', async (walk) => {
  const { walker, backend, control: steer } = walk;
  const { page } = walker;
  // The driver of the bus on which the account begins.
  const { routeId, date, time } = caseOf(walk, 'today');
  const trip = backend.world.trips.find((one) => one.routeId === routeId && one.date === date && one.time === time);
  const name = trip?.team.split('|')[2];
  assert.ok(name);
  await steer('service', {
    code: 'app_config_classifier',
    defaultParam: { fields: ['group'], statuses: [], categories: [] },
  });
  await walker.signIn('manager.demo');
  await openBoard(walker);
  await control(walker, vi.screen_operator_classifier).click();
  await page.getByRole('checkbox', { name: vi.text_route_groups }).click();
  await walker.tap(vi.text_driver_trip.toUpperCase());
  await control(walker, name).click();
  await walker.tap(vi.button_apply);
  // A tap on a group applies everything.
  await page.getByRole('radio', { name: 'Cao nguyên' }).click();

  const seesFilter = async () => {
    await control(walker, vi.text_group_trip.replace('{0}', '2')).waitFor();
    await control(walker, name).waitFor();
    await card(walker, 'Cao nguyên').waitFor();
    assert.equal(await page.getByText('Biển', { exact: true }).count(), 0);
  };
  await seesFilter();
  await control(walker, vi.text_template_trip).click();
  await control(walker, 'Giường nằm 40 chỗ').click();
  await walker.tap(vi.button_apply);
  await control(walker, 'Giường nằm 40 chỗ').waitFor();

  await walker.reload();
  await openBoard(walker);
  await seesFilter();
  await control(walker, vi.text_template_trip).waitFor();
});

journey('a seller picks a trip to come, above the line before those that have left', async ({ walker }) => {
  await walker.signIn('seller.demo');
  await walker.see(/^Xin chào/);
  await walker.page.getByRole('dialog').getByRole('button').nth(1).click();
  await seesFreeSeats(walker);
  await control(walker, /^\d\d:\d\d$/).click();
  const line = await walker.text(vi.text_after_trip).boundingBox();
  const coming = await control(walker, /^13:00/).boundingBox();
  const left = await control(walker, /^07:00/).boundingBox();
  assert.ok(line && coming && left && coming.y < line.y && line.y < left.y);
  await control(walker, /^13:00/).click();
  await control(walker, '13:00').waitFor();
  await seesFreeSeats(walker);
});

journey('a sale counts alike on the board, in its statistics and in the booking picker', async (walk) => {
  const { walker } = walk;
  const { page } = walker;
  const { time } = caseOf(walk, 'today');
  // The picker lies above the board, on which only the unfolded card tells the seats.
  const seats = async () => {
    const text = await page
      .getByRole('button', { name: new RegExp(`^${time}.*\\|`) })
      .last()
      .innerText();
    const [, sold, capacity] = /(\d+)\s*\|(\d+)/.exec(text) ?? [];
    return [Number(sold), Number(capacity)] as const;
  };
  await walker.signIn('manager.demo');
  await openBoard(walker);
  const [sold, capacity] = await seats();
  const areCounted = async () => isDeepStrictEqual(await seats(), [sold + 2, capacity]);

  await page.getByRole('tab', { name: vi.screen_trip_diagram }).click();
  await page.getByRole('radio', { name: vi.text_view_grid }).click();
  await pick(walker, 'A12', 'A14');
  await walker.tap(vi.action_hold_seat);
  await walker.see(/Tầng 1 \(9\)/);
  await control(walker, time).click();
  await walker.see(vi.screen_trip_picker);
  await until('both seats were counted', areCounted);
  await page
    .getByRole('button', { name: new RegExp(`^${time}`) })
    .last()
    .click();

  await openBoard(walker);
  await until('both seats were counted', areCounted);
  const [, all] = /(\d+)\/\d+/.exec(await walker.text(new RegExp(`^${vi.text_sold}`)).innerText()) ?? [];
  await walker.tap(vi.action_daily_summary);
  const legend = async (label: string) =>
    parseInt(await walker.text(new RegExp(`^\\d+ ${label.toLowerCase()}$`)).innerText(), 10);
  assert.equal((await legend(vi.text_paid)) + (await legend(vi.text_booked)), Number(all));
});

journey('behind an open trip a long board draws no more trips, and it stands where it stood', async (walk) => {
  const { walker, control: steer } = walk;
  const { page } = walker;
  await steer('reset', { now: START, routes: 80 });
  await walker.reload();
  await walker.signIn('manager.demo');
  await openBoard(walker);
  await page.mouse.move(195, 500);
  await until('a card further down came into view', async () => {
    await page.mouse.wheel(0, 300);
    return walker.text(/Vũng Tàu 9$/).isVisible();
  });
  /** Also while another screen covers them. */
  const cards = () => page.getByText(/^\d+ chuyến$/).count();
  const trip = page.getByRole('button', { name: /^\d\d:\d\d/ }).nth(3);
  await trip.hover();
  const [drawn, place] = [await cards(), await trip.boundingBox()];
  await trip.click();
  await page.getByRole('tab', { name: vi.screen_tab_trip_manage, selected: true }).waitFor();
  const sold = () =>
    page
      .getByText(new RegExp(`^${vi.text_sold}`))
      .first()
      .textContent();
  const before = await sold();
  await steer('sell', { user: 'seller.demo', case: 'today', seats: ['B01'] });
  await until('the covered board counted the sale', async () => (await sold()) !== before);
  assert.ok((await cards()) <= drawn, 'the covered board draws more than before');
  await walker.tap(vi.button_back);
  await trip.click({ trial: true });
  assert.deepEqual(await trip.boundingBox(), place);
});

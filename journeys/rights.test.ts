import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { noticeOfTicket } from '../backend/world/notices/noticeContents';
import { openUnit } from './inUnit';
import { journey, type Journey, type Walker } from './journey';
import { control, openTrip, pick, seesFreeSeats, written } from './onMap';

const REFUSED = 'Bạn không có quyền thực hiện thao tác này';
const HIDDEN = '*'.repeat(10);

const signIn = async (walker: Walker, user: string) => {
  await walker.signIn(user);
  // Who sells at a counter says first at which office.
  if (user === 'seller.demo') await walker.page.getByRole('dialog').getByRole('button').nth(1).click();
  await seesFreeSeats(walker);
};

const openTab = ({ page }: Walker, name: string) => page.getByRole('tab', { name, exact: true }).click();

/** The device asks for the user's rights and the company's settings again, whatever is selected on the map. */
async function synchronise({ push }: Journey, walker: Walker, user = 'manager.demo') {
  await push({ user, how: 'tap', data: { extras: { refId: 'Setting', defaultParam: '{}' } } });
  await walker.page.getByText(vi.text_sync_data).filter({ visible: true }).click();
  await walker.see(vi.toast_synced);
  await walker.page.goBack();
}

journey('whoever may not give discounts finds campaigns and no way to a new one', async (journey) => {
  const { walker, control: steer, backend } = journey;
  await signIn(walker, 'manager.demo');
  await openUnit(journey, walker);
  await openTab(walker, vi.screen_tab_trip_promotion);
  await walker.tap(vi.button_new_campaign);
  await walker.see(vi.text_campaign_discount_config);
  await walker.page.getByRole('textbox').last().fill('10');
  await steer('rights', { user: 'manager.demo', take: ['11200'] });
  await walker.tap(vi.button_apply);
  await walker.see(REFUSED);
  assert.deepEqual(
    backend.world.tripDiscounts.filter(({ name }) => String(name).includes('10')),
    [],
  );

  await walker.reload();
  await seesFreeSeats(walker);
  await openUnit(journey, walker);
  await openTab(walker, vi.screen_tab_trip_promotion);
  await walker.see(vi.text_campaign_available);
  assert.equal(await walker.button(vi.button_new_campaign).count(), 0);
});

journey('whoever may not see passengers gets the same answer at every list of them', async (journey) => {
  const { walker, control: steer, backend } = journey;
  const { page } = walker;
  await steer('rights', { user: 'manager.demo', take: ['5004', '5030', '5031'] });
  await signIn(walker, 'manager.demo');
  const refusal = vi.error_view_idled_ticket;
  const seesNobody = async () => {
    await walker.see(refusal);
    await page.getByText(refusal).waitFor({ state: 'detached' });
    assert.equal(await page.getByText(vi.screen_trip_eir).count(), 0);
  };

  await walker.tap(vi.text_select_action);
  await walker.text(vi.action_trip_eir_all).click();
  await seesNobody();
  await journey.push({ user: 'manager.demo', how: 'tap', sample: 'cancelled_ticket' });
  await seesNobody();

  const { routeId, date, time } = backend.world.cases.today ?? {};
  const cancelled = backend.world.tickets.find(
    (ticket) => ticket.status === 3 && ticket.tripId === routeId && ticket.tripDate === `${date} ${time}`,
  );
  await walker.tap(vi.button_search);
  await page.getByPlaceholder(vi.input_search_phone_code_name).fill(String(cancelled?.code));
  await page.getByTestId(`booking-${cancelled?.code}`).first().click();
  await seesNobody();
  await page.goBack();

  await openUnit(journey, walker);
  await openTab(walker, vi.screen_tab_trip_customer);
  await walker.see(refusal);
  assert.equal(await page.getByTestId(/^passenger-/).count(), 0);
});

journey('a customer whom the company hides leaves the bar of the map, and is starred in the search', async (all) => {
  const { walker, control: steer, backend } = all;
  const { page } = walker;
  await steer('rights', { user: 'manager.demo', grant: ['10063'] });
  await signIn(walker, 'manager.demo');
  const today = backend.world.clock.day();
  const sold = backend.world.tickets.find(
    ({ tripId, tripDate, status, customerInfo }) =>
      tripId === backend.world.cases.today?.routeId && tripDate === `${today} 07:00` && status === 2 && customerInfo,
  );
  const [seat = '', [phone = ''] = []] = [sold?.seatCode.split('|')[0], sold?.customerInfo.match(/0\d{9}/) ?? []];
  await openTrip(walker, { date: today, time: '07:00' });
  await control(walker, seat).click();
  await control(walker, phone).waitFor();

  await steer('hide-customers', { after: 1, unit: 'M' });
  await synchronise(all, walker);
  await control(walker, phone).waitFor({ state: 'detached' });

  await walker.tap(vi.button_search);
  await page.getByPlaceholder(vi.input_search_phone_code_name).fill(phone);
  await page.getByTestId(`booking-${sold?.code}`).getByText(HIDDEN).waitFor();
});

journey('a notice leads past the last date of the company, where nobody sells without the right', async (journey) => {
  const { walker, control: steer, backend } = journey;
  const { page } = walker;
  const search_range = JSON.stringify({ min_time: '90 days', max_time: '2 days' });
  await steer('setting', { company: 101, group: 'DATA', values: { search_range } });
  await steer('rights', { user: 'seller.demo', grant: ['60004'] });
  await signIn(walker, 'seller.demo');
  await walker.button(vi.text_quickly_booking).waitFor();
  const date = backend.world.clock.day(5);
  const { routeId, time } = backend.world.cases.today ?? {};
  const far = { route: routeId, date, time, seats: ['A01'] };
  await steer('sell', { ...far, phone: '0909456456', name: 'Khách Xa' });
  await steer('cancel', far);
  const ticket = backend.world.tickets.at(-1);
  assert.ok(ticket);
  const content = noticeOfTicket(backend.world, ticket);
  const data = { type: 'cancelled_ticket', data: JSON.stringify({ content }) };
  // After a start the map goes back to the last date once the company's limits are there.
  await synchronise(journey, walker, 'seller.demo');
  await journey.push({ user: 'seller.demo', how: 'tap', data });
  await walker.see(vi.screen_trip_eir);
  await page.goBack();
  await control(walker, written(date)).waitFor();
  await control(walker, 'A02').waitFor();
  assert.equal(await walker.button(vi.text_quickly_booking).count(), 0);
  await pick(walker, 'A02');
  await walker.tap(vi.action_hold_seat);
  await walker.see(vi.toast_not_permission);
  assert.equal(backend.world.tickets.at(-1), ticket);
});

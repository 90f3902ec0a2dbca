/*
 * Lets two people, or a person and a change made behind the page, work on the same trip and checks
 * that neither spoils the other's work. A journey first brings a page into a half-finished state,
 * such as an open payment or a filled form, then changes the trip through the backend or a second
 * phone, and only then finishes the action. Results are read from the live objects in the
 * backend's world or from the recorded requests, so the order of these steps is what gives the
 * tests their meaning.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import type { Ticket } from '../backend/world';
import { openUnit, pickSeats, seesPicked } from './inUnit';
import { field, press } from './inFront';
import { journey, type Journey, until } from './journey';
import { isDeaf, openCase, pick, seesSelected } from './onMap';

/** The ticket on a seat of a trip, as it is now. */
function ticketOn({ backend }: Journey, name: string, code: string): Ticket {
  const { routeId, date, time } = backend.world.cases[name] ?? {};
  const ticket = backend.world.tickets.findLast(
    ({ tripId, tripDate, seatCode }) =>
      tripId === routeId && tripDate === `${date} ${time}` && seatCode.startsWith(`${code}|`),
  );
  assert.ok(ticket, `nobody sits on ${code}`);
  return ticket;
}

journey('a trip that a colleague cancelled takes no payment', async (journey) => {
  const { walker, control } = journey;
  const { page } = walker;
  await isDeaf(walker);
  await walker.signIn('manager.demo');
  await openCase(walker, journey, 'today');
  await pick(walker, 'A15');
  await seesSelected(walker, 'A15');
  await walker.tap(vi.action_pay_ticket);
  await walker.see(vi.screen_ticket_pay);
  // The trip changes only after the payment screen is open, so the page has to learn of it when
  // the payment is pressed. The ticket must then still have status 1.
  await control('trip', { user: 'dispatcher.demo', case: 'today', status_info: 3 });
  await press(walker, vi.button_pay);
  await page.getByRole('alertdialog').getByText(vi.text_cancelled_trip).waitFor();
  await page.getByRole('alertdialog').getByRole('button').click();
  assert.equal(ticketOn(journey, 'today', 'A15').status, 1);
});

journey('an agent who corrects the note of a booking does not pay it from the deposit', async (journey) => {
  const { walker, backend } = journey;
  const { routeId, date, time } = backend.world.cases.agentToday ?? {};
  const ticket = backend.world.tickets.find(
    ({ tripId, tripDate, status, createdUser }) =>
      tripId === routeId && tripDate === `${date} ${time}` && status === 1 && createdUser === 'agent.demo',
  );
  assert.ok(ticket, 'the agent has no booking');
  Object.assign(ticket, { paymentType: 4, paymentInfo: '4:Tài xế thu:', collectingAmount: ticket.fare });
  // The backend may change the ticket in place, so the amounts are copied before the agent signs
  // in. Without the copy, the comparison at the end would hold the ticket against itself.
  const due = { ...ticket };
  await walker.signIn('agent.demo');
  await walker.page.getByRole('radio', { name: vi.text_view_grid }).click();
  const [code = ''] = ticket.seatCode.split('|');
  await pick(walker, code);
  await walker.tap(vi.button_next);
  await walker.see(vi.screen_ticket_detail);
  await field(walker, vi.input_note).fill('Đón ở cổng sau');
  await press(walker, vi.button_update);
  await walker.see(vi.toast_ticket);
  assert.match(ticket.note, /cổng sau/);
  // Turns the four fields about money into one string, so a single comparison covers them and
  // leaves the note, which is meant to change, out of it.
  const money = ({ status, paymentType, paymentInfo, collectingAmount }: Ticket) =>
    JSON.stringify([status, paymentType, paymentInfo, collectingAmount]);
  assert.equal(money(ticket), money(due));
});

journey('two people give a trip a driver each, and both drive', async (journey) => {
  const { walker, backend } = journey;
  const { routeId, date, time } = backend.world.cases.today ?? {};
  const trip = backend.world.trips.find((one) => one.routeId === routeId && one.date === date && one.time === time);
  assert.ok(trip);
  trip.team = '';
  const other = await journey.another();
  const people = [walker, other] as const;
  // Locators are looked up only when they are used, so they can be made before either person has a
  // dialog open.
  const lists = people.map(({ page }) => page.getByRole('dialog'));
  for (const [index, person] of people.entries()) {
    const user = index === 0 ? 'manager.demo' : 'dispatcher.demo';
    await person.signIn(user);
    await openCase(person, journey, 'today');
    await openUnit(journey, person, user);
    await press(person, vi.text_booking_sum);
    await press(person, 'Chưa gán tài xế');
    // The first person takes the fifth button and the second the sixth, so the two choices differ.
    // Both choose before either confirms, which means the second confirmation comes from a list
    // opened before the first driver was saved.
    await lists[index]
      ?.getByRole('button')
      .nth(4 + index)
      .click();
  }
  for (const [index, { page }] of people.entries()) {
    await lists[index]?.getByRole('button', { name: vi.button_done }).click();
    await page.getByText('Chưa gán tài xế').waitFor({ state: 'detached' });
  }
  // The first driver shows at once on both phones.
  await until('both drivers were on the trip', () => trip.team.split('~').length >= 3);
});

journey('a trip that a colleague moves is printed and discounted at its new time', async (journey) => {
  const { walker, control, backend, requests } = journey;
  const { page } = walker;
  const { routeId: route, date } = backend.world.cases.today ?? {};
  // A trip is addressed by its route, date and present time. Each move therefore has to name the
  // time that the move before it set: 10:00 to 15:10, then 15:10 to 16:20.
  const move = (time: string, to: string) => control('trip', { user: 'manager.demo', route, date, time, to });
  await walker.signIn('manager.demo');
  await openCase(walker, journey, 'today');
  await pick(walker, 'A15');
  await walker.tap(vi.action_print_ticket);
  await walker.text('Mẫu 80mm').click();
  await page.getByText('10:00', { exact: true }).last().waitFor();
  await move('10:00', '15:10');
  await page.getByText('15:10', { exact: true }).last().waitFor();
  await walker.tap(vi.button_close);
  // The message holds a placeholder for the time. The part before "{0}" is joined with 15:10, so
  // the pattern checks the wording and the new time together.
  await walker.see(new RegExp(`^${vi.message_alert_moved_trip.split('{0}')[0]}15:10`));
  await walker.tap(vi.button_ok.toUpperCase());
  await seesSelected(walker, 'A15');

  await openUnit(journey, walker);
  await pickSeats(walker, 'A15');
  await seesPicked(walker, 1);
  await page.getByRole('tab', { name: vi.screen_tab_trip_promotion }).click();
  await press(walker, vi.button_new_campaign);
  await page.getByRole('textbox', { name: vi.input_campaign_discount_percentage_or_relative_value }).last().fill('20');
  // The discount is already filled in when the trip moves again. The open form has to follow,
  // because the campaign sent afterwards must carry 16:20 and not the time at which the form was
  // opened.
  await move('15:10', '16:20');
  await walker.see(/^16:20\|/);
  await press(walker, vi.button_apply);
  await walker.see(vi.toast_campaign_created);
  const [campaign] = (await requests('/v1/fare_configs')).filter(({ method }) => method === 'POST');
  assert.equal((campaign?.body as { times: string }).times, '16:20');
  await page.getByRole('tab', { name: vi.screen_tab_trip_manage }).click();
  // The seat picked before the move must still be picked after the detour through the promotion
  // tab.
  await seesPicked(walker, 1);
});

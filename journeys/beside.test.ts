import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { last, press } from './inFront';
import { journey, START, type Journey, type Walker } from './journey';
import { control, dayAfter, isDeaf, openCase, pick, seesFreeSeats, seesSelected, written } from './onMap';

async function open(walker: Walker, journey: Journey, ...codes: string[]) {
  await walker.signIn('manager.demo');
  await openCase(walker, journey, 'today');
  await pick(walker, ...codes.slice(0, 1));
  await seesSelected(walker, ...codes);
}

const isRefused = async (walker: Walker) => {
  await walker.see(/vừa được người khác cập nhật/);
  await walker.page.getByRole('alertdialog').getByRole('button').click();
  await walker.page.getByRole('alertdialog').waitFor({ state: 'detached' });
};

/** The ticket on a seat of the trip, as it is now and wherever it goes. */
function ticketOn({ backend }: Journey, code: string) {
  const { routeId, date, time } = backend.world.cases.today ?? {};
  const ticket = backend.world.tickets.findLast(
    ({ tripId, tripDate, seatCode }) =>
      tripId === routeId && tripDate === `${date} ${time}` && seatCode.startsWith(`${code}|`),
  );
  assert.ok(ticket, `nobody sits on ${code}`);
  return ticket;
}

journey('a ticket that a colleague pays while it is being moved stays paid', async (journey) => {
  const { walker: first } = journey;
  const ticket = ticketOn(journey, 'A15');
  await isDeaf(first);
  await open(first, journey, 'A15');
  await first.tap(vi.action_move_ticket);

  const second = await journey.another();
  await open(second, journey, 'A15');
  await second.tap(vi.action_pay_ticket);
  await second.see(vi.screen_ticket_pay);
  await press(second, vi.button_pay);
  await second.see(vi.toast_pay_ticket);
  const paid = { ...ticket };
  assert.equal(paid.status, 2);

  await pick(first, 'A12');
  await isRefused(first);
  await seesFreeSeats(first);
  await pick(first, 'A12');
  await first.text(vi.text_quickly_booking).waitFor();
  assert.match(ticket.seatCode, /^A12/);
  assert.deepEqual([ticket.status, ticket.fare, ticket.paymentInfo], [paid.status, paid.fare, paid.paymentInfo]);
});

journey('tickets that a colleague cancels or takes to another day are moved no longer', async (journey) => {
  const { walker: first, control: steer } = journey;
  const second = await journey.another();
  await open(first, journey, 'A15');
  await first.tap(vi.action_move_ticket);
  await open(second, journey, 'A15');
  await second.tap(vi.action_move_ticket);
  const { date = '' } = journey.backend.world.cases.today ?? {};
  await control(second, written(dayAfter(date))).click();
  await seesFreeSeats(second);
  await second.page.getByRole('tab', { name: /^Tầng 2/ }).click();
  await pick(second, 'B20');
  await first.see(`${vi.toast_gone_ticket}: A15`);
  await first.text(vi.text_quickly_booking).waitFor();

  // On another day the map has no news of the ticket that is on its way.
  await pick(first, 'A11');
  await seesSelected(first, 'A11');
  await first.tap(vi.action_move_ticket);
  await control(first, written(dayAfter(date))).click();
  await seesFreeSeats(first);
  await steer('cancel', { user: 'seller.demo', case: 'today', seats: ['A11'] });
  await first.page.getByRole('tab', { name: /^Tầng 2/ }).click();
  await pick(first, 'B19');
  await isRefused(first);
  await first.see(`${vi.toast_gone_ticket}: A11`);
  assert.equal(ticketOn(journey, 'A11').status, 3);
});

journey('a booking that a colleague has changed still gets its additional seat', async (journey) => {
  const { walker, control: steer } = journey;
  await isDeaf(walker);
  await open(walker, journey, 'A15');
  await control(walker, vi.text_adding_ticket).click();
  await steer('pay', { user: 'seller.demo', case: 'today', seats: ['A15'] });
  await pick(walker, 'A12');
  await seesSelected(walker, 'A15', 'A12');
  await control(walker, vi.button_next).click();
  await walker.see(vi.screen_ticket_detail);
  await press(walker, vi.button_update);
  await walker.see(vi.toast_ticket);
  const [booked, added] = [ticketOn(journey, 'A15'), ticketOn(journey, 'A12')];
  assert.deepEqual([booked.status, added.status, added.code], [2, 1, booked.code]);
});

journey('a transfer asks only for what nobody has paid or cancelled meanwhile', async (journey) => {
  const { walker, control: steer } = journey;
  const asked = async () =>
    (await journey.requests('/gate/v1/order')).map(({ body }) => (body as { ticket_ids: string }).ticket_ids);
  const [first, second, third] = ['A05', 'A06', 'A07'].map((code) => String(ticketOn(journey, code).id));
  await open(walker, journey, 'A05', 'A06', 'A07');
  await walker.tap(vi.action_qr_payment);
  const code = walker.page.getByRole('img', { name: vi.text_scan_qr_to_pay });
  await code.waitFor();
  const sum = (text: string) => walker.page.getByText(`${vi.text_sum_to_pay}: ${text} đ`).waitFor();
  await sum('960.000');
  await steer('pay', { user: 'seller.demo', case: 'today', seats: ['A05'] });
  await sum('640.000');
  await steer('cancel', { user: 'seller.demo', case: 'today', seats: ['A06'] });
  await sum('320.000');
  assert.equal(await walker.page.getByText(vi.text_payment_success).count(), 0);
  await steer('transfer', {});
  await walker.see(vi.text_scan_qr_paid);
  await walker.page.getByText(`${vi.text_paid}: 320.000 đ`).waitFor();
  assert.deepEqual(await asked(), [[first, second, third].join(), [second, third].join(), third]);
});

journey('a form locks when its trip is confirmed', async (journey) => {
  const { walker, control: steer } = journey;
  await open(walker, journey, 'A15');
  await walker.tap(vi.action_pay_ticket);
  const pay = last(walker, vi.button_pay);
  await pay.and(walker.page.locator(':not([aria-disabled=true])')).waitFor();
  await steer('trip', { user: 'dispatcher.demo', case: 'today', closed_status: 2 });
  await pay.and(walker.page.locator('[aria-disabled=true]')).waitFor();
  assert.equal(ticketOn(journey, 'A15').status, 1);
});

journey('when its trip leaves an agent is told which one is shown, and picks nothing there', async (journey) => {
  const { walker, control: steer } = journey;
  const { page } = walker;
  /** A seat that nobody has on a departure of the agent's route. */
  const freeAt = (moment: string) => {
    const taken = journey.backend.world.tickets.filter(({ tripId, tripDate }) => tripId === 112 && tripDate === moment);
    const codes = Array.from({ length: 40 }, (_, index) => `C${String(index + 5).padStart(2, '0')}`);
    return codes.find((code) => !taken.some(({ seatCode }) => seatCode.startsWith(`${code}|`))) ?? '';
  };
  await steer('rights', { user: 'agent.demo', grant: ['5022'] });
  await walker.signIn('agent.demo');
  await page.getByRole('radio', { name: vi.text_view_grid }).click();
  const [date] = START.split(' ');
  const time = (await control(walker, /^\d\d:\d\d$/).innerText()).trim();
  const seat = freeAt(`${date} ${time}`);
  await pick(walker, seat);
  await seesSelected(walker, seat);
  await steer('trip', { user: 'dispatcher.demo', route: '112', date, time, closed_status: 1 });
  const dialog = page.getByRole('alertdialog');
  await dialog.waitFor();
  const [shown = ''] = /\d\d:\d\d/.exec(await dialog.innerText()) ?? [];
  assert.ok(shown > time, `${shown} is shown after ${time}`);
  await dialog.getByRole('button').click();
  await control(walker, shown).waitFor();
  await page.getByText(`1 vé: ${seat}`).waitFor({ state: 'detached' });

  // No route leads back.
  await pick(walker, freeAt(`${date} ${shown}`));
  await walker.tap(vi.action_hold_seat);
  await walker.tap(vi.action_exchange_ticket);
  await walker.tap(vi.button_close);
  await walker.see(vi.error_empty_route);
  await control(walker, vi.text_select_route).waitFor();
});

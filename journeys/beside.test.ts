import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { journey, type Journey, type Walker } from './journey';
import { control, dayAfter, openCase, pick, seesFreeSeats, seesSelected, written } from './onMap';

/** Hears nothing of what others do, as on a bad line: the services answer, the live connection does not. */
async function isDeaf({ page }: Walker) {
  await page.routeWebSocket(/socketcluster/, () => undefined);
  await page.reload();
}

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
  await second.page.getByRole('button', { name: vi.button_pay, exact: true }).last().click();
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
  await walker.page.getByRole('button', { name: vi.button_update, exact: true }).last().click();
  await walker.see(vi.toast_ticket);
  const [booked, added] = [ticketOn(journey, 'A15'), ticketOn(journey, 'A12')];
  assert.deepEqual([booked.status, added.status, added.code], [2, 1, booked.code]);
});

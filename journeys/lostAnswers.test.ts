import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { press } from './inFront';
import { journey, type Journey, until } from './journey';
import { control, openCase, pick, seesSelected } from './onMap';

const HOLD = { path: '/opx/v1/booking/offline', method: 'POST' };
const CHANGE = { path: '/opx/v1/booking', method: 'PUT' };

/** The writes of tickets that arrived, in their order. */
const sent = async ({ requests }: Journey) =>
  (await requests('/opx/v1/booking')).filter(({ method }) => method !== 'GET').map(({ method }) => method);

journey('a sale whose answers get lost goes on as if they had come', async (journey) => {
  const { walker, control: steer } = journey;
  const lose = (request: object) => steer('next', { ...request, lose: true });
  await walker.signIn('manager.demo');
  await openCase(walker, journey, 'today');

  await pick(walker, 'A12');
  await lose(HOLD);
  await control(walker, vi.button_next).click();
  await walker.see(vi.screen_ticket_detail);
  await walker.page.getByPlaceholder(vi.placeholder_phone_number).nth(1).fill('0909111222');
  await lose(CHANGE);
  await press(walker, vi.button_update);
  await walker.see(vi.toast_ticket);

  await pick(walker, 'A12');
  await seesSelected(walker, 'A12');
  await walker.tap(vi.action_move_ticket);
  await lose(CHANGE);
  await pick(walker, 'A14');
  await walker.text(vi.text_quickly_booking).waitFor();

  await pick(walker, 'A14');
  await walker.tap(vi.action_pay_ticket);
  await walker.see(vi.screen_ticket_pay);
  await lose(CHANGE);
  await press(walker, vi.button_pay);
  await walker.see(vi.toast_pay_ticket);

  await pick(walker, 'A14');
  await lose(CHANGE);
  await walker.tap(vi.action_print_ticket);
  // The title stands on the map's button, too.
  await walker.see('Mẫu 80mm');
  assert.deepEqual(await sent(journey), ['POST', 'PUT', 'PUT', 'PUT', 'PUT']);
  const ticket = journey.backend.world.tickets.at(-1);
  assert.deepEqual([ticket?.seatCode.slice(0, 3), ticket?.status, ticket?.numOfPrint], ['A14', 2, 1]);
  assert.equal(await walker.page.getByRole('alertdialog').count(), 0);
});

journey('what never arrived is told, and the next press does it', async (journey) => {
  const { walker, control: steer } = journey;
  const isTold = async () => {
    await walker.see(vi.message_alert_request);
    await walker.page.getByRole('alertdialog').getByRole('button').click();
    await walker.page.getByRole('alertdialog').waitFor({ state: 'detached' });
  };
  await walker.signIn('manager.demo');
  await openCase(walker, journey, 'today');
  await pick(walker, 'A12');
  await steer('next', { ...HOLD, status: 504 });
  await walker.tap(vi.action_hold_seat);
  await isTold();
  await walker.tap(vi.action_hold_seat);
  await walker.button(vi.action_cancel_ticket).waitFor();

  await steer('next', { ...CHANGE, status: 504 });
  await walker.tap(vi.action_confirm_ticket);
  await isTold();
  await walker.tap(vi.action_confirm_ticket);
  await walker.button(vi.action_unconfirmed_ticket).waitFor();

  // Nobody can tell what became of it until the line is back.
  const tickets = /\/booking\/tickets/;
  await steer('next', { ...CHANGE, lose: true });
  await walker.page.route(tickets, (route) => route.fulfill({ status: 500 }));
  await walker.tap(vi.action_unconfirmed_ticket);
  await walker.see(vi.message_alert_unknown_outcome);
  await walker.page.unroute(tickets);
  await walker.tap(vi.button_look_again);
  await walker.button(vi.action_confirm_ticket).waitFor();
});

journey('locked places stay locked on a new device that cannot read the vehicles', async (journey) => {
  const { walker, control: steer } = journey;
  await steer('next', { path: '/opx/v1/vehicle', status: 500, times: 20 });
  await walker.signIn('manager.demo');
  await openCase(walker, journey, 'lockedSeats');
  await until(
    'the seat plans were asked for',
    async () => (await journey.requests('/opx/v1/resource/seat_template')).length > 0,
  );
  await control(walker, 'A01').and(walker.page.locator('[aria-disabled=true]')).waitFor();
});

import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { journey, until, type Journey, type Walker } from './journey';
import { control, isDeaf, openCase, pick, seesFreeSeats } from './onMap';

const PASSENGER = 'Mạc Thị Kim Liên';

/** Goes from the list of cancelled tickets to the map, where the passenger needs a seat. */
async function startRestoring(walker: Walker, journey: Journey) {
  await walker.signIn('manager.demo');
  await seesFreeSeats(walker);
  await walker.tap('Sài Gòn - Đà Lạt');
  await walker.text('Vũng Tàu - Sài Gòn').click();
  await control(walker, 'Vũng Tàu - Sài Gòn').waitFor();
  await openCase(walker, journey, 'passengers');
  await walker.tap(vi.text_select_action);
  await walker.text(vi.action_trip_eir_cancel).click();
  await walker.page
    .getByTestId(/^passenger-/)
    .filter({ hasText: PASSENGER, visible: true })
    .getByRole('button', { name: vi.action_restore })
    .click();
  await walker.see(vi.text_moving_ticket);
}

/** The seats of the trip that the passenger has, and those that are held for nobody. */
const seats = ({ backend }: Journey) => {
  const { routeId, date, time } = backend.world.cases.passengers ?? {};
  return backend.world.tickets
    .filter(({ tripId, tripDate }) => tripId === routeId && tripDate === `${date} ${time}`)
    .filter(({ status, code, customerInfo }) => status === 1 && (code === '' || customerInfo.includes(PASSENGER)))
    .map(({ seatCode, code }) => `${seatCode.split('|')[0]} ${code && PASSENGER}`);
};

journey('whoever is restored sits where the last tap was, and no other seat stays held', async (journey) => {
  const { walker, control: steer } = journey;
  await startRestoring(walker, journey);
  await steer('next', { path: '/opx/v1/booking', method: 'PUT', status: 400 });
  await pick(walker, 'A18');
  await walker.page.getByRole('alertdialog').getByRole('button').click();
  await until('the seat is free again', () => seats(journey).length === 0);
  await pick(walker, 'A19');
  await walker.button(vi.text_quickly_booking).waitFor();
  assert.deepEqual(seats(journey), [`A19 ${PASSENGER}`]);
});

journey('of two who restore one ticket the second is told, and holds no seat', async (journey) => {
  const { walker, another, control: steer } = journey;
  const colleague = await another();
  // Both tap before either hears of the other.
  await isDeaf(colleague);
  await startRestoring(walker, journey);
  await startRestoring(colleague, journey);
  await steer('next', { path: '/opx/v1/booking', method: 'PUT', delay: 1500 });
  await pick(walker, 'A18');
  await until('the first one has a seat', () => seats(journey).join() === `A18 ${PASSENGER}`);
  await pick(colleague, 'A19');
  await until('one of them was refused', () => seats(journey).length === 1 && seats(journey)[0]?.includes(PASSENGER));
  await Promise.all([walker, colleague].map((person) => person.button(vi.text_quickly_booking).waitFor()));
  assert.equal(seats(journey).length, 1);
  assert.equal(await walker.page.getByText(vi.toast_gone_ticket).count(), 0, 'told of the own press as of a colleague');
});

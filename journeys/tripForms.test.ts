/*
 * Fills in the forms that change or add a trip and compares what the page shows with what the
 * backend holds. Most journeys take a trip from backend.world with tripAt, sign in through open
 * and turn to the part tab. The trip is a live object: the tests prepare it by writing to it, and
 * later read from it what the page has saved. Several journeys let somebody else change the trip
 * between opening a form and saving it, to see that nothing is overwritten unasked.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import type { Trip } from '../backend/world';
import { departure, openUnit } from './inUnit';
import { press } from './inFront';
import { journey, type Journey, type Walker, until } from './journey';

const tab = ({ page }: Walker, name: string) => page.getByRole('tab', { name, exact: true }).click();

const open = async (journey: Journey, user = 'manager.demo') => {
  const { walker } = journey;
  await walker.signIn(user);
  await walker.button(/^\d\d:\d\d$/).waitFor();
  await openUnit(journey, walker, user);
};

const tripAt = ({ backend }: Journey, time: string): Trip => {
  const { date } = backend.world.cases.today ?? {};
  // If there is no case for today, date is undefined, no trip matches and the assertion below
  // names the missing time.
  const trip = backend.world.trips.find((one) => one.routeId === 12 && one.date === date && one.time === time);
  assert.ok(trip, `no trip at ${time}`);
  return trip;
};

/**
 * Counts by the trip's present date and time, so the same call after a move looks for the tickets
 * at the new hour. A ticket's tripId is compared with the route, and the start of its tripDate
 * tells the departure. Tickets with status 3 do not count.
 */
const soldOn = ({ backend }: Journey, { routeId, date, time }: Trip) =>
  backend.world.tickets.filter(
    ({ tripId, tripDate, status }) => tripId === routeId && status !== 3 && tripDate.startsWith(`${date} ${time}`),
  ).length;

/** Turns the wheels to an hour in their sight. */
async function chooseHour(walker: Walker, hour: string) {
  await press(walker, new RegExp(`^${vi.input_time}`));
  await walker.page.getByTestId('wheel-HH').getByText(hour, { exact: true }).click();
  // The button repeats the chosen time, so this waits until the wheel has settled. It expects full
  // hours: '13' has to become 13:00.
  await walker.button(`${vi.input_time}: ${hour}:00`).waitFor();
  await walker.page.keyboard.press('Escape');
  await walker.page.getByTestId('wheel-HH').waitFor({ state: 'detached' });
}

journey('a trip gets its bus and crew, departs, comes back, and its history tells it', async (journey) => {
  const { walker } = journey;
  const trip = tripAt(journey, '10:00');
  // Emptied before sign-in, so that the page reads a trip without bus and crew and has something
  // to complain about.
  Object.assign(trip, { vehicle: '', team: '' });
  await open(journey, 'dispatcher.demo');
  await tab(walker, vi.screen_tab_trip_part);
  await press(walker, vi.action_export_trip);
  await walker.see(`${vi.error_empty_trip} ${vi.input_vehicle.toLowerCase()}, ${vi.input_driver.toLowerCase()}`);
  await press(walker, vi.button_ok.toUpperCase());

  await press(walker, new RegExp(`^${vi.input_vehicle}`));
  await walker.page.getByPlaceholder(vi.text_placeholder_vehicle).fill('51B-123.45');
  await walker.page.getByText('51B-123.45', { exact: true }).last().click();
  await press(walker, vi.button_update);
  await walker.see(vi.toast_detail);
  assert.match(trip.vehicle, /51B-123\.45/);
  // Only the vehicle was chosen in the form, yet the crew has to be filled in with it.
  assert.match(trip.team, /^1~2\|/);

  await press(walker, vi.action_export_trip);
  await press(walker, vi.button_confirm.toUpperCase());
  await press(walker, vi.action_import_trip);
  await press(walker, vi.button_confirm.toUpperCase());
  // The action to depart is offered again once the trip is back, so both steps are done before the
  // history is read.
  await walker.button(vi.action_export_trip).waitFor();
  await tab(walker, vi.screen_tab_trip_history);
  await walker.page.getByText(vi.action_export_trip, { exact: true }).last().waitFor();
  await walker.page.getByText(vi.action_import_trip, { exact: true }).last().waitFor();
});

journey('a trip moves to another time with its tickets and crew, but not onto another trip', async (journey) => {
  const { walker } = journey;
  const trip = tripAt(journey, '10:00');
  const { vehicle, team } = trip;
  // Counted before the move, because afterwards the trip looks for its tickets at 15:00.
  const sold = soldOn(journey, trip);
  await open(journey);
  await tab(walker, vi.screen_tab_trip_part);
  await press(walker, vi.action_update_time_trip);
  // Another trip already leaves at 13:00, so this hour has to be refused and the form has to stay
  // open for a second choice.
  await chooseHour(walker, '13');
  await press(walker, vi.button_update);
  await walker.see(vi.message_alert_update_time_trip.replace('{0}', '13:00'));
  await press(walker, vi.button_close.toUpperCase());
  await chooseHour(walker, '15');
  // The passengers have just been told another time.
  await journey.control('trip', { user: 'dispatcher.demo', case: 'today', to: '18:10' });
  await press(walker, vi.button_update);
  await walker.see(vi.text_written_meanwhile.replace('{0}', '18:10'));
  await press(walker, vi.button_close.toUpperCase());
  // The first press only brought up the warning about 18:10. With that seen and closed, the same
  // choice is sent again and now goes through.
  await press(walker, vi.button_update);
  await walker.see(vi.toast_detail);
  await walker.see(/15:00 • /);
  await departure(walker, '15:00').getByText(`${sold}|40`).waitFor();
  // The trip is still the object found at 10:00, so this shows that it was moved itself and not
  // replaced by a copy.
  assert.deepEqual([trip.time, trip.vehicle, trip.team, soldOn(journey, trip)], ['15:00', vehicle, team, sold]);
});

journey('a note typed just before turning to another departure ends on its own trip', async (journey) => {
  const { walker, backend } = journey;
  const trip = tripAt(journey, '10:00');
  // The company has sold the bus, and the driver has left.
  const own = { vehicle: '1~5990|1|51B-999.99||0905111222|', team: '1~2|5901|Trương Văn Thôi|0905111000' };
  Object.assign(trip, own);
  await open(journey);
  await tab(walker, vi.screen_tab_trip_part);
  await walker.see('51B-999.99');
  await press(walker, `${vi.action_edit}: ${vi.input_note}`);
  await walker.page.getByRole('textbox', { name: vi.input_note }).fill('Chờ khách đoàn 10 phút');
  // Nothing has saved the note yet. Leaving for another departure has to do it, and for the trip
  // it was typed on.
  await departure(walker, '11:30').click();
  await walker.see(/11:30 • /);
  await until('the note was written', () => trip.note === 'Chờ khách đoàn 10 phút');
  // Saving the note must not put another bus or crew in place of those which are no longer on
  // offer.
  assert.deepEqual({ vehicle: trip.vehicle, team: trip.team }, own);
  // Exactly one trip may carry the note; a second one would mean that it also landed on the
  // departure turned to.
  assert.equal(backend.world.trips.filter(({ note }) => note === trip.note).length, 1);
});

journey("a colleague's note shows before another one takes its place", async (journey) => {
  const { walker } = journey;
  const trip = tripAt(journey, '10:00');
  await open(journey);
  await tab(walker, vi.screen_tab_trip_part);
  // The words before the colon are left open, so the same call finds the button whether the editor
  // is open or closed.
  const pencil = () => press(walker, new RegExp(`: ${vi.input_note}$`));
  await pencil();
  await walker.page.getByRole('textbox', { name: vi.input_note }).fill('Đón ở cổng sau');
  // Written straight into the backend while the editor is open, so the page cannot know of it
  // before it saves.
  trip.note = 'Chờ khách đoàn';
  await pencil();
  await walker.see(vi.text_written_meanwhile.replace('{0}', trip.note));
  assert.match(trip.note, /^Chờ khách đoàn$/);
  await walker.page.getByRole('alertdialog').getByRole('button').click();
  await pencil();
  await pencil();
  // The text was typed only once, above, so it must have outlived the warning to be written now.
  await until('the note was written', () => trip.note === 'Đón ở cổng sau');
});

journey('trips added by either form stand among the departures at once', async (journey) => {
  const { walker, push, requests } = journey;
  const { page } = walker;
  await open(journey);
  // The form is reached from a pushed message whose button carries the refId, so no menu is
  // needed.
  const openForm = async (refId: string) => {
    const buttons = JSON.stringify([{ text: vi.button_ok, refId }]);
    await push({ how: 'message', data: { categoryId: 100, heading: 'Chuyến', buttons } });
    await walker.tap(vi.button_ok.toUpperCase());
  };
  /** The sheet fills in the time of now; another hour is a touch away. */
  const chooseTime = async (title: string, hour: string) => {
    await press(walker, new RegExp(`^${title}`));
    // Waits for the filled-in time first, since an hour chosen earlier could be overwritten by it.
    await walker.button(new RegExp(`^${title}: \\d\\d:\\d\\d`)).waitFor();
    await page.getByTestId('wheel-HH').getByText(hour, { exact: true }).click();
    await walker.button(new RegExp(`^${title}: ${hour}:`)).waitFor();
    await page.keyboard.press('Escape');
    await page.getByTestId('wheel-HH').waitFor({ state: 'detached' });
  };
  const add = async () => {
    await press(walker, vi.button_update);
    await page.getByRole('tab', { name: vi.screen_tab_trip_manage, selected: true }).waitFor();
    // Only the hour was chosen and the minutes come from the clock, so the departure to look for
    // is read from the request that was sent.
    const { time } = (await requests('/trip/child')).at(-1)?.body as { time: string };
    await departure(walker, time).waitFor();
  };
  await openForm('app_config_enhance');
  await chooseTime(vi.input_time_enhance, '10');
  await add();

  await openForm('app_config_intensify');
  await press(walker, new RegExp(`^${vi.input_route}`));
  await page.getByText('Sài Gòn - Đà Lạt', { exact: true }).last().click();
  await chooseTime(vi.input_time_enhance_2, '12');
  await add();
  // One request for each form: neither may have been sent twice.
  assert.equal((await requests('/trip/child')).length, 2);
});

/*
 * Checks what the ticket app does when a trip or a whole day ends or changes while it is open: a
 * night passes, a bus is swapped, a trip is cancelled. The tests act on two sides, on the screen
 * through walker and in the back end through its world or control calls, and then compare what
 * both show. The night journeys move time with timeOf, which shifts back end and app together.
 * Dates of the old day are read from world.clock before the first shift, because day() counts from
 * the clock in force.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { Clock } from '../backend/world/clock';
import { assignBus } from '../backend/world/seeds/crew';
import { planOfRoute, writeTrip } from '../backend/world/trips/trips';
import { departure, openUnit, pickSeats } from './inUnit';
import { press } from './inFront';
import { journey, START, until, type Journey } from './journey';
import { control, dayAfter, dispatch, pick, seesFreeSeats, seesSelected, written } from './onMap';

const HOUR = 3_600_000;
/**
 * START is a local time with a space in it; the T and the fixed +07:00 make it one exact moment,
 * whatever time zone the test machine has.
 */
const BEGIN = Date.parse(`${START.replace(' ', 'T')}+07:00`);

/** Lets time pass for everybody, until so many hours after the journey's first midnight. */
function timeOf({ backend, walker }: Journey) {
  // Hours are counted from this midnight and may pass 24: 23.95 is 23:57, 24.25 is 00:15 of the
  // next day and 32 is 08:00 of the next day.
  const midnight = Date.parse(`${START.slice(0, 10)}T00:00:00+07:00`);
  // Remembers where the last sleep ended, so the next one covers only the difference. Each call of
  // timeOf starts again at BEGIN, so a journey should make one and keep using it.
  let now = BEGIN;
  return async (hour: number) => {
    const next = midnight + hour * HOUR;
    // The back end gets its new clock before the app sleeps, so whatever the app asks on waking is
    // already answered by the new time.
    backend.world.clock = new Clock(next);
    await walker.sleep((next - now) / HOUR);
    now = next;
  };
}

/** "2026-12-31" as the day board writes it. */
const named = (date: string) => {
  // The parts stay strings, so leading zeros survive: 2027-01-05 gives 05 first and 01 as the
  // month.
  const [year, month, day] = date.split('-');
  return `${day} ${vi.text_month.toLowerCase()} ${month}, ${year}`;
};

journey('an app that was open overnight sells today, and knows what has happened since', async (walk) => {
  const { walker, backend } = walk;
  const { page } = walker;
  const { world } = backend;
  const sleepUntil = timeOf(walk);
  const tab = (name: string) => page.getByRole('tab', { name, exact: true }).click();
  // Both are fixed before time moves. After the night, day(1) no longer means morning but the day
  // after it.
  const [evening, morning] = [world.clock.day(), world.clock.day(1)];

  await sleepUntil(18);
  await walker.signIn('manager.demo');
  await control(walker, written(evening)).waitFor();
  await seesFreeSeats(walker);
  await tab(vi.screen_operator);
  await walker.see(named(evening));
  await tab(vi.screen_online);
  await page
    .getByTestId(/^receipt-/)
    .first()
    .waitFor();
  await tab(vi.screen_trip_diagram);

  // The plan changes in the back end while the app still holds what it loaded in the evening. The
  // check on A01 further down proves that the app has fetched it again.
  const plan = world.plans.find(({ id }) => id === 41);
  assert.ok(plan);
  plan.lockPositions = '1|1|1';
  // The words soon pass by.
  const told = walker.see(new RegExp(`^${vi.message_alert_replaced_trip.split('{0}')[0]}`));
  // The wait for the message is started before the sleep and finished with it; begun afterwards,
  // it could miss a message that had already gone.
  await Promise.all([told, sleepUntil(32)]);
  // The bar offers the days on both sides of the one on sale.
  await control(walker, written(world.clock.day(1))).waitFor();
  // By now the clock stands on the next morning, so the day awaited just above lies two days after
  // the start. A bar still built around the evening would end one day earlier.
  await page.getByRole('radio', { name: vi.text_view_grid }).click();
  // Joining both conditions with and() asks for one element that is A01 and disabled, not for two
  // separate ones.
  await control(walker, 'A01').and(page.locator('[aria-disabled=true]')).waitFor();
  await tab(vi.screen_operator);
  await walker.see(named(morning));

  const phone = '0909888777';
  // The date is morning, which is today by this point. Finding the booking by its phone number
  // shows that the app searches with the new day.
  const booking = { route: 12, date: morning, time: '19:00', seats: ['B19'], phone, name: 'Khách Tám Giờ' };
  await walk.control('book-online', booking);
  await tab(vi.screen_online);
  await walker.tap(vi.button_search);
  await page.getByPlaceholder(vi.input_search_phone_name).fill(phone);
  await page.keyboard.press('Enter');
  await walker.see(booking.name);
});

journey('the last buses leave after midnight, and the board and the map keep their day until morning', async (walk) => {
  const { walker, backend, requests } = walk;
  const { page } = walker;
  const { world } = backend;
  const sleepUntil = timeOf(walk);
  const [evening, morning] = [world.clock.day(), world.clock.day(1)];
  const tab = (name: string) => page.getByRole('tab', { name, exact: true }).click();
  // Holds the mouse button down for 900 ms, a long press, which opens the menu of actions for that
  // departure instead of simply choosing it.
  const offer = async (time: string) => {
    await control(walker, new RegExp(`^${time}`)).click({ delay: 900 });
    await walker.see(vi.text_select_action);
  };
  // This trip leaves half an hour before midnight, so its day is over while it is still waiting.
  // The record is kept because its closedStatus is read later.
  const late = writeTrip(world, { routeId: 12, date: evening, time: '23:30' });
  assert.ok(late);
  assignBus(world, late);
  await walk.control('rights', { user: 'dispatcher.demo', grant: ['11077'] });

  // This is 23:57, three minutes before the day changes, so the app signs in and sets its filter
  // on the old day.
  await sleepUntil(23.95);
  await walker.signIn('dispatcher.demo');
  await control(walker, written(evening)).waitFor();
  await tab(vi.screen_operator);
  await control(walker, vi.text_route_trip).click();
  await control(walker, late.name).click();
  await walker.tap(vi.button_apply);
  await control(walker, /^23:30/).waitFor();

  // The phone was locked, and the bus still stands at the platform.
  await sleepUntil(24.25);
  // It is now 00:15. The departure must still be on the board, although its date is yesterday.
  await offer('23:30');
  await walker.tap(vi.action_export_trip);
  await walker.see(`23:30 ${written(evening)}`);
  await walker.tap(vi.button_confirm.toUpperCase());
  // Polls the back end's record instead of the screen, so the journey goes on only when the
  // departure has really been stored.
  await until('the late bus has left', () => late.closedStatus === 1);
  await tab(vi.screen_trip_diagram);
  // Who wants to travel in the morning does not mean the bus of yesterday.
  await control(walker, '23:30').click();
  // The clock says 00:15, so 05:30 looks like a bus still to come, but the map is on the evening's
  // date. The app has to say that this departure is over; closing the question and going back must
  // leave the map on 23:30.
  await control(walker, /^05:30/).click();
  await walker.see(`05:30 ngày ${written(evening)} đã qua`);
  await control(walker, vi.button_close.toUpperCase()).click();
  await page.goBack();
  await control(walker, '23:30').waitFor();
  await tab(vi.screen_operator);
  await walker.see(named(evening));

  // Presses the update button, expects the question about a time gone by on the evening's date,
  // and gives the answer. The time is put into a pattern, so it can be a fixed 00:00 or an
  // expression for several minutes.
  const isAsked = async (time: string, answer: string) => {
    await press(walker, vi.button_update);
    await walker.see(new RegExp(`${time} ngày ${written(evening)} đã qua`));
    await walker.tap(answer.toUpperCase());
  };
  // A bus keeps its date, also when it is moved past midnight.
  await offer('22:00');
  await walker.tap(vi.action_update_time_trip);
  await control(walker, new RegExp(`^${vi.input_time}`)).click();
  // The wheel event goes to whatever lies under the pointer, hence the hover first. Scrolling up
  // by 1000 takes the hour from 22 to its top, 00.
  await page.getByTestId('wheel-HH').hover();
  await page.mouse.wheel(0, -1000);
  // Waits until the field itself shows 00:00 before closing the picker, or the picker could close
  // on an hour it was only passing.
  await walker.button(`${vi.input_time}: 00:00`).waitFor();
  await page.keyboard.press('Escape');
  await page.getByTestId('wheel-HH').waitFor({ state: 'detached' });
  await isAsked('00:00', vi.button_close);
  // Declining must send nothing. Only after this check is the same question confirmed, so the
  // request count cannot be mixed up with that of the second try.
  assert.equal((await requests('/trip/move_trip')).length, 0);
  await isAsked('00:00', vi.button_confirm);
  await walker.see(vi.toast_detail);
  // An extra one gets the date of the board. It is a quarter past twelve, or some minutes later on a slow machine.
  const now = '00:[12]\\d';
  // The pattern admits 00:10 to 00:29. With the clock last set to 00:15, that leaves fourteen
  // minutes for the steps since then.
  await control(walker, vi.action_enhance).click();
  await control(walker, new RegExp(`^${vi.input_time_enhance_2}`)).click();
  await walker.button(new RegExp(`^${vi.input_time_enhance_2}: ${now}`)).waitFor();
  await page.keyboard.press('Escape');
  await isAsked(now, vi.button_close);
  await page.goBack();

  // At 08:00 the board finally turns to the new day, though at 00:15 it still had the old one. The
  // map's bar then reaches the day after morning.
  await sleepUntil(32);
  await walker.see(named(morning));
  await tab(vi.screen_trip_diagram);
  await control(walker, written(dayAfter(morning))).waitFor();
  await control(walker, '08:30').waitFor();
});

journey('before dawn nobody sells a ticket for the bus of yesterday without knowing it', async (walk) => {
  const { walker, backend, requests } = walk;
  const { page } = walker;
  // Built before time moves, so it names the day on which the seat was picked.
  const question = `10:00 ngày ${written(backend.world.clock.day())} đã qua`;
  await walker.signIn('manager.demo');
  await control(walker, '10:00').waitFor();
  await page.getByRole('radio', { name: vi.text_view_grid }).click();
  await seesFreeSeats(walker);
  await pick(walker, 'A03');
  // The seat was picked on the first day; the attempt to hold it comes at 03:45 of the next.
  await timeOf(walk)(27.75);
  await control(walker, vi.action_hold_seat).click();
  await walker.see(question);
  await control(walker, vi.button_close.toUpperCase()).click();
  await control(walker, vi.button_close).click();

  await walker.tap(vi.text_quickly_booking);
  await page.getByRole('tab', { name: vi.action_invoice_ticket }).click();
  const form = page.getByRole('radio', { name: /Sài Gòn - Đà Lạt/ });
  await form.first().click();
  await press(walker, vi.action_print_ticket);
  await walker.see(question);
  // The count covers both ways of selling tried so far, holding a picked seat and printing a
  // ticket without one. Neither may reach the back end before the question is confirmed.
  assert.equal((await requests('/booking/offline')).length, 0);
  await walker.tap(vi.button_confirm.toUpperCase());
  await until('a ticket without a seat was made', () => backend.world.buckets.length === 1);
});

journey('after a breakdown nobody sells on a smaller bus before its passengers have seats', async (walk) => {
  const { walker, backend, control: steer, requests } = walk;
  const { world } = backend;
  const route = world.routes.find(({ id }) => id === 12);
  assert.ok(route);
  await walker.signIn('manager.demo');
  await control(walker, '10:00').waitFor();
  await openUnit(walk, walker);
  // Seeing 40 first gives the later 22 its meaning: the open screen took over the smaller plan
  // without being reloaded.
  await departure(walker, '10:00').getByText('|40').waitFor();
  // The bus that takes over is one of those that run at night.
  await steer('trip', { user: 'dispatcher.demo', case: 'today', seat_template: planOfRoute(world, route, '23:30') });
  await departure(walker, '10:00').getByText('|22').waitFor();
  await pickSeats(walker, 'A08');
  await walker.tap(vi.action_hold_seat);
  await walker.see(vi.error_valid_error_incorrect_ticket);
  // The refusal must come before any sale is sent, not as the back end's answer to one.
  assert.equal((await requests('/booking/offline')).length, 0);
});

journey('a passenger of a cancelled bus is found there, and moves to another one', async (walk) => {
  const { walker, backend, control: steer } = walk;
  const { page } = walker;
  // The empty defaults only satisfy the types; a missing case would leave no time or date to look
  // for.
  const { date = '', time = '' } = backend.world.cases.passengers ?? {};
  await steer('trip', { user: 'dispatcher.demo', case: 'passengers', status_info: 3 });
  const ticket = backend.world.tickets.find(({ customerInfo }) => customerInfo.includes('0913200102'));
  assert.ok(ticket);
  await walker.signIn('manager.demo');
  await seesFreeSeats(walker);
  await walker.tap(vi.button_search);
  await page.getByPlaceholder(vi.input_search_phone_code_name).fill(ticket.code);
  await page.getByTestId(`booking-${ticket.code}`).click();
  await seesSelected(walker, 'A03');
  await walker.see(vi.text_cancelled_trip);
  // News about a different trip arrives while the cancelled one is open. The wait for its time
  // afterwards checks that the app stays there.
  await dispatch(walk, 'today', { closed_status: 1 });
  await control(walker, time).waitFor();
  await walker.tap(vi.action_move_ticket);
  await control(walker, written(dayAfter(date))).click();
  await pick(walker, 'L03');
  // tripDate holds date and time in one string, so comparing its beginning is enough to see that
  // the passenger travels a day later.
  await until('the passenger has another bus', () => ticket.tripDate.startsWith(dayAfter(date)));
});

/*
 * Works on the page of a single trip: its tabs, its seat map and what is done with selected seats.
 * Most journeys enter through open, which signs in and goes to the trip, then pick seats and press
 * an action. Results are checked on the page and in backend.world or the recorded requests, since
 * a page can look right while the wrong thing was written. Changes by others come from a second
 * walker, from control or from writing into the world, usually while something is selected or half
 * done.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { departure, openUnit, pickSeats, seat, seesPicked } from './inUnit';
import { field, last, press } from './inFront';
import { journey, type Journey, type Walker, until } from './journey';
import { cancelSelected, dayAfter, openTrip, seesSelected } from './onMap';

/**
 * A journey with two people passes the second walker and its user; otherwise the journey's own
 * walker signs in as the manager.
 */
const open = async (journey: Journey, walker = journey.walker, user = 'manager.demo') => {
  await walker.signIn(user);
  // Who sells at a counter says first at which office.
  if (user === 'seller.demo') await walker.page.getByRole('dialog').getByRole('button').nth(1).click();
  await walker.button(/^\d\d:\d\d$/).waitFor();
  await openUnit(journey, walker, user);
};

/** The count at the head of the page. */
const seesSold = ({ page }: Walker, count: number) =>
  page.getByRole('button', { name: vi.text_booking_sum }).getByText(String(count), { exact: true }).waitFor();

journey('the tabs of a trip turn by touch, by swipe and from outside', async (journey) => {
  const { walker } = journey;
  const { page } = walker;
  const sees = (title: string) => page.getByRole('tab', { name: title, selected: true }).waitFor();
  await open(journey);
  // Over the seats it would move these.
  await walker.drag([350, 245], [-300, 0]);
  await sees(vi.screen_tab_trip_part);
  await page.getByRole('tab', { name: vi.screen_tab_trip_measure }).click();
  await sees(vi.screen_tab_trip_measure);
  // The number after the bar names the tab to open; with 5 the history has to end up selected.
  const buttons = JSON.stringify([{ text: vi.button_ok, refId: 'app_config_unit', injection: 'TAB_TRIP_UNIT|5' }]);
  await journey.push({ how: 'message', data: { categoryId: 100, heading: 'Chuyến', buttons } });
  await walker.tap(vi.button_ok.toUpperCase());
  await sees(vi.screen_tab_trip_history);
});

/** The editor lies above everything else, so what it shows comes last. */

journey('two seats are held, named and paid; others see it, and who picked one before is refused', async (journey) => {
  const { walker, another } = journey;
  await open(journey);
  const rival = await another();
  await open(journey, rival, 'seller.demo');
  // The rival picks B02 before the other one holds it, so this pick is out of date later on.
  await pickSeats(rival, 'B02');
  await seesPicked(rival, 1);

  await seesSold(walker, 21);
  await pickSeats(walker, 'B01', 'B02');
  await press(walker, vi.action_hold_seat);
  await walker.see(vi.toast_hold_ticket_success);
  // Both seats count at once: 21 sold before, 23 after.
  await seesSold(walker, 23);
  await departure(walker, '10:00').getByText('23|40').waitFor();

  await press(walker, vi.action_update_seat);
  await field(walker, vi.input_phone_number).fill('0909111222');
  await field(walker, vi.input_full_name).fill('Trịnh Công Vinh');
  await press(walker, vi.button_update);
  await walker.see(vi.toast_ticket);
  await press(walker, vi.action_pay_ticket);
  await walker.see(vi.screen_ticket_pay);
  await press(walker, vi.button_pay);
  await walker.see(vi.toast_pay_ticket);

  // The rival has done nothing since picking, so name and count must have come to that page by
  // themselves.
  await seat(rival, 'B01').getByText('Trịnh Công Vinh').waitFor();
  await seesSold(rival, 23);
  // The pick on the lost seat is still there, and holding it has to end in an alert and not in a
  // second ticket.
  await seesPicked(rival, 1);
  await press(rival, vi.action_hold_seat);
  await rival.page.getByRole('alertdialog').waitFor();
  // The name was typed once for both seats, so exactly two tickets must carry it, both with status
  // 2.
  const sold = journey.backend.world.tickets.filter(({ customerInfo }) => customerInfo.includes('Trịnh Công Vinh'));
  assert.deepEqual(
    sold.map(({ status }) => status),
    [2, 2],
  );
});

journey('a double tap on "pay" opens the form and takes no money', async (journey) => {
  const { walker, requests } = journey;
  await open(journey);
  await pickSeats(walker, 'A15');
  // The second tap comes when the form may already be open, with its own pay button in the same
  // place.
  await last(walker, vi.action_pay_ticket).dblclick();
  await walker.see(vi.screen_ticket_pay);
  await press(walker, vi.button_pay);
  await walker.see(vi.toast_pay_ticket);
  // One PUT belongs to the deliberate press in the form. A second would be money taken by the
  // double tap.
  const writes = (await requests('/v1/booking')).filter(({ method }) => method === 'PUT');
  assert.equal(writes.length, 1);
});

journey('two of three tickets move, and the unticked one stays', async (journey) => {
  const { walker } = journey;
  await open(journey);
  await pickSeats(walker, 'A05');
  // One tap on A05 selects all three tickets of the booking.
  await seesPicked(walker, 3);
  await walker.page.getByRole('checkbox', { name: 'A05' }).click();
  // Two of three remain ticked; the unticked one stays in the list and can be told from one that
  // is gone.
  await seesPicked(walker, 2, 3);
  await walker.tap(vi.action_move_ticket);
  await pickSeats(walker, 'B01');
  // One of the two tickets has its new seat and the other still waits for one.
  await seesPicked(walker, 1, 2);
  await pickSeats(walker, 'B02');
  await walker.see(vi.text_seat_information);
  const { world } = journey.backend;
  const seats = world.tickets
    .filter(({ customerInfo, tripDate }) => customerInfo.includes('0908777666') && tripDate.includes('10:00'))
    .map(({ seatCode }) => seatCode.split('|')[0]);
  // A05 was unticked and keeps its place, while the other two have gone to B01 and B02.
  assert.deepEqual(seats.sort(), ['A05', 'B01', 'B02']);
});

journey('what belongs to one departure never shows on another', async (journey) => {
  const { walker, control, requests } = journey;
  await open(journey);
  await pickSeats(walker, 'A05');
  await seesPicked(walker, 3);
  // Set before the tap, because it is meant for the next request for tickets, the one that 11:30
  // sends.
  await control('next', { path: '/opx/v1/booking/tickets', status: 500 });
  await departure(walker, '11:30').click();
  await walker.see(/11:30 • /);
  await walker.button(vi.button_try_again).waitFor();
  // The tickets of 11:30 failed to load, and the three picked at 10:00 must not stand in for them.
  assert.equal(await walker.page.getByText(/^Đã chọn/).count(), 0);

  // The answer for this trip comes late, when the next one is shown already.
  await control('next', { path: '/opx/v1/booking/tickets', delay: 2500 });
  await walker.tap(vi.button_try_again);
  await departure(walker, '13:00').click();
  await pickSeats(walker, 'B03');
  await walker.tap(vi.action_hold_seat);
  await walker.button(vi.action_update_seat).waitFor();
  const [hold] = await requests('/booking/offline');
  // The late answer for 11:30 must not have drawn the hold to its own trip: the request has to
  // name 13:00.
  assert.match(JSON.stringify(hold?.body), /13:00 23-12-2026/);
});

journey(
  'what is selected stays when its trip moves, though the tickets are read twice before the day',
  async (journey) => {
    const { walker, control } = journey;
    const { page } = walker;
    await open(journey);
    await pickSeats(walker, 'A05');
    await seesPicked(walker, 3);
    let release = () => {};
    // Requests for the list of trips wait for this promise, so tickets can be read again while the
    // page still has the old times.
    const isReleased = new Promise<void>((resolve) => (release = resolve));
    await page.route(/get_trips/, async (route) => {
      await isReleased;
      await route.continue();
    });
    const readAfter = async (change: () => Promise<unknown>) => {
      // Listening starts before the change, or a quick answer would be missed.
      const read = page.waitForResponse(/booking\/tickets/);
      await change();
      await (await read).finished();
    };
    await readAfter(() => control('trip', { user: 'dispatcher.demo', case: 'today', to: '15:10' }));
    // A sale on another trip sets off the second reading of the tickets, with the list of trips
    // still held back.
    await readAfter(() => control('sell', { user: 'seller.demo', time: '13:00', seats: ['A04'] }));
    release();
    await walker.see(/15:10 • /);
    await seesPicked(walker, 3);
    // The tickets moved along with their trip, so the page must not report them as gone.
    assert.equal(await page.getByText(vi.toast_gone_ticket).count(), 0);
  },
);

journey('a cancelled trip stays in sight while another departs, and comes back', async (journey) => {
  const { walker, control, backend } = journey;
  const { page } = walker;
  await walker.signIn('manager.demo');
  // The journey runs on the day after, so the trip is reached through the picker and not by open.
  const date = dayAfter('2026-12-23');
  await openTrip(walker, { date, time: '13:00' });
  await openUnit(journey, walker);
  await walker.see(/13:00 • /);
  await page.getByRole('button', { name: vi.text_select_action }).last().click();
  await walker.tap(vi.action_cancel_trip);
  await walker.see(vi.text_cancelled_trip);
  // The departure of another trip renews the list, which must not push the cancelled one off the
  // page.
  await control('trip', { date, time: '11:30', closed_status: 1 });
  await departure(walker, '11:30').getByText('11:30').waitFor();
  await walker.see(/13:00 • /);
  await walker.tap(vi.action_restore_trip);
  await walker.see(vi.action_on_online);
  const trip = backend.world.trips.find((one) => one.date === date && one.time === '13:00');
  assert.equal(trip?.statusInfo, 1);
});

journey('seats closed to online customers one after the other all stay closed', async (journey) => {
  const { walker, control, backend } = journey;
  await open(journey);
  const lock = async (code: string) => {
    await pickSeats(walker, code);
    // Each lock brings the same toast, so the one from the seat before must not be taken for an
    // answer.
    await walker.seeAnew(vi.toast_lock_seat, () => walker.tap(vi.action_lock_seat));
    await walker.tap(vi.button_close);
  };
  await lock('B01');
  const today = backend.world.trips.find(
    ({ time, date, routeId }) => time === '10:00' && date === '2026-12-23' && routeId === 12,
  );
  assert.ok(today);
  // Somebody else closes B03 between the two locks. The page has not been told, so sending back
  // its own list for B02 would lose this one.
  today.onlineLocks = { ...today.onlineLocks, 'B03|2|1|5': '1' };
  await lock('B02');
  // Keys keep the order in which they were added, so this also shows that B02 was added to the
  // locks and did not replace them.
  assert.deepEqual(
    Object.keys(today.onlineLocks).map((key) => key.split('|')[0]),
    ['B01', 'B03', 'B02'],
  );
  await until('both were told outside', async () => ((await control('sinks')) as unknown[]).length === 4);
});

type Spot = [x: number, y: number];

/** Fingers on the page, by how far they have come. They take their time: after a throw browsers swallow the next tap. */
async function moveFingers({ page }: Walker, placesAt: (part: number) => Spot[]) {
  const hand = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove', part: number) =>
    hand.send('Input.dispatchTouchEvent', { type, touchPoints: placesAt(part).map(([x, y], id) => ({ x, y, id })) });
  await touch('touchStart', 0);
  // The part runs from 0.05 to 1 in 20 moves with 10 milliseconds between them, slow enough to
  // count as a drag.
  for (let step = 1; step <= 20; step += 1) {
    await touch('touchMove', step / 20);
    await page.waitForTimeout(10);
  }
  // A finger that is lifted while it moves throws the page, and the browser lets the next tap only stop that.
  await page.waitForTimeout(100);
  await touch('touchMove', 1);
  // The end of a touch is sent without points, which lifts all fingers together.
  await hand.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await hand.detach();
}

journey('fingers zoom and move the seats, and a tap still hits', async (journey) => {
  const { walker } = journey;
  const { page } = walker;
  await open(journey);
  const place = async (code: string) => {
    await seat(walker, code).waitFor();
    return (await seat(walker, code).boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  };
  /** Once nothing moves any more. */
  const settled = async (code: string) => {
    // Two measurements 50 milliseconds apart must agree in place and width; until then the seats
    // are still gliding or zooming.
    let [before, now] = [await place(code), await place(code)];
    await until('the seats lay still', async () => {
      await page.waitForTimeout(50);
      [before, now] = [now, await place(code)];
      return before.x === now.x && before.y === now.y && before.width === now.width;
    });
    return now;
  };
  const start = await settled('A12');
  await walker.tap('Phóng to');
  const large = await settled('A12');
  assert.ok(large.width > 2 * start.width);
  // Two fingers close in from 200 pixels apart (95 and 295) to 80 (155 and 235), which has to make
  // the seats clearly smaller.
  await moveFingers(walker, (part) => [
    [95 + 60 * part, 500],
    [295 - 60 * part, 500],
  ]);
  const smaller = await settled('A12');
  assert.ok(smaller.width < 0.8 * large.width);
  // One finger goes up by 160 pixels, from 600 to 440, and the seats follow it.
  await moveFingers(walker, (part) => [[195, 600 - 160 * part]]);
  const moved = await settled('A12');
  assert.ok(moved.y < smaller.y);
  // Neither gesture may have turned the tab or picked a seat on its way.
  await page.getByRole('tab', { name: vi.screen_tab_trip_manage, selected: true }).waitFor();
  assert.equal(await page.getByText(/^Đã chọn/).count(), 0);
  // Taps at the place measured after zooming and moving, so a hit area left behind at the old
  // place would miss.
  await page.touchscreen.tap(moved.x + moved.width / 2, moved.y + moved.height / 2);
  await seesPicked(walker, 1);
  await page.getByRole('checkbox', { name: 'A12' }).waitFor();
});

journey('a scan leaves the workspace, and its ticket ends selected on the seat map', async (journey) => {
  const { walker, backend } = journey;
  await open(journey);
  await pickSeats(walker, 'A05');
  const ticket = backend.world.tickets.find(({ customerInfo }) => customerInfo.includes('0946555222'));
  assert.ok(ticket);
  // The code is laid before the camera first, as the scan looks for it as soon as it opens.
  await walker.holdCode(`1|${ticket.code}`);
  await walker.tap(vi.action_scan_ticket);
  await seesSelected(walker, 'A08');
});

journey('long after a departure nobody without the right sees a passenger', async (journey) => {
  const { walker, control, backend } = journey;
  // The setting and the right are changed before sign-in, so that the page starts with them.
  for (const company of backend.world.companies) company.hidesCustomers.time_hidden_info = '1';
  await control('rights', { user: 'manager.demo', grant: ['10063'] });
  await open(journey);
  // The name is readable at 10:00, which shows that its absence at 07:00 comes from the time
  // passed and not from a missing passenger.
  await seat(walker, 'A05').getByText('Đặng Thanh Trúc').waitFor();
  await departure(walker, '07:00').click();
  await walker.see(/07:00 • /);
  await seat(walker, 'A05').waitFor();
  const shown = await walker.page.getByTestId('seat-grid').textContent();
  // Looks through the whole grid for any ten-digit number starting with 0 and for the family name
  // seen before.
  assert.doesNotMatch(shown ?? '', /0\d{9}|Đặng/);
  assert.ok(await seat(walker, 'A03').isDisabled());
});

journey('a dispatcher learns what is missing, assigns it and sends the bus off', async (journey) => {
  const { walker } = journey;
  const { page } = walker;
  await walker.signIn('dispatcher.demo');
  await page.getByRole('tab', { name: vi.screen_operator }).click();
  await page
    .getByRole('button', { name: /^05:30/ })
    .last()
    .click();
  await walker.see(vi.text_after_trip);
  await press(walker, vi.action_export_trip);
  // Only the driver is missing here; the message names no vehicle.
  await walker.see(`${vi.error_empty_trip} ${vi.input_driver.toLowerCase()}`);
  await press(walker, vi.button_ok.toUpperCase());
  await walker.see(vi.input_category);
  await page.goBack();

  await press(walker, vi.text_booking_sum);
  await press(walker, 'Chưa gán tài xế');
  const list = page.getByRole('dialog');
  await list.getByRole('button').nth(4).click();
  await list.getByRole('button', { name: vi.button_done }).click();
  // The note about the missing driver has to go before the bus is sent off, or the same refusal
  // could come again.
  await page.getByText('Chưa gán tài xế').waitFor({ state: 'detached' });
  await press(walker, vi.action_export_trip);
  await press(walker, vi.button_confirm.toUpperCase());
  await walker.see(vi.text_trip_close_status_1);
  await press(walker, vi.text_select_action);
  // The menu of actions is open, and a trip that has left can no longer be cancelled from it.
  assert.equal(await page.getByText(vi.action_cancel_trip).count(), 0);
});

journey('a return ticket takes over the passenger; given up, the way out comes back', async (journey) => {
  const { walker, backend } = journey;
  const { page } = walker;
  await open(journey);
  // Starts the exchange of A15 and chooses the 10:00 trip of the following day for the way back.
  const goBack = async () => {
    await pickSeats(walker, 'A15');
    await press(walker, vi.action_exchange_ticket);
    await page
      .getByRole('button', { name: /^10:00/ })
      .last()
      .click();
    await walker.see('10:00 • 24/12/2026');
  };
  await goBack();
  await press(walker, vi.button_close);
  await walker.see('10:00 • 23/12/2026');
  // Giving up returns to the day of the way out with A15 still selected.
  await page.getByRole('checkbox', { name: 'A15' }).waitFor();

  // Lets go of that selection, so that goBack can begin by picking A15 once more.
  await press(walker, vi.button_close);
  await goBack();
  await pickSeats(walker, 'B12');
  await press(walker, vi.action_hold_seat);
  // Another seat is nearer to the door: the way back goes on.
  await press(walker, vi.action_move_ticket);
  await pickSeats(walker, 'B11');
  await walker.see(vi.text_seat_information);
  await pickSeats(walker, 'B11');
  await press(walker, vi.action_update_seat);
  // Nobody typed this name: it was taken over from the ticket of the way out, and it survived the
  // move from B12 to B11.
  assert.equal(await field(walker, vi.input_full_name).inputValue(), 'Trần Văn Lộc');
  await press(walker, vi.button_update);
  await walker.see(vi.toast_ticket);
  const onSeat = (time: string, code: string) =>
    backend.world.tickets.find(
      ({ tripDate, seatCode, customerInfo }) =>
        tripDate === time && seatCode.startsWith(code) && customerInfo.includes('Trần Văn Lộc'),
    );
  const back = onSeat('2026-12-24 10:00', 'B11');
  const there = onSeat('2026-12-23 10:00', 'A15');
  // The way back runs between the same two places in the opposite direction, so from and to have
  // changed sides.
  assert.deepEqual([back?.fromId, back?.toId], [there?.toId, there?.fromId]);

  // That was the way back: other passengers keep their names.
  await press(walker, vi.button_close);
  // Any other ticket on the return trip will do, as long as it is not the one just made.
  const other = backend.world.tickets.find(
    ({ tripId, tripDate, id }) => tripId === back?.tripId && tripDate === back.tripDate && id !== back.id,
  );
  const [code = ''] = other?.seatCode.split('|') ?? [];
  // The name is the fourth part of customerInfo, counted between the bars.
  const name = other?.customerInfo.split('|')[3];
  await pickSeats(walker, code);
  await press(walker, vi.action_update_seat);
  assert.equal(await field(walker, vi.input_full_name).inputValue(), name);
});

journey('whoever cancels a ticket is not told that it has left the trip', async (journey) => {
  const { walker } = journey;
  await open(journey);
  const passenger = walker.page.getByTestId('seat-grid').getByText('Trần Văn Lộc');
  // The name has to be there first, or waiting for it to vanish would prove nothing.
  await passenger.waitFor();
  await pickSeats(walker, 'A15');
  await cancelSelected(walker);
  await walker.see(vi.toast_cancel_ticket);
  await passenger.waitFor({ state: 'detached' });
  // Looked for only after the passenger has left the map, when the page has noticed the loss and
  // could have reported it.
  assert.equal(await walker.page.getByText(vi.toast_gone_ticket).count(), 0);
});

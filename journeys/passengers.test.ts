/*
 * Checks the passenger list of a trip and the ways to reach it: the seat map's menu, a search, a
 * notice and a scanned ticket. A journey usually finds a ticket in the back end with ticketOf,
 * acts on it on the screen, and then looks at the same record, the list or a second phone. Changes
 * by colleagues are made through control calls or directly on the records while the app is open.
 * The tickets are live records, so a test that changes one also changes what the app will be told
 * next.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import type { Ticket } from '../backend/world';
import { journey, until, type Journey, type Walker } from './journey';
import { control, dispatch, openTrip, pick, seesFreeSeats } from './onMap';

const [toDaLat, toSaiGon] = ['Sài Gòn - Đà Lạt', 'Vũng Tàu - Sài Gòn'];

/** Signs in and shows the trip with passengers in every state. */
async function openPassengerTrip({ backend }: Journey, walker: Walker, username = 'manager.demo') {
  // The first route is the one shown after signing in. It is pressed to open the choice, and the
  // trip is opened only once the other route is in its place.
  const departure = backend.world.cases.passengers;
  assert.ok(departure);
  await walker.signIn(username);
  await seesFreeSeats(walker);
  await walker.tap(toDaLat);
  await walker.text(toSaiGon).click();
  await control(walker, toSaiGon).waitFor();
  await openTrip(walker, departure);
}

/** From the menu of the seat map. */
async function openList(walker: Walker, title: string) {
  await walker.tap(vi.text_select_action);
  await walker.text(title).click();
  await walker.see(vi.screen_trip_eir);
}

/**
 * The tab names go on with a bracket after the title, so the pattern stops there and fits whatever
 * number follows.
 */
const tab = ({ page }: Walker, title: string) => page.getByRole('tab', { name: new RegExp(`^${title} \\(`) });

/** Of the list shown: the seat map lies below it. */
const row = ({ page }: Walker, { id }: Ticket) => page.getByTestId(`passenger-${id}`).filter({ visible: true });

/**
 * The phone number alone is not enough, as the same one may occur on other trips; route, date and
 * time must fit too. An unknown case name gives undefined values that match no ticket, so it ends
 * in the assertion below.
 */
function ticketOf({ backend }: Journey, phone: string, name = 'passengers'): Ticket {
  const { routeId, date, time } = backend.world.cases[name] ?? {};
  const found = backend.world.tickets.find(
    ({ customerInfo, tripId, tripDate }) =>
      tripId === routeId && tripDate === `${date} ${time}` && customerInfo.includes(phone),
  );
  assert.ok(found, `nobody has the number ${phone}`);
  return found;
}

/**
 * The buttons of these dialogs are named in capitals, while the texts are kept in normal case.
 */
const answer = ({ page }: Walker, button: string) =>
  page.getByRole('alertdialog').getByRole('button', { name: button.toUpperCase() }).click();

journey('a passenger is called and the outcome noted; the list, the seat map and a colleague show it', async (all) => {
  const { walker } = all;
  const called = ticketOf(all, '0913200103');
  await openPassengerTrip(all, walker);
  // The second phone opens the same trip before the call is noted, and its list already stands on
  // the positive answers. The row that appears there later must have come without a reload.
  const colleague = await all.another();
  await openPassengerTrip(all, colleague, 'manager.demo');

  await openList(colleague, vi.action_trip_eir_all);
  await colleague.tap(vi.text_calling_status_positive);
  await openList(walker, vi.action_trip_eir_all);
  await walker.tap(vi.text_calling_status_negative);
  await row(walker, called).getByRole('button', { name: 'Không nghe máy' }).click();
  await walker.page.getByRole('dialog').getByText('Lê Thị Mỹ Hạnh').waitFor();
  await walker.page.getByRole('radio', { name: 'Đã gọi, khách đi' }).click();
  // The list is filtered by outcome, so noting another one takes the row away here; it must turn
  // up under the other filter.
  await row(walker, called).waitFor({ state: 'detached' });
  await walker.tap(vi.text_calling_status_positive);
  await row(walker, called).getByRole('button', { name: 'Đã gọi, khách đi' }).waitFor();
  assert.equal(called.callingStatus, 100);
  await row(colleague, called).waitFor();

  // The next passenger takes the place of the one who was called, and the list does not follow that one down.
  await walker.tap(vi.text_calling_status_zero);
  const top = ticketOf(all, '0913200101');
  // A ticket with the same booking code but another id, expected right below the first one in the
  // list.
  const next = all.backend.world.tickets.find(({ code, id }) => code === top.code && id !== top.id);
  await row(walker, top).evaluate((element) => element.scrollIntoView());
  // Measured after scrolling and before the call is noted, since the row itself is gone
  // afterwards.
  const place = await row(walker, top).boundingBox();
  await row(walker, top).getByTestId('calling-status').click();
  await walker.page.getByRole('radio', { name: 'Đã gọi, khách đi' }).click();
  // Runs in the browser, so id and height are handed over as arguments. It polls until the next
  // row stands within 5 pixels of the old place; a list that scrolled along with the noted
  // passenger would not get there.
  await walker.page.waitForFunction(
    ({ id, y }) =>
      Math.abs((document.querySelector(`[data-testid=passenger-${id}]`)?.getBoundingClientRect().y ?? 0) - y) < 5,
    { id: next?.id, y: place?.y ?? -1 },
  );
});

journey('an open stop stays open when a colleague sells a seat at an earlier one', async (all) => {
  const { walker } = all;
  await openPassengerTrip(all, walker);
  await openList(walker, vi.action_trip_eir_pick_up);
  const stop = (name: string) => walker.page.getByRole('button', { name: new RegExp(`^${name} \\(`) });
  await stop('Chợ Phước Hải').click();
  const shown = ticketOf(all, '0913200103');
  await row(walker, shown).waitFor();
  const moved = ticketOf(all, '0913200112');
  // The new stop is written into the ticket first, so the list that the move brings up to date
  // already contains it.
  moved.pickupInfo = 'Bưu điện Long Hải||0||';
  await all.control('move', { user: 'seller.demo', case: 'passengers', seats: ['A13'], to: 'A20' });
  await stop('Bưu điện Long Hải').waitFor();
  await row(walker, shown).waitFor();
  // A new stop is inserted above the open one. If the open state belonged to a position instead of
  // a stop, it would now be on the neighbour, or on both.
  assert.equal(await walker.page.locator('[aria-expanded=true]:visible').count(), 1);
});

journey('a cancelled ticket gets a new seat; the history of another one is its own', async (all) => {
  const { walker } = all;
  const [restored, resold] = [ticketOf(all, '0913200109'), ticketOf(all, '0913200111')];
  await openPassengerTrip(all, walker);
  await openList(walker, vi.action_trip_eir_cancel);
  await row(walker, resold).getByRole('button', { name: vi.action_history }).click();
  // Reads the ids from the history requests made so far. The set below drops repeats, so asking
  // twice for the same ticket is allowed, but asking for the other one is not.
  const asked = async () => (await all.requests('/booking/history')).map(({ query }) => Number((query as Ticket).id));
  await walker.see(vi.screen_ticket_history);
  await walker.page.getByText('Đặt nhầm ngày').waitFor();
  assert.deepEqual([...new Set(await asked())], [resold.id]);
  await walker.page.goBack();

  await row(walker, restored).getByRole('button', { name: vi.action_restore }).click();
  await seesFreeSeats(walker);
  // This button is absent while a seat is being chosen. Its going and coming back mark the
  // beginning and the end of that step, and the pick must fall in between.
  const isOver = walker.button(vi.text_quickly_booking);
  await isOver.waitFor({ state: 'detached' });
  await pick(walker, 'A18');
  await isOver.waitFor();
  // The cancelled ticket stays in the data with status 3, so a search by phone alone could return
  // the old one.
  const renewed = all.backend.world.tickets.find(
    ({ customerInfo, status }) => customerInfo.includes('0913200109') && status !== 3,
  );
  assert.match(renewed?.seatCode ?? '', /^A18/);
});

journey('a booking is found by phone, code and name; the newest keyword counts', async (all) => {
  const { walker, control: steer } = all;
  const { page } = walker;
  const found = ticketOf(all, '0913200102');
  await walker.signIn('manager.demo');
  await seesFreeSeats(walker);
  await walker.tap(vi.button_search);
  const field = page.getByPlaceholder(vi.input_search_phone_code_name);
  const booking = (ticket: Ticket) => page.getByTestId(`booking-${ticket.code}`);
  // The same booking is sought by a number with spaces, a code in small letters and a name without
  // accents. The field is emptied in between until the hint returns, so an old result cannot pass
  // for a new one.
  for (const keyword of ['0913 200 102', found.code.toLowerCase(), 'tran bao long']) {
    await field.fill(keyword);
    await booking(found).waitFor();
    await field.fill('');
    await walker.see(vi.text_tip_search);
  }

  // Makes the answer to the name come three seconds late, well after the phone number has been
  // typed. The late answer must not replace the newer result.
  await steer('next', { path: '/search/qktrip/code', delay: 3000 });
  await field.fill('Lê Thị Mỹ Hạnh');
  await page.getByRole('button', { name: vi.button_search }).last().click();
  await field.fill('0913200102');
  await booking(found).waitFor();
  await page.waitForTimeout(3000); // The former answer would be there by now.
  assert.equal(await booking(ticketOf(all, '0913200103')).count(), 0);

  await booking(found).click();
  await walker.see('1 vé: A03');
  await walker.tap(vi.button_search);
  await field.fill('0913200110');
  await booking(ticketOf(all, '0913200110')).click();
  // This passenger's ticket is cancelled, so the booking leads to the list of cancelled tickets
  // and not to a seat.
  await tab(walker, vi.screen_tab_eir_cancel).and(page.locator('[aria-selected=true]')).waitFor();
});

journey('a booking that was found is opened on its trip, though a colleague has just moved that', async (all) => {
  const { walker, control: steer } = all;
  await walker.signIn('manager.demo');
  await seesFreeSeats(walker);
  await walker.tap(vi.button_search);
  await walker.page.getByPlaceholder(vi.input_search_phone_code_name).fill('V10001');
  await walker.page.getByTestId('booking-V10001').waitFor();
  // The trip is moved while the search result is on the screen. The press that follows uses the
  // old result, yet must arrive at the trip under its new time.
  await steer('trip', { user: 'dispatcher.demo', case: 'today', to: '11:20' });
  await walker.page.getByTestId('booking-V10001').click();
  await walker.see('3 vé: A05, A06, A07');
  await control(walker, '11:20').waitFor();
});

journey('tickets are scanned at the door, one after the other', async (all) => {
  const { walker, control: steer, push } = all;
  const { page } = walker;
  const family = ticketOf(all, '0913200112');
  await walker.signIn('dispatcher.demo');
  await seesFreeSeats(walker);
  const offerScan = () => push({ user: 'dispatcher.demo', how: 'message', sample: 'boarding' });
  await offerScan();
  await walker.holdCode(`1|${family.code}`);
  await answer(walker, 'Quét vé');
  await page.getByRole('alertdialog').getByText('2 vé: A13, A14').waitFor();
  await answer(walker, vi.button_boarding);
  await walker.see(vi.toast_boarding_ticket);
  // The question named two seats, but the booking has three tickets; in the end they all count as
  // boarded.
  const booking = all.backend.world.tickets.filter(({ code }) => code === family.code);
  assert.deepEqual(
    booking.map(({ boardingStatus }) => boardingStatus),
    [1, 1, 1],
  );

  // The camera sees another code when it opens anew.
  const scanNext = async (code: string, isCutOff = false) => {
    // The order matters: the new code is held up before the camera opens, and the notice arrives
    // before the connection is cut, because otherwise the dialog with the scan button would not
    // appear.
    await walker.tap(vi.button_close);
    await walker.holdCode(`1|${code}`);
    await offerScan();
    await page.getByRole('alertdialog').waitFor();
    await steer('cut', { on: isCutOff });
    await answer(walker, 'Quét vé');
  };
  // Scans the family again without a connection; the app must report the failed request. The
  // connection is restored before the dialog is closed.
  await scanNext(family.code, true);
  await walker.see(vi.message_alert_request);
  await steer('cut', { on: false });
  await answer(walker, vi.button_close);
  const { tripId, tripDate } = family;
  // Looks for someone on the same trip who has a ticket with status 2 and has not boarded yet.
  const next = all.backend.world.tickets.find(
    (one) => one.tripId === tripId && one.tripDate === tripDate && one.status === 2 && one.boardingStatus === 0,
  );
  assert.ok(next, 'somebody still has to board');
  await scanNext(next.code);
  await page.getByRole('alertdialog').getByText(vi.action_boarding, { exact: true }).waitFor();
  // The other door of the bus.
  for (const one of all.backend.world.tickets.filter(({ code }) => code === next.code)) {
    // Raising rowVersion makes the version that the open question was built on an old one, so
    // confirming it must be refused.
    Object.assign(one, { boardingStatus: 1, rowVersion: one.rowVersion + 1 });
  }
  await answer(walker, vi.button_boarding);
  await walker.see(vi.error_valid_boarding_ticket);
  // This code belongs to another trip. The app offers the search instead of boarding, and at least
  // two matching entries have to appear.
  await scanNext('KH2412');
  await walker.see(vi.message_alert_other_ticket);
  await answer(walker, vi.button_search);
  await page.getByTestId('booking-KH2412').nth(1).waitFor();
});

/** Every tab of the list that is open. */
const lists = ['all', 'cancel', 'pick_up', 'transit_pick_up', 'drop_off', 'transit_drop_off'] as const;

async function seesHidden({ page }: Walker) {
  const shown = (text: RegExp) => page.getByText(text).filter({ visible: true });
  // The wait for a masked entry, ten stars and then more, comes first; the count after it does not
  // wait and would also be 0 on an empty screen.
  await shown(/^\*{10} - \*+$/)
    .first()
    .waitFor();
  // The phone numbers of these test passengers begin with these digits, so a single readable one
  // is enough to fail.
  assert.equal(await shown(/09132001/).count(), 0);
}

/** A notice in the open app, whose button leads to a screen or to what a remote record names. */
async function followNotice({ push }: Journey, { page }: Walker, refId: string, injection = '') {
  // The buttons travel as a JSON string within the data. An empty injection means that the target
  // gets no parameters.
  const buttons = JSON.stringify([{ text: vi.button_ok, refId, injection }]);
  const data = { categoryId: 100, heading: 'Danh sách', buttons };
  await push({ user: 'seller.demo', how: 'message', data });
  await page.getByRole('alertdialog').getByRole('button', { name: vi.button_ok.toUpperCase() }).click();
}

journey(
  'hidden customers stay hidden whatever opens their list, and show to whom the rule does not hold',
  async (all) => {
    const { walker, control: steer } = all;
    const { page } = walker;
    await steer('hide-customers', { after: 1, unit: 'M' });
    // The right 10063 is taken away again near the end; with it the customers are hidden, without
    // it they are readable.
    await steer('rights', { user: 'seller.demo', grant: ['10063', '1100', '11055'] });
    // Makes the remote record open_page lead to the passenger list, which one of the notices below
    // relies on.
    await steer('service', { code: 'open_page', refId: 'TripEir' });
    await walker.signIn('seller.demo');
    await page.getByRole('dialog').getByRole('button').nth(1).click();
    await seesFreeSeats(walker);

    // Goes by way of a found booking on a trip that has already left. It is used twice, once with
    // the customers hidden and once with them shown.
    const search = async () => {
      await walker.tap(vi.button_search);
      await page.getByPlaceholder(vi.input_search_phone_code_name).fill('0913200110');
      await page.getByTestId(`booking-${ticketOf(all, '0913200110', 'passengersGone').code}`).click();
      await walker.see(vi.screen_trip_eir);
    };
    await search();
    for (const title of lists) {
      await tab(walker, vi[`screen_tab_eir_${title}`]).click();
      const stops = page.locator('[aria-expanded=false]:visible');
      // Some tabs group passengers under stops that start closed; one is opened so that there are
      // rows to check. Tabs without stops skip this.
      if (await stops.count()) await stops.first().click();
      await seesHidden(walker);
    }
    await page.getByTestId('calling-status').filter({ visible: true }).first().click();
    // The dialog for calls shows the number in its own place, so it needs its own check besides
    // the list.
    await page.getByRole('dialog').getByText(`${vi.text_phone_number}: **********`).waitFor();
    await page.getByRole('dialog').getByRole('button', { name: vi.button_close }).click();

    // Returns to the map and waits until the list is gone before opening it another way. Otherwise
    // the check could be met by the list that was open before.
    const fromMap = async (open: () => Promise<void>) => {
      await page.goBack();
      await page.getByText(vi.screen_trip_eir).waitFor({ state: 'detached' });
      await open();
      await seesHidden(walker);
    };
    // After a search, the list lies above the search page. This step back ends there, and the one
    // in fromMap then reaches the map.
    await page.goBack();
    await page.getByPlaceholder(vi.input_search_phone_code_name).waitFor();
    await fromMap(() => openList(walker, vi.action_trip_eir_all));
    await fromMap(() => followNotice(all, walker, 'TripEir', 'TAB_EIR|false|0'));
    await fromMap(() => followNotice(all, walker, 'open_page', 'TAB_EIR|false|0'));
    await fromMap(async () => {
      await followNotice(all, walker, 'app_config_unit');
      await page.getByRole('tab', { name: vi.screen_tab_trip_customer }).click();
    });

    await steer('rights', { user: 'seller.demo', take: ['10063'] });
    // The rights changed while the app was running; the reload makes it start again with the new
    // ones.
    await walker.reload();
    await seesFreeSeats(walker);
    await search();
    await tab(walker, vi.screen_tab_eir_all).click();
    await row(walker, ticketOf(all, '0913200106', 'passengersGone'))
      .getByText('Đinh Quang Vinh')
      .waitFor();
    // Comes after the wait for a full name, so the list is loaded when the stars are counted.
    assert.equal(await page.getByText(/\*{5}/).filter({ visible: true }).count(), 0);
  },
);

journey('the statistics follow a sale and a boarding on another phone', async (all) => {
  const { walker } = all;
  await openPassengerTrip(all, walker);
  await walker.tap(vi.text_select_action);
  await walker.page.getByRole('menuitem', { name: vi.action_trip_statistic }).click();
  // Three of thirteen tickets at the start. A boarding raises the first number to 4/13, and a sale
  // of two seats then raises the second to 4/15.
  await walker.see(/^3\/13 vé/);
  const colleague = await all.another();
  await openPassengerTrip(all, colleague, 'dispatcher.demo');
  await pick(colleague, 'A04');
  await colleague.tap(vi.action_boarding);
  await answer(colleague, vi.button_boarding);
  await walker.see(/^4\/13 vé/);

  const booked = (count: number) => new RegExp(`^${count} ${vi.text_booked.toLowerCase()}`);
  // parseInt reads the leading digits and stops at the words, which gives the count before the
  // sale.
  const before = Number.parseInt(await walker.text(new RegExp(`^\\d+ ${vi.text_booked.toLowerCase()}`)).innerText());
  const sale = { user: 'seller.demo', case: 'passengers', phone: '0909123123', name: 'Khách Mới' };
  await all.control('sell', { ...sale, seats: ['B19', 'B20'] });
  await walker.see(/^4\/15 vé/);
  await walker.see(booked(before + 2));
});

journey('whoever rings the passengers of a trip stays with them when it is cancelled', async (all) => {
  const { walker } = all;
  const rung = ticketOf(all, '0913200103');
  await openPassengerTrip(all, walker);
  const time = rung.tripDate.split(' ')[1] ?? '';
  await openList(walker, vi.action_trip_eir_all);
  await walker.tap(vi.text_calling_status_negative);
  // The row has to be on the screen before the trip is cancelled, as this is about a list already
  // in use.
  await row(walker, rung).waitFor();
  await dispatch(all, 'passengers', { status_info: 3 });
  await row(walker, rung).getByTestId('calling-status').click();
  await walker.page.getByRole('radio', { name: 'Đã gọi, khách đi' }).click();
  // The outcome must still reach the back end although the trip is cancelled by then.
  await until('the call was noted', () => rung.callingStatus === 100);
  await walker.page.goBack();
  await walker.button(time).waitFor({ state: 'detached' });
  // Only on leaving the list does the map let go of the cancelled trip and say so. The message is
  // compared up to its first placeholder, since the rest is filled in when it is shown.
  await walker.see(new RegExp(`^${vi.message_alert_replaced_trip.split('{0}')[0]}`));
});

/*
 * Drives the charter form of a trip in a browser and compares what it shows with the records in
 * the backend's world. The charter journeys sign in, go to a trip, open the form through a pushed
 * message, fill it with the small helpers and save. Then they read the trip record, whose sums and
 * payments must agree with what was entered. Colleagues' writes, refusals and lost answers are
 * slipped in between by changing that record, through control or by holding a request back, so the
 * order of steps matters. One journey leaves charters aside and follows a seat discount from its
 * form to a ticket.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { openUnit, pickSeats } from './inUnit';
import { field, press } from './inFront';
import { journey, START, type Journey, type Walker, until } from './journey';
import { dayAfter, openTrip } from './onMap';

/** Nobody has booked on it yet, and it has no record of its own. */
const empty = { date: dayAfter(START.slice(0, 10)), time: '19:00' };

/** What a form shows lies above everything else, so it comes last. */

/** A field that opens a list is also named after what it holds. */
async function choose({ page }: Walker, name: string, choice: string) {
  // A string name matches any part of a label, so the button is found whatever value it holds at
  // the moment.
  await page.getByRole('button', { name }).last().click();
  await page.getByRole('dialog').getByText(choice, { exact: true }).click();
  // The next step must not start while the list still covers the form.
  await page.getByRole('dialog').waitFor({ state: 'detached' });
}

/**
 * The wait for a departure button such as 19:00 shows that the map has loaded before another trip
 * is asked for.
 */
async function openMap(walker: Walker) {
  await walker.signIn('manager.demo');
  await walker.button(/^\d\d:\d\d$/).waitFor();
  await openTrip(walker, empty);
}

/**
 * The message names no trip, so the form is about the one that openTrip has just put on the map.
 * The user must be the one who is signed in on this walker, because the push is addressed by user
 * name.
 */
async function openContract({ push }: Journey, walker: Walker, user = 'manager.demo') {
  const buttons = JSON.stringify([{ text: vi.button_ok, refId: 'TripContract' }]);
  await push({ user, how: 'message', data: { categoryId: 100, heading: 'Chuyến', buttons } });
  await walker.tap(vi.button_ok.toUpperCase());
  await walker.see(vi.screen_trip_contract);
}

/**
 * Only fills the form; nothing is written until the caller presses a button. The amount is a
 * further payment, not the new sum: 4000000 and later 2000000 make 6.000.000 đ.
 */
async function collect(walker: Walker, amount: string) {
  await field(walker, vi.input_contract_prepaid).fill(amount);
  await choose(walker, vi.input_contract_payment_source, 'Tại văn phòng');
}

/** The rows of the seats, from the first one on. */
async function seatPassenger({ page }: Walker, row: number, phone: string, name: string) {
  // The row counts from 0. The exact name keeps fields whose label merely contains these words
  // from shifting the count.
  await page.getByRole('textbox', { name: vi.input_phone_number, exact: true }).nth(row).fill(phone);
  await page.getByRole('textbox', { name: vi.input_full_name, exact: true }).nth(row).fill(name);
}

/**
 * The click toggles the box, so this needs a form that is not yet marked as a rental, either a new
 * one or one whose contract was cancelled.
 */
async function agree(walker: Walker) {
  await walker.page.getByRole('checkbox', { name: vi.text_contract_rental }).click();
  await field(walker, vi.input_contract_money).fill('10000000');
}

/**
 * Leaves the form filled but unsaved. Callers press the create button themselves, which gives a
 * journey room to let a colleague act first.
 */
async function rentOut(walker: Walker) {
  await agree(walker);
  await collect(walker, '4000000');
  await press(walker, vi.action_enter_customer_info);
  await seatPassenger(walker, 0, '0909111222', 'Trịnh Công Vinh');
  await seatPassenger(walker, 1, '0909333444', 'Lê Thị Hồng');
}

/**
 * Finds the record itself, not a copy: journeys write on it to play a colleague, and later writes
 * of the service show in it. It fails while the trip has no record, so call it after a first save.
 */
const chartered = ({ backend }: Journey) => {
  const trip = backend.world.trips.find(
    ({ routeId, date, time }) => routeId === 12 && date === empty.date && time === empty.time,
  );
  assert.ok(trip, 'the trip has no record');
  return trip;
};

journey('a bus is rented out, paid in two parts, and given back for a fee', async (journey) => {
  const { walker, backend } = journey;
  await openMap(walker);
  await openContract(journey, walker);
  await rentOut(walker);
  await press(walker, vi.button_create_contract);
  await walker.see(vi.toast_create_contract);
  await walker.see(vi.text_trip_is_contract.toUpperCase());

  await walker.text(vi.action_view_trip).click();
  await walker.see('Đã thu: 4.000.000 đ');
  await collect(walker, '2000000');
  await press(walker, vi.button_update);
  await walker.see(vi.toast_update_contract);

  await walker.text(vi.action_view_trip).click();
  await walker.see('Đã thu: 6.000.000 đ');
  // The second payment has to stand in the history with its own amount, while the sum is already
  // 6.000.000 đ.
  await walker.page.getByRole('tab', { name: vi.action_history }).click();
  await walker.see('2.000.000 đ');
  await walker.page.getByRole('tab', { name: vi.action_info }).click();
  await press(walker, vi.button_cancel_contract);
  await field(walker, vi.input_contract_fee).fill('500000');
  // 6.000.000 collected less the fee of 500.000.
  assert.equal(await field(walker, vi.input_contract_refund).inputValue(), '5.500.000');
  // A colleague collects more: the refund that was read out is not the one that is due.
  chartered(journey).revenuesInfo = 7_000_000;
  // This press cancels nothing yet. It brings the new sum into the form, and the refund becomes
  // 7.000.000 - 500.000 = 6.500.000; only the next press, with that figure on screen, cancels the
  // contract.
  await press(walker, vi.button_cancel_contract);
  await walker.page.getByText('Đã thu: 7.000.000 đ').last().waitFor();
  assert.equal(await field(walker, vi.input_contract_refund).inputValue(), '6.500.000');
  await press(walker, vi.button_cancel_contract);
  await walker.see(vi.toast_cancel_contract);
  // The form stays open and offers a new contract again, which the end of the journey relies on
  // when it fills the form without opening it anew.
  await walker.button(vi.button_create_contract).waitFor();

  const trip = chartered(journey);
  assert.deepEqual([trip.isContractedBus, trip.revenuesInfo, trip.fromArea], [0, 0, '']);
  // A single CANCEL shows that the press with the outdated refund left no entry. Without any
  // history the empty list makes the comparison fail with a readable difference.
  const history = backend.world.contracts.get(trip.id) ?? [];
  assert.deepEqual(
    history.map(({ action }) => action),
    ['CREATE', 'UPDATE', 'CANCEL'],
  );
  // Giving the bus back leaves the tickets of both passengers in the world. They are found by
  // phone number, whatever their status.
  const seated = backend.world.tickets.filter(({ customerInfo }) => /0909111222|0909333444/.test(customerInfo));
  assert.equal(seated.length, 2);

  await agree(walker);
  await collect(walker, '1000000');
  await press(walker, vi.button_create_contract);
  await walker.see(vi.toast_create_contract);
  await walker.see(vi.text_trip_is_contract.toUpperCase());
  // The second contract starts from zero: 1.000.000, with nothing left over from the 7.000.000 of
  // the first. The trip variable still points at the live record.
  assert.equal(trip.revenuesInfo, 1_000_000);
});

journey('a seat that a colleague took stays in the form, and no money is collected twice', async (journey) => {
  const { walker, control } = journey;
  await openMap(walker);
  await openContract(journey, walker);
  await rentOut(walker);
  // The sale must fall between filling in the seats and saving. The form then still takes A01 for
  // free and learns of the new passenger from the answer.
  await control('sell', {
    user: 'seller.demo',
    route: 12,
    ...empty,
    seats: ['A01'],
    phone: '0938000111',
    name: 'Khách Quen',
  });
  await press(walker, vi.button_create_contract);
  await walker.see(/Ghế A01 đã có khách/);
  // The contract exists by now although a seat was refused, so the form offers an update in place
  // of a creation.
  await press(walker, vi.button_update);
  await walker.see(vi.toast_update_contract);
  // Both presses carried the same form with 4.000.000 in it. A sum of 8.000.000 would mean that
  // the payment was collected twice.
  assert.equal(chartered(journey).revenuesInfo, 4_000_000);
  // The colleague's passenger must still have the one ticket, neither replaced nor doubled by the
  // charter.
  const taken = journey.backend.world.tickets.filter(({ customerInfo }) => customerInfo.includes('Khách Quen'));
  assert.equal(taken.length, 1);
});

journey('what a colleague agrees and collects stays, and lost answers collect no money twice', async (journey) => {
  const { walker, control } = journey;
  await openMap(walker);
  await openContract(journey, walker);
  await agree(walker);
  await press(walker, vi.button_create_contract);
  await walker.see(vi.toast_create_contract);
  await walker.text(vi.action_view_trip).click();
  await walker.see('Đã thu: 0 đ');
  await collect(walker, '1000000');

  // A colleague writes, and nobody has told this phone yet.
  const payment = { amount: 3_000_000, user: 'lan', payment_method_type: 1, charge_date: '2026-12-23 09:00:00' };
  // The colleague raises the price from 10.000.000 to 12.000.000 and collects 3.000.000. The sum
  // and the list of payments are set together because they have to agree, and the list is kept as
  // JSON text.
  const theirs = { contractedBusMoney: 12_000_000, revenuesInfo: 3_000_000, payInfo: JSON.stringify([payment]) };
  // Object.assign changes the record in place and returns it, so trip also shows what the service
  // writes later.
  const trip = Object.assign(chartered(journey), theirs);
  // The day is read before the write, and cannot be read after it.
  await control('next', { path: '/opx/v1/trip', method: 'PUT', lose: true, times: 2 });
  // The delay of 1 hardly slows the first reading, but it takes the first place in the queue, so
  // the 500 falls on the second one.
  await control('next', { path: '/opx/v1/trip/get_trips', delay: 1 });
  await control('next', { path: '/opx/v1/trip/get_trips', status: 500 });
  // The write arrives while its answer is lost and the day cannot be read, so the form cannot tell
  // whether it has paid. The journey closes the message and tries again with the same form.
  await press(walker, vi.button_update);
  await press(walker, vi.button_close.toUpperCase());
  // The second answer is lost as well, but now the day tells that the trip has these terms.
  await press(walker, vi.button_update);
  await walker.see(vi.toast_update_contract);
  // The price stays at the colleague's 12.000.000, because this form did not touch it. The sum is
  // 3.000.000 + 1.000.000; a retry that paid again would make it 5.000.000.
  assert.deepEqual([trip.contractedBusMoney, trip.revenuesInfo], [12_000_000, 4_000_000]);
  assert.equal((JSON.parse(trip.payInfo) as unknown[]).length, 2);
});

/** Does something whose write is on its way to the service until the function returned is called. */
async function onItsWay({ page }: Walker, path: string, act: () => Promise<void>) {
  // The promise runs its function at once, so by the time arrive is returned it is the one that
  // releases the request.
  let arrive = () => {};
  const arrival = new Promise<void>((resolve) => (arrive = resolve));
  let isSent = false;
  // The pattern has to match the whole address, so a longer path such as the one that reads the
  // trips passes freely. The route stays in place, but once released it holds nothing back.
  await page.route(`**${path}`, async (route) => {
    // Set before the wait, or nobody could learn that a held request has left the page.
    isSent = true;
    await arrival;
    await route.continue();
  });
  await act();
  // Without this wait the others might save first, and the held write would no longer be based on
  // the old state.
  await until('the write was on its way', () => isSent);
  return arrive;
}

journey('three people save one charter at the same time, one only its note, and the sum holds', async (journey) => {
  const { walker } = journey;
  await openMap(walker);
  await openContract(journey, walker);
  await agree(walker);
  await press(walker, vi.button_create_contract);
  await walker.see(vi.toast_create_contract);
  const others = [await journey.another(), await journey.another()];
  for (const other of others) await openMap(other);
  // All three forms are opened before anyone saves, so each of them starts from a sum of zero.
  for (const person of [walker, ...others]) {
    await person.text(vi.action_view_trip).click();
    await person.see('Đã thu: 0 đ');
  }
  await field(walker, vi.input_contract_note).fill('Đón ở cổng 2');
  // The first colleague collects 1000000 and the second 2000000.
  for (const [index, other] of others.entries()) await collect(other, `${index + 1}000000`);
  // The note arrives after the payments, and wipes them out.
  const arrive = await onItsWay(walker, '/opx/v1/trip', () => press(walker, vi.button_update));
  // Both buttons are pressed before either answer is awaited, so the two payments can overlap as
  // well.
  for (const other of others) await press(other, vi.button_update);
  for (const other of others) await other.see(vi.toast_update_contract);
  arrive();
  await walker.see(vi.toast_update_contract);
  const trip = chartered(journey);
  // Three saves, but two payments: the note brings none. 1.000.000 + 2.000.000 must still be there
  // after the late write.
  assert.deepEqual([trip.revenuesInfo, (JSON.parse(trip.payInfo) as unknown[]).length], [3_000_000, 2]);
  assert.equal(trip.contractedBusNote, 'Đón ở cổng 2');
});

/** The place of the stretch from the first stop to the last among all stretches. */
const WHOLE_WAY = 3;

journey('a discount for one kind of seat shows in the fares and on a ticket, and is told outside', async (journey) => {
  const { walker, backend } = journey;
  const { page } = walker;
  await walker.signIn('manager.demo');
  await walker.button(/^\d\d:\d\d$/).waitFor();
  await openUnit(journey, walker);
  await page.getByRole('tab', { name: vi.screen_tab_trip_promotion }).click();
  await press(walker, vi.button_new_campaign);
  await walker.see(vi.text_campaign_discount_config);
  await press(walker, vi.text_expand);
  await choose(walker, vi.input_campaign_scope_type, 'Chi tiết cho từng chặng và nhóm ghế');
  await page.getByRole('textbox', { name: 'Hàng đầu' }).nth(WHOLE_WAY).fill('20');
  await press(walker, vi.button_apply);
  await walker.see(vi.toast_campaign_created);
  await walker.see(/^Giảm giá chuyến/);
  // The page reports success without waiting for these posts, so they are awaited separately. They
  // are sorted because their order does not matter.
  await until('the discount was told outside', () => backend.world.posted.length >= 3);
  assert.deepEqual(backend.world.posted.map(({ address }) => address).sort(), [
    '/sinks/discount-entries',
    '/sinks/discount-messages',
    '/sinks/pictures',
  ]);

  // 20 % of 360.000 is 72.000, which leaves 288.000. The old price has to stay visible, crossed
  // out.
  await page.getByRole('button', { name: vi.text_expand }).nth(WHOLE_WAY).click();
  await walker.see('288.000 đ');
  const line = await walker.text('360.000 đ').evaluate((price) => getComputedStyle(price).textDecorationLine);
  assert.equal(line, 'line-through');

  await page.getByRole('tab', { name: vi.screen_tab_trip_manage }).click();
  await pickSeats(walker, 'B01');
  await press(walker, vi.action_hold_seat);
  await press(walker, vi.action_update_seat);
  // The price of the seat first, what is taken off it as soon as the fares are there.
  await until(
    'the discount stood in the form',
    async () => (await field(walker, vi.input_discount).inputValue()) === '72.000',
  );
  // The fare field keeps the full price, and the 72.000 stands in its own field, so the discount
  // is not taken off twice.
  assert.equal(await field(walker, 'B01').inputValue(), '360.000');
});

journey('who sells by stage takes money for a charter without having chosen a route', async (journey) => {
  const { walker, backend } = journey;
  await walker.signIn('admin.kwb');
  await walker.button(/^\d\d:\d\d$/).waitFor();
  const { date } = empty;
  await openTrip(walker, { date, time: '12:00' });
  // The push has to go to this user; with the default it would be addressed to the manager.
  await openContract(journey, walker, 'admin.kwb');
  await agree(walker);
  await collect(walker, '4000000');
  await press(walker, vi.button_create_contract);
  await walker.see(vi.toast_create_contract);
  // No step chose a route, yet the record must be stored under one. chartered cannot serve here,
  // since it looks for another route and time.
  const trip = backend.world.trips.find((one) => one.routeId === 501 && one.date === date && one.time === '12:00');
  assert.equal(trip?.revenuesInfo, 4_000_000);
});

/*
 * Exercises the ticket editor and the payment form with one or more sellers at work. Seats are
 * picked on the map and opened in the editor; then a journey fills, saves, pays or leaves. The
 * tickets in the backend's world tell what was really written, and the colours on a second screen
 * tell what a colleague sees. Several journeys hold a request back or delay its answer, so they
 * have to begin listening before the press that sends it.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { colors } from '../app/ui/theme/colors';
import { balanceOf } from '../backend/world/tickets/payments';
import { field, press } from './inFront';
import { journey, type Journey, type Walker, until } from './journey';
import { pick } from './onMap';

const KNOWN = { phone: '0903123456', name: 'Nguyễn Thị Hồng Nhung' };

/**
 * The exact name keeps A1 from finding A12, and the first match is the seat on the map rather than
 * anything shown above it.
 */
const seat = ({ page }: Walker, code: string) => page.getByRole('button', { name: code, exact: true }).first();

/** The editor lies above the seat map, so what it shows comes last. */
const choose = async ({ page }: Walker, name: string, value: string) => {
  // The button is named after its label, a colon and the present value, so only the beginning can
  // be matched.
  await page
    .getByRole('button', { name: new RegExp(`^${name}:`) })
    .last()
    .click();
  await page.getByRole('dialog').getByText(value, { exact: true }).click();
};

/** Opens the map on its first trip, as a plan of all seats. */
async function openMap(walker: Walker, username: string) {
  await walker.signIn(username);
  if (username === 'seller.demo') await walker.page.getByRole('dialog').getByRole('button').nth(1).click();
  await walker.page.getByRole('radio', { name: vi.text_view_grid }).click();
  await seat(walker, 'A12').waitFor();
}

/** Goes on to the editor with seats that are free, or with a booking. */
async function edit(walker: Walker, ...codes: string[]) {
  // Without codes nothing more is picked, and the editor opens with the seats that are already
  // selected.
  await pick(walker, ...codes);
  await press(walker, vi.button_next);
  await field(walker, vi.input_note).waitFor();
}

const isLeft = ({ page }: Walker) => page.getByText(vi.screen_ticket_detail).waitFor({ state: 'detached' });

/** The tickets of seats on the first trip, the newest of each. */
function ticketsOn({ backend }: Journey, ...codes: string[]) {
  // The case named today says which trip is the first. If it were absent, no ticket would match
  // and each seat would give undefined.
  const { routeId, date, time } = backend.world.cases.today ?? {};
  const ofTrip = backend.world.tickets.filter(
    ({ tripId, tripDate }) => tripId === routeId && tripDate === `${date} ${time}`,
  );
  // A seat can have older tickets, for example a cancelled one, so the search runs from the end.
  // The bar after the code keeps A1 from matching A12. The results keep the order of the codes,
  // with undefined for a seat without a ticket.
  return codes.map((code) => ofTrip.findLast(({ seatCode }) => seatCode.startsWith(`${code}|`)));
}

/** Waits for the colour of a seat: live messages are gathered for some seconds. */
async function seesColour(walker: Walker, code: string, colour: string) {
  // The element is fetched once and then watched, so the map must go on using the same cell while
  // its colour changes.
  const cell = await seat(walker, code).elementHandle();
  await walker.page.waitForFunction(
    ([shown, wanted]) => {
      // The browser reports colours in its own notation, rgb(255, 0, 0) for #ff0000. Passing the
      // wanted colour through the style of a loose element brings it into that notation, so the
      // two can be compared.
      const sample = document.createElement('i');
      sample.style.color = wanted;
      return shown && getComputedStyle(shown).backgroundColor === sample.style.color;
    },
    [cell, colour] as const,
  );
}

journey('two seats are held, named, priced and paid while a colleague watches them change', async (journey) => {
  const { walker, another } = journey;
  const colleague = await another();
  // The colleague's map is open before the first seat is held, so each change of colour has to
  // arrive there live.
  await openMap(colleague, 'manager.demo');
  await openMap(walker, 'seller.demo');

  await edit(walker, 'A12', 'A13');
  await seesColour(colleague, 'A12', colors.seatNotInfoBookedColor);
  // Typed key by key, as the list of known passengers opens while somebody types.
  await field(walker, vi.input_phone_number).pressSequentially(KNOWN.phone);
  await walker.text(`${KNOWN.phone} - ${KNOWN.name}`).click();
  await field(walker, 'A13').fill('');
  // The field counts in thousands: 105 becomes a fare of 105.000. With the 320.000 of A12 that is
  // 425.000, and the remaining 70.000 of the total are two meals at 35.000.
  await field(walker, 'A13').pressSequentially('105');
  // Both fares, and a meal for each.
  await walker.see('495.000 đ');
  await press(walker, vi.button_update);
  await walker.see(vi.toast_ticket);
  await seesColour(colleague, 'A13', colors.seatInfoBookedColor);
  const [first, second] = ticketsOn(journey, 'A12', 'A13');
  assert.deepEqual([first?.fare, second?.fare], [320_000, 105_000]);
  assert.match(second?.customerInfo ?? '', new RegExp(KNOWN.name));
  // One code on both tickets makes them one booking, which is why a tap on either seat selects
  // both below.
  assert.equal(first?.code, second?.code);

  // A tap on one seat selects the whole booking.
  await pick(walker, 'A12');
  await press(walker, vi.action_pay_ticket);
  await walker.see(vi.screen_ticket_pay);
  await press(walker, vi.button_pay);
  await walker.see(vi.toast_pay_ticket);
  for (const code of ['A12', 'A13']) await seesColour(colleague, code, colors.seatPaidColor);

  await pick(walker, 'A13');
  await press(walker, vi.action_history_ticket);
  await walker.see('105.000 đ');
});

journey('an answer about passengers opens no list once the seller types elsewhere', async (journey) => {
  const { walker, control } = journey;
  await openMap(walker, 'manager.demo');
  await edit(walker, 'A12');
  await control('next', { path: '/opx/v1/customer', delay: 1500 });
  // Both listeners are set up before typing, or a quick request could pass unseen.
  const asked = walker.page.waitForRequest(/\/v1\/customer/);
  const answered = walker.page.waitForResponse(/\/v1\/customer/);
  // Only the first seven digits, so that the page looks for passengers who match.
  await field(walker, vi.input_phone_number).fill(KNOWN.phone.slice(0, 7));
  // The question must be under way before the seller moves on; otherwise the late answer would not
  // be put to the test.
  await asked;
  await field(walker, vi.placeholder_pick_up).pressSequentially('Ngã tư Hàng Xanh');
  await answered;
  // Gives the page a moment to draw a list, if it were going to, because the count below does not
  // wait.
  await walker.page.waitForTimeout(300);
  assert.equal(await walker.page.getByText(KNOWN.name).count(), 0);
  assert.equal(await field(walker, vi.placeholder_pick_up).inputValue(), 'Ngã tư Hàng Xanh');
});

journey('of two sellers who change one ticket the second is refused and keeps the form', async (journey) => {
  const { walker: first, another } = journey;
  const second = await another();
  // Both forms are opened and changed before either is saved, so the second one is based on a
  // ticket that is about to be outdated.
  for (const seller of [first, second]) {
    await openMap(seller, 'manager.demo');
    await edit(seller, 'A05');
    await field(seller, vi.input_note).fill(seller === first ? 'Ngồi gần cửa' : 'Có trẻ nhỏ');
  }
  await field(first, vi.input_full_name).fill('Trần Văn Tám');
  await press(first, vi.button_update);
  await first.see(vi.toast_ticket);
  await press(second, vi.button_update);
  // The message is closed, and the form must still hold the second seller's note, while the ticket
  // has the first one's.
  await second.page.getByRole('alertdialog').getByRole('button').click();
  assert.equal(await field(second, vi.input_note).inputValue(), 'Có trẻ nhỏ');
  assert.equal(ticketsOn(journey, 'A05')[0]?.note, 'Ngồi gần cửa');

  // What the second has not touched follows the first.
  await second.page.locator('input[value="Trần Văn Tám"]').last().waitFor();
  await press(second, vi.button_update);
  await second.see(vi.toast_ticket);
  const [ticket] = ticketsOn(journey, 'A05');
  // The second save combines both: the note that the second seller typed and the name that came
  // from the first.
  assert.equal(ticket?.note, 'Có trẻ nhỏ');
  assert.match(ticket?.customerInfo ?? '', /Trần Văn Tám/);
});

journey('a seat that joins a booking takes its passenger and its code', async (journey) => {
  const { walker } = journey;
  await openMap(walker, 'manager.demo');
  await pick(walker, 'A15');
  await press(walker, vi.text_adding_ticket);
  await edit(walker, 'A12');
  await press(walker, vi.button_update);
  await walker.see(vi.toast_ticket);
  // Both tickets are read after the save, and the new seat must carry the code and the passenger
  // of A15 although nobody typed them here.
  const [booked, added] = ticketsOn(journey, 'A15', 'A12');
  assert.ok(booked?.code);
  assert.deepEqual([added?.code, added?.customerInfo], [booked.code, booked.customerInfo]);
});

journey('seats that are only held are not left without a question', async (journey) => {
  const { walker } = journey;
  const answer = (text: string) => walker.page.getByRole('alertdialog').getByRole('button', { name: text }).click();
  await openMap(walker, 'manager.demo');
  await edit(walker, 'A12', 'A13');
  // With A13 taken out, the question on leaving is only about A12.
  await press(walker, `${vi.button_delete} A13`);
  await walker.page.goBack();
  await answer(vi.button_hold_ticket);
  await isLeft(walker);
  // Status 1 is a ticket that is still held. Choosing to leave without holding gives status 3
  // further down.
  assert.equal(ticketsOn(journey, 'A12')[0]?.status, 1);

  // No code is given, because A12 is still selected on the map.
  await edit(walker);
  await press(walker, vi.button_back);
  await answer(vi.button_ok);
  await isLeft(walker);
  assert.equal(ticketsOn(journey, 'A12')[0]?.status, 3);

  // Of a booking only the seat that was added goes.
  await pick(walker, 'A15');
  await press(walker, vi.text_adding_ticket);
  await edit(walker, 'A12');
  await press(walker, `${vi.button_delete} A12`);
  await press(walker, vi.button_back);
  await answer(vi.button_ok);
  await isLeft(walker);
  // The seat that was added ends at 3, while the older A15 keeps its 1.
  assert.deepEqual(
    ticketsOn(journey, 'A15', 'A12').map((ticket) => ticket?.status),
    [1, 3],
  );

  await edit(walker, 'A14');
  await field(walker, vi.input_phone_number).fill(KNOWN.phone);
  // The delay keeps the save open long enough to go back in the middle of it. There is then
  // nothing left to ask, so no question may appear.
  await journey.control('next', { path: '/opx/v1/booking', method: 'PUT', delay: 1000 });
  const sent = walker.page.waitForRequest((request) => request.method() === 'PUT');
  await press(walker, vi.button_update);
  await sent;
  await walker.page.goBack();
  await isLeft(walker);
  assert.equal(await walker.page.getByRole('alertdialog').count(), 0);
});

journey('the list of seats stays where it was while a ticket is open', async ({ walker }) => {
  await walker.signIn('manager.demo');
  const booked = walker.page.getByRole('button', { name: /^A15/ }).first();
  // The wheel turns whatever lies under the mouse, so the mouse first has to rest on the list.
  await seat(walker, 'A01').hover();
  await until('the booked seat came into view', async () => {
    await walker.page.mouse.wheel(0, 200);
    return (await booked.count()) > 0;
  });
  await booked.click();
  await press(walker, vi.button_next);
  await field(walker, vi.input_note).waitFor();
  await press(walker, vi.button_back);
  await isLeft(walker);
  // Passes when the upper edge of the card is above the lower edge of the window, which a list
  // that jumped back to its start would not fulfil.
  const card = await booked.elementHandle();
  await walker.page.waitForFunction((shown) => shown && shown.getBoundingClientRect().top < innerHeight, card);
});

/** Holds back the look at the trip with which a payment begins, until it is let go. */
async function holdPayment({ page }: Walker) {
  let letGo = () => {};
  const isFree = new Promise<void>((resolve) => (letGo = resolve));
  // Holds every request for trips from now on, so it has to be set only when the page has loaded
  // what it needs. After the release requests pass at once.
  await page.route(/get_trips/, async (route) => {
    await isFree;
    await route.continue();
  });
  return letGo;
}

journey('nobody changes a price while the payment is under way', async (journey) => {
  const { walker } = journey;
  const { page } = walker;
  await openMap(walker, 'manager.demo');
  await pick(walker, 'A15');
  await press(walker, vi.action_pay_ticket);
  const price = field(walker, 'A15');
  await walker.see('320.000 đ');
  const letGo = await holdPayment(walker);
  // The payment has begun once this request is sent; only then does typing in the price prove
  // anything.
  const asked = page.waitForRequest(/get_trips/);
  await press(walker, vi.button_pay);
  await asked;
  // The mouse and keyboard are used directly, since a click on the field itself would wait until
  // it can be used and so hide that it is locked.
  const box = await price.boundingBox();
  assert.ok(box);
  await page.mouse.click(box.x + box.width / 2, box.y + box.height / 2);
  await page.keyboard.press('End');
  await page.keyboard.type('9');
  assert.equal(await price.inputValue(), '320.000');
  letGo();
  await walker.see(vi.toast_pay_ticket);
  assert.deepEqual([ticketsOn(journey, 'A15')[0]?.status, ticketsOn(journey, 'A15')[0]?.fare], [2, 320_000]);
});

journey('whoever pays, goes back and pays again has paid once, and hears of no colleague', async (journey) => {
  const { walker } = journey;
  const { page } = walker;
  await openMap(walker, 'manager.demo');
  await pick(walker, 'A15');
  const letGo = await holdPayment(walker);
  // The first round pays and goes back while the payment hangs. The second pays again and stays on
  // the form.
  for (const isFirst of [true, false]) {
    await press(walker, vi.action_pay_ticket);
    await field(walker, 'A15').waitFor();
    await press(walker, vi.button_pay);
    // The progress sign shows that the payment has started before the seller leaves.
    await page.getByRole('progressbar').first().waitFor();
    if (!isFirst) break;
    await page.goBack();
    await field(walker, 'A15').waitFor({ state: 'detached' });
  }
  letGo();
  await field(walker, 'A15').waitFor({ state: 'detached' });
  await walker.see(vi.toast_pay_ticket);
  assert.equal(await page.getByRole('alertdialog').count(), 0);
  // Pay was pressed twice, yet the ticket has to stand at row version 2 and no message about a
  // colleague's change may have come up.
  assert.equal(ticketsOn(journey, 'A15')[0]?.rowVersion, 2);
});

journey('an agent pays from a deposit that covers the price less its commission', async ({ walker, backend }) => {
  // The journey relies on the first of these agents having the larger deposit, and the check below
  // stops it early if the data change.
  const [rich, poor] = backend.world.offices.filter(({ kind, companyId }) => kind === 'agent' && companyId === 202);
  assert.ok(rich && poor && poor.deposit < rich.deposit);
  await openMap(walker, 'admin.kwb');
  await edit(walker, 'A13');
  await field(walker, vi.input_phone_number).fill(KNOWN.phone);
  for (const agent of [poor, rich]) {
    // The price depends on the agent, so the answer for this one is awaited before paying. The
    // word boundary keeps agent 5 from matching a request for agent 57.
    const isPriced = walker.page.waitForResponse(new RegExp(`/discount/preview.*agent_id=${agent.id}\\b`));
    await choose(walker, vi.input_agent, agent.name);
    await isPriced;
    await choose(walker, vi.input_status, 'Đã thanh toán');
    await press(walker, vi.button_update);
    // The agent with the larger deposit is not refused, so there is no message to close.
    if (agent === rich) break;
    await walker.see(vi.message_alert_pay_with_agent);
    await walker.page.getByRole('alertdialog').getByRole('button').click();
  }
  await walker.see(vi.toast_ticket);
  const ticket = backend.world.tickets.at(-1);
  // The passenger's fare stays 280.000, while 246.400 is what remains after a commission of 12 %,
  // or 33.600.
  assert.deepEqual([ticket?.status, ticket?.fare, ticket?.originalAmount], [2, 280_000, 246_400]);
});

journey('an agent sells until its deposit has run out, and keeps the form then', async (journey) => {
  const { walker, backend } = journey;
  const own = backend.world.people.find(({ account }) => account?.username === 'agent.demo');
  const agent = backend.world.offices.find(({ id }) => id === own?.officeId);
  assert.ok(agent);
  // One seat costs 162.000 đ of what is left.
  agent.deposit += 300_000 - balanceOf(backend.world.tickets, agent);
  await walker.signIn('agent.demo');
  await walker.page.getByRole('radio', { name: vi.text_view_grid }).click();
  // The agent starts with exactly 300.000 to spend. The first seat leaves 138.000, which is less
  // than the 162.000 of the second.
  for (const [code, told] of [
    ['C41', vi.toast_ticket],
    ['C40', vi.message_alert_pay_with_agent],
  ] as const) {
    await edit(walker, code);
    await field(walker, vi.input_phone_number).fill(KNOWN.phone);
    await press(walker, vi.button_update);
    await walker.see(told);
  }
  // In order of sale: the first seat is paid with status 2, and the second is only held with
  // status 1, since its save was refused.
  const sold = backend.world.tickets.slice(-2).map(({ status, code }) => [status, code !== '']);
  assert.deepEqual(sold, [
    [2, true],
    [1, false],
  ]);
});

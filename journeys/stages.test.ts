/*
 * Checks that passengers who ride part of a route keep their stretch, fare and times while their
 * tickets are moved, cancelled, restored or put on another seat plan. Each journey notes these
 * values from the backend's tickets at the start, acts on the seat map, waits until the backend
 * has followed, and compares. Seat codes are left out of the comparison because they are meant to
 * change. The bar that shows what is on sale is checked too, as it has a stretch of its own.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import type { Ticket } from '../backend/world';
import { planText, retiredPlan } from '../backend/world/company/seatPlans';
import { journey, until } from './journey';
import { cancelSelected, control, dayAfter, openCase, pick, seesFreeSeats, seesSelected, written } from './onMap';

const [FIRST, SECOND, LAST] = ['Bến xe Buôn Ma Thuột', 'Gia Nghĩa', 'BX Miền Đông'];

journey('one of two passengers on a seat keeps their journey, wherever the ticket goes', async (journey) => {
  const { walker, backend } = journey;
  const { page } = walker;
  const { date = '' } = backend.world.cases.stretches ?? {};
  // Two passengers share the seat, so the ticket is found by name and day; the test narrows it
  // further, for instance to a status.
  const find = (test: (ticket: Ticket) => boolean) =>
    backend.world.tickets.find(
      (ticket) => ticket.customerInfo.includes('Nguyễn Hữu Phước') && ticket.tripDate.startsWith(date) && test(ticket),
    );
  const ticket = find(() => true);
  assert.ok(ticket);
  // Copied now, because the ticket is the backend's own object and its fields change during the
  // journey.
  const { fare, fromId, toId } = ticket;
  const journeyOf = (one: Ticket | undefined) => one && [one.fromId, one.toId, one.fare, one.tripDate, one.pickupDate];
  const seesStretch = async (from: string, to: string) => {
    await walker.see(`${vi.text_from}: ${from}`);
    await walker.see(`${vi.text_to}: ${to}`);
  };

  await walker.signIn('admin.kwb');
  await page.getByRole('radio', { name: vi.text_view_grid }).click();
  await seesFreeSeats(walker);
  // The code is held ready before scanning starts. Scanning then selects the seat and shows the
  // passenger's own stretch, not the whole route.
  await walker.holdCode(`1|${ticket.code}`);
  await walker.tap(vi.action_scan_ticket);
  await seesSelected(walker, 'A01');
  await seesStretch(SECOND, LAST);

  // The night's last bus reaches the stop after midnight.
  await walker.tap(vi.action_move_ticket);
  await control(walker, /^\d\d:\d\d$/).click();
  await control(walker, /^00:10/).click();
  const nextDay = dayAfter(date);
  await control(walker, `00:10 (${written(nextDay).slice(0, 5)})`).waitFor();
  await seesFreeSeats(walker);
  await pick(walker, 'A02');
  // The seat is chosen on the page but changed in the backend, so the comparison waits for the
  // ticket itself.
  await until('the ticket has moved', () => ticket.seatCode.startsWith('A02'));
  // The bus leaves at 22:00 and reaches this stop at 00:10, so the trip keeps its date while the
  // pickup falls on the day after.
  const expected = [fromId, toId, fare, `${date} 22:00`, `${nextDay} 00:10`];
  assert.deepEqual(journeyOf(ticket), expected);

  await pick(walker, 'A02');
  await cancelSelected(walker);
  await until('the ticket is cancelled', () => ticket.status === 3);

  // The bar sells something else by now.
  await walker.text(/^Từ/).click();
  // Sets the bar to the other part of the route. A restored ticket that took its stretch from the
  // bar would now come out wrong.
  await walker.tap(FIRST);
  await walker.tap(SECOND);
  await seesStretch(FIRST, SECOND);
  await walker.tap(vi.text_select_action);
  await walker.text(vi.action_trip_eir_cancel).click();
  await walker.tap(vi.action_restore);
  await seesStretch(SECOND, LAST);
  await pick(walker, 'A03');
  // Looked up again by status 1, as the ticket noted above was cancelled and restoring need not
  // revive that same object.
  await until('the ticket is restored', () => find(({ status }) => status === 1));
  assert.deepEqual(journeyOf(find(({ status }) => status === 1)), expected);
});

journey('the bus gets another plan, and whoever is moved on it keeps their journey', async (journey) => {
  const { walker, backend, control: steer } = journey;
  const { page } = walker;
  const { date, time } = backend.world.cases.stretches ?? {};
  const trip = backend.world.trips.find((one) => one.routeId === 501 && one.date === date && one.time === time);
  // Fails at once when a name is missing on this trip, so the steps below work with real tickets.
  const passenger = (name: string) => {
    const found = backend.world.tickets.find(
      ({ customerInfo, tripDate }) => customerInfo.includes(name) && tripDate === `${date} ${time}`,
    );
    assert.ok(found);
    return found;
  };
  const [alone, father, son] = ['Lê Thị Bích Trâm', 'Trần Gia Huy', 'Nguyễn Hữu Phước'].map(passenger);
  assert.ok(trip && alone && father && son);
  // Replaced before anybody signs in, so the page opens the trip with the other plan while the
  // tickets still carry their seats.
  trip.plan = planText(retiredPlan);
  // Equal customer details make the two one booking: picking the seat of one selects both.
  son.customerInfo = father.customerInfo;
  // With this setting a change of seat may change the price, so an unchanged fare at the end is
  // worth checking.
  await steer('setting', {
    company: 202,
    group: 'BOOKING_SHEET',
    values: { allow_change_ticket_price_when_change_seat: 1 },
  });
  // Reads the tickets anew at each call; the first result is kept as the state to compare with.
  const journeys = () =>
    [alone, father, son].map((one) => [one.fromId, one.toId, one.fare, one.tripDate, one.pickupDate]);
  const before = journeys();
  const move = async (ticket: Ticket, seat: string) => {
    await pick(walker, seat);
    // The next pick must wait until this passenger has the seat, or two moves would overlap.
    await until(`somebody sits on ${seat}`, () => ticket.seatCode.startsWith(seat));
  };

  await walker.signIn('admin.kwb');
  await openCase(walker, journey, 'stretches');
  await pick(walker, 'A03');
  await walker.tap(vi.action_move_ticket);
  await move(alone, 'X01');

  // They booked together, and the full route shows both. It is switched off before they have their seats.
  const fullRoute = page.getByRole('switch', { name: vi.text_full_route });
  await fullRoute.click();
  await pick(walker, 'A02');
  await seesSelected(walker, 'A02', 'A01');
  await walker.tap(vi.action_move_ticket);
  // The stretch on sale changes in the middle of the move. The two passengers must still keep
  // their own.
  await fullRoute.click();
  // The selected tickets are placed one after the other: the first seat picked goes to the son,
  // the second to the father.
  await move(son, 'X02');
  await move(father, 'X03');
  assert.deepEqual(journeys(), before);
  // Whoever buys the next seat wants what was on sale before.
  await walker.see(`${vi.text_from}: ${FIRST}`);
  await walker.see(`${vi.text_to}: ${LAST}`);
});

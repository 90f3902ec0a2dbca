import { control, openCase, openCompany, signIn } from '../testing/company';
import { DialogAlertHolder, DropdownAlertHolder } from '@/core/dialogs';
import { KWBInvoice } from '@/core/services';
import { AppSession } from '@/core/session';
import { areUpToDate } from '@/data/documents';
import { TicketStore } from '@/data/stores';
import type { ETicketForm } from '@/domain/company';
import type { TripTicket } from '@/domain/records';
import type { Backend } from '../../../backend/server';
import { moveTicket, restoreTicket, updateTickets } from '.';

let backend: Backend;

beforeAll(async () => {
  backend = await openCompany();
  DialogAlertHolder.setDialogAlert({ alert: () => undefined, hide: () => undefined });
});
beforeEach(async () => {
  await control('reset');
  await signIn('manager.demo');
  const form = { id: 12, fare: 0, taxRate: 8, billTaxRate: 8, modalSignature: '', displayName: '' } as ETicketForm;
  const tripSerial = [{ tripId: '12', signatureId: '12|', info: [], billInfo: [] }];
  Object.assign(AppSession.systemConfig, {
    isUseInvoice: true,
    autoCheckInvoice: true,
    eTicketForm: [form],
    tripSerial,
  });
});
afterAll(() => backend.close());

const on = (seat: string) => TicketStore.tickets.find(({ seatInfo }) => seatInfo.startsWith(`${seat}|`)) as TripTicket;
const documentsOf = (...tickets: TripTicket[]) =>
  backend.world.documents.flatMap(({ status, isIssued, items }) =>
    items.flatMap(({ ticketId, amount }) => {
      const index = tickets.findIndex(({ id }) => Number(id) === ticketId);
      return index < 0 || status === 'invalid' ? [] : [[index, isIssued, amount]];
    }),
  );
const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Documents are written behind the seller's back. */
async function expectDocuments(expected: unknown[], ...tickets: TripTicket[]) {
  await areUpToDate();
  expect(documentsOf(...tickets)).toEqual(expected);
}

/** A bill that was asked for, over 1 đ, on a route whose passengers get bills. */
function requestBill(ticket: TripTicket) {
  const item = { id: 1, ticketId: Number(ticket.id), amount: 1, taxRate: 8 };
  const document = {
    id: 5,
    companyId: 101,
    kind: 'bill',
    status: 'valid',
    isIssued: false,
    items: [item],
    details: {},
  };
  backend.world.documents.push(document as (typeof backend.world.documents)[number]);
}

test.each([
  ['services', 'A05', 'A20|1|6|5', 320_000],
  ['agentToday', 'C05', 'C08|1|2|5', 180_000],
])(
  'on the trip "%s" a document that is not issued follows a moved ticket to its price',
  async (name, seat, to, fare) => {
    const trip = await openCase(backend, name);
    AppSession.systemConfig.allowChangePriceWhenMoveTicket = true;
    const stored = backend.world.tickets.find(({ id }) => id === Number(on(seat).id));
    if (stored) Object.assign(stored, { status: 1, fare: 90_000 });
    if (name === 'agentToday') requestBill(on(seat));
    await TicketStore.fetchTicket();
    const ticket = on(seat);
    await moveTicket(ticket, trip, to);
    await expectDocuments([[0, false, fare]], ticket);
  },
);

test('a document takes over the new prices of two passengers, however slowly it is written for the first', async () => {
  const trip = await openCase(backend, 'services');
  AppSession.systemConfig.allowChangePriceWhenMoveTicket = true;
  const ids = ['A05', 'A06'].map((seat) => Number(on(seat).id));
  for (const ticket of backend.world.tickets.filter(({ id }) => ids.includes(id))) {
    Object.assign(ticket, { status: 1, fare: 90_000 });
  }
  const [shared, other] = backend.world.documents.filter(({ items }) =>
    items.some(({ ticketId }) => ids.includes(ticketId)),
  );
  const items = ids.map((ticketId, index) => ({ id: index + 1, ticketId, amount: 90_000 }));
  Object.assign(shared ?? {}, { isIssued: false, items });
  if (other) other.status = 'invalid';
  await TicketStore.fetchTicket();
  const family = [on('A05'), on('A06')];
  const write = KWBInvoice.putInvoice;
  jest.spyOn(KWBInvoice, 'putInvoice').mockImplementationOnce(async (...change) => {
    await pause(500);
    return write(...change);
  });
  for (const [index, ticket] of family.entries()) await moveTicket(ticket, trip, `A${19 + index}|1|6|${4 + index}`);
  const repriced = [0, 1].map((index) => [index, false, 320_000]);
  await expectDocuments(repriced, ...family);
});

test.each([
  ['that was asked for', 'services', 'A05', 'A20|1|6|5', [[1, false, 320_000]]],
  ['that is issued', 'services', 'A06', 'A20|1|6|5', [[0, true, 320_000]]],
  ['that is a bill', 'agentToday', 'C05', 'C08|1|2|5', [[1, false, 180_000]]],
])('a passenger who comes back has one document: the one %s', async (_name, name, seat, to, expected) => {
  const trip = await openCase(backend, name);
  const ticket = on(seat);
  if (name === 'agentToday') requestBill(ticket);
  const asked = backend.world.documents.find(({ items }) =>
    items.some(({ ticketId }) => ticketId === Number(ticket.id)),
  );
  Object.assign(asked?.details ?? {}, { buyerTaxCode: '0312345678' });
  const warn = jest.spyOn(DropdownAlertHolder, 'alertWithType').mockClear();
  await updateTickets([{ id: ticket.id, row_version: ticket.rowVersion, status: 3 }]);
  const [cancelled] = TicketStore.drafts.filter(({ id }) => id === ticket.id);
  expect(cancelled && (await restoreTicket(cancelled, trip, to))).toBe(true);
  await expectDocuments(expected, ticket, on(to.slice(0, 3)));
  expect(backend.world.documents.at(-1)?.details.buyerTaxCode).toBe(asked?.details.buyerTaxCode);
  // Another one may be issued for the new seat, beside the one that stays valid.
  expect(warn).toHaveBeenCalledTimes(asked?.isIssued ? 1 : 0);
});

test('a passenger who comes back on another route has the form of that route, with its seller and tax', async () => {
  const trip = await openCase(backend, 'services');
  const ticket = on('A05');
  const asked = backend.world.documents.find(({ items }) =>
    items.some(({ ticketId }) => ticketId === Number(ticket.id)),
  );
  Object.assign(asked?.details ?? {}, { signatureId: 13 });
  Object.assign(AppSession.systemConfig.eTicketForm?.[0] ?? {}, { taxCode: '0399999999', taxRate: 10 });
  await updateTickets([{ id: ticket.id, row_version: ticket.rowVersion, status: 3 }]);
  const cancelled = TicketStore.drafts.find(({ id }) => id === ticket.id) as TripTicket;
  expect(await restoreTicket(cancelled, trip, 'A20|1|6|5')).toBe(true);
  await expectDocuments([[1, false, 320_000]], ticket, on('A20'));
  const { details, items } = backend.world.documents.at(-1) ?? {};
  expect([details?.signatureId, details?.sellerTaxCode, items?.[0]?.taxRate]).toEqual([12, '0399999999', 10]);
});

test('a passenger who rode free and comes back has no document over nothing', async () => {
  const trip = await openCase(backend, 'services');
  const stored = backend.world.tickets.find(({ id }) => id === Number(on('A05').id));
  Object.assign(stored ?? {}, { status: 5, fare: 0 });
  await TicketStore.fetchTicket();
  const ticket = on('A05');
  await updateTickets([{ id: ticket.id, row_version: ticket.rowVersion, status: 3 }]);
  const cancelled = TicketStore.drafts.find(({ id }) => id === ticket.id) as TripTicket;
  expect(await restoreTicket(cancelled, trip, 'A20|1|6|5')).toBe(true);
  await expectDocuments([], ticket, on('A20'));
});

test('two passengers who both come back each have the document of their booking', async () => {
  const trip = await openCase(backend, 'services');
  const family = [on('A05'), on('A06')];
  const [shared, other] = backend.world.documents.filter(({ items }) =>
    items.some(({ ticketId }) => family.some(({ id }) => Number(id) === ticketId)),
  );
  shared?.items.push(...(other?.items ?? []));
  Object.assign(shared?.details ?? {}, { buyerTaxCode: '0312345678' });
  if (other) other.status = 'invalid';
  await updateTickets(family.map(({ id, rowVersion }) => ({ id, row_version: rowVersion, status: 3 })));
  const before = backend.world.documents.length;
  const seats = ['A19|1|6|4', 'A20|1|6|5'];
  for (const [index, { id }] of family.entries()) {
    const cancelled = TicketStore.drafts.find((ticket) => ticket.id === id) as TripTicket;
    expect(await restoreTicket(cancelled, trip, seats[index] ?? '')).toBe(true);
    await expectDocuments([[0, false, 320_000]], on(`A${19 + index}`));
  }
  const made = backend.world.documents.slice(before);
  expect(made.map(({ details }) => details.buyerTaxCode)).toEqual(['0312345678', '0312345678']);
});

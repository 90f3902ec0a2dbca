import type { Reply } from '@/core/http';
import { KWBComi, KWBOpx } from '@/core/services';
import { TicketStore } from '@/data/stores';
import type { TripTicket } from '@/domain/records';
import { createEditor } from './drafts/editor';
import { openDrafts } from './drafts/openDrafts';
import { agents, booked, contextWith, methods, offerWith, ticketWith } from './drafts/testing';
import { followTickets } from './following';
import { askFares } from './fetching';
import { cancel, save, seatsToSettle } from './saving';

const fares = [{ type: 1, status: 1, fare_info: '1~A|C|360000|đ||' }];
const putTicket = jest.spyOn(KWBOpx, 'putTicket').mockResolvedValue({ ok: true, status: 200, data: {} });
const sent = () => putTicket.mock.calls.map(([body]) => body);

test('a seat is saved at the fare that was still being read, a stored ticket without waiting for it', async () => {
  let answer: (reply: Reply<{ data: unknown }>) => void = () => undefined;
  jest.spyOn(KWBOpx, 'getFare').mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const context = contextWith(['5003', '5035', '5044']);
  const editorOn = (ticket: Parameters<typeof ticketWith>[0]) => {
    const editor = createEditor(context, openDrafts([ticketWith(ticket)], offerWith(), context));
    void askFares(editor);
    return editor;
  };
  const saving = save(editorOn({}));
  await save(editorOn({ ...booked, id: '2', fare: 250_000 }));
  expect(sent()).toMatchObject([{ tickets: [{ id: '2', fare: 250_000 }] }]);
  answer({ ok: true, status: 200, data: { data: fares } });
  await saving;
  expect(sent()[1]).toMatchObject({ tickets: [{ id: '1', fare: 360_000 }] });
});

test('a press right after an amount waits for the price that the agent pays for it', async () => {
  const context = contextWith(['5003', '5035', '5044']);
  const editor = createEditor(context, openDrafts([ticketWith({})], offerWith(), context), methods.agent);
  jest.spyOn(KWBComi, 'getDiscountPreview').mockImplementation(async () => {
    // The seller goes on typing while the service works.
    editor.dispatch({ type: 'priceTyped', id: '1', text: '250000' });
    return { ok: true, status: 200, data: { data: [{ discount: { value: 20_000 } }] } };
  });
  editor.dispatch({ type: 'picked', choice: { agent: agents.hoa } });
  await save(editor);
  expect(sent().at(-1)).toMatchObject({ tickets: [{ payment_type: 6, fare: 250_000, original_amount: 230_000 }] });
});

test('whoever leaves the form frees only the seats that are held, also those taken out of it', async () => {
  const context = contextWith([], { script: { editTicketTimeout: Infinity } });
  const tickets = [{ ...booked, id: '1' }, { id: '2' }, { id: '3' }].map(ticketWith);
  const editor = createEditor(context, openDrafts(tickets, offerWith(), context));
  editor.dispatch({ type: 'ticketRemoved', id: '3' });
  await cancel(editor, seatsToSettle(editor.view()));
  expect(sent().at(-1)).toMatchObject({
    tickets: [
      { id: '2', status: 3, cancel_type: '4' },
      { id: '3', status: 3, cancel_type: '4' },
    ],
  });
  expect(seatsToSettle({ ...editor.view(), mode: 'pay' })).toEqual([]);
});

test('a form that was saved and could not read its tickets again does so before it is saved once more', async () => {
  const context = contextWith(['5003', '5035', '5044']);
  const [before, now] = ['1', '2'].map((rowVersion) => ticketWith({ ...booked, fare: 250_000, rowVersion }));
  const editor = createEditor(context, openDrafts([before as TripTicket], offerWith(), context));
  TicketStore.select([before as TripTicket]);
  const reload = jest.spyOn(TicketStore, 'reload').mockResolvedValue('failed');
  await followTickets(editor);
  const written = sent().length;
  expect(await save(editor)).toBe('failed');
  expect(sent()).toHaveLength(written);

  reload.mockImplementation(() => {
    TicketStore.select([now as TripTicket]);
    return Promise.resolve('loaded');
  });
  await save(editor);
  expect(sent().at(-1)).toMatchObject({ tickets: [{ row_version: '2' }] });
});

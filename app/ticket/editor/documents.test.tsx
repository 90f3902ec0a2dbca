import type { Reply } from '@/core/http';
import { KWBInvoice, KWBOpx } from '@/core/services';
import { SessionStore, TicketStore } from '@/data/stores';
import type { ETicketForm } from '@/domain/company';
import { closeDialogs } from '../testing';
import { createEditor } from './drafts/editor';
import { booked, contextWith, openWith, ticketWith } from './drafts/testing';
import { save } from './saving';

const done = <Data,>(data: Data): Reply<Data> => ({ ok: true, status: 200, data });
const failed = (kind: 'refused' | 'timeout', status: number) =>
  ({ ok: false, kind, status, code: '', message: '' }) as const;

const find = jest.spyOn(KWBInvoice, 'getInvoiceTicket');
const create = jest.spyOn(KWBInvoice, 'createInvoice').mockResolvedValue(done({ data: { id: 77 } }));
const change = jest.spyOn(KWBInvoice, 'putInvoice').mockResolvedValue(done({}));
const putTicket = jest.spyOn(KWBOpx, 'putTicket');
const form = { id: 12, fare: 0, taxRate: 10, taxCode: '0312', denominator: '5/001', displayName: '' } as ETicketForm;
const stored = ticketWith({ ...booked, fare: 250_000 });

/** A stored ticket whose form asks for a document. */
async function saveWithDocument() {
  const context = contextWith(['5003', '5035', '5044', '5058']);
  const editor = createEditor({ ...context, config: { ...context.config, isUseInvoice: true } }, openWith(context), [
    stored,
  ]);
  editor.dispatch({ type: 'documentsRead', documents: [] });
  editor.dispatch({ type: 'formsRead', forms: [form], assigned: form });
  editor.dispatch({ type: 'documentRequested', isRequested: true });
  return save(editor);
}

beforeEach(() => {
  closeDialogs();
  jest.clearAllMocks();
  find.mockResolvedValue(done({ data: [] }));
  putTicket.mockResolvedValue(done({}));
  SessionStore.assign({ trip: contextWith().trip });
  jest.spyOn(TicketStore, 'reload').mockImplementation(() => {
    TicketStore.assign({ tickets: [stored] });
    return Promise.resolve('loaded');
  });
});

test('where nobody can tell whether a ticket has a document none is made, and the ticket is written all the same', async () => {
  find.mockResolvedValue(failed('timeout', 0));
  expect(await saveWithDocument()).toBe('saved');
  expect([create.mock.calls.length, putTicket.mock.calls.length]).toEqual([0, 1]);
});

test('a document whose tickets were refused is voided', async () => {
  putTicket.mockResolvedValue(failed('refused', 400));
  expect(await saveWithDocument()).toBe('failed');
  expect(create).toHaveBeenCalledTimes(1);
  expect(change).toHaveBeenCalledWith(expect.objectContaining({ id: '77' }), expect.anything());
});

test('a lost answer voids nothing', async () => {
  putTicket.mockResolvedValue(failed('timeout', 0));
  jest.spyOn(KWBOpx, 'getTicket').mockResolvedValue(done({ data: { tickets: [] } }));
  expect(await saveWithDocument()).toBe('failed');
  expect([create.mock.calls.length, change.mock.calls.length]).toEqual([1, 0]);
});

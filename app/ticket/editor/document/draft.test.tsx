import type { ETicketForm } from '@/domain/company';
import type { KnownDocument } from '@/domain/documents';
import { noBuyer } from '@/domain/documents';
import type { TripTicket } from '@/domain/records';
import { documentAmount, isDocumentLocked, openDocument } from './draft';
import { sumOf } from '../drafts/money';
import { openDraft, openDrafts } from '../drafts/openDrafts';
import { openEditorState, reduce, type EditorAction } from '../drafts/reducer';
import { booked, contextWith, offerWith, ticketWith } from '../drafts/testing';

const issuing = contextWith(['5058']);
const context = { ...issuing, config: { ...issuing.config, isUseInvoice: true, autoCheckInvoice: 1 } };

function after(tickets: Partial<TripTicket>[], ...actions: EditorAction[]) {
  const drafts = openDrafts(tickets.map(ticketWith), offerWith(), context);
  return actions.reduce(reduce, openEditorState(drafts, openDocument(context)));
}

const form = (id: number, fare: number) =>
  ({ id, fare, taxRate: 10, taxCode: '0312', denominator: '5/001', displayName: '' }) as ETicketForm;

const known = (amount: number, isIssued = false): KnownDocument => ({
  id: '9',
  isIssued,
  formId: '12',
  formNumber: '5/001',
  sellerTaxCode: '0312',
  buyer: noBuyer,
  lines: [{ ticketId: '1', amount, taxRate: 8 }],
  elsewhere: [],
});

const noneRead: EditorAction = { type: 'documentsRead', documents: [] };
const price = (text: string): EditorAction => ({ type: 'priceTyped', id: '1', text });
const stored = { ...booked, fare: 300_000 };
const given = (...forms: ETicketForm[]): EditorAction => ({ type: 'formsRead', forms, assigned: forms[0] });

test.each<[string, Partial<TripTicket>, EditorAction[], number]>([
  ['its price until a form is known', {}, [noneRead], 300_000],
  ['the price that was typed last', {}, [noneRead, given(form(12, 0)), price('250000')], 250_000],
  ['the amount of its form', {}, [given(form(12, 54_000)), noneRead, price('250000')], 54_000],
  ['what its document says', stored, [{ type: 'documentsRead', documents: [known(280_000)] }], 280_000],
  ['no older price', stored, [price('250000'), { type: 'documentsRead', documents: [known(280_000)] }], 250_000],
  [
    'what was issued, whatever it costs now',
    stored,
    [{ type: 'documentsRead', documents: [known(280_000, true)] }, price('250000')],
    280_000,
  ],
])('a ticket stands in its document with %s', (_name, ticket, actions, amount) => {
  const { document, drafts } = after([ticket], ...actions);
  expect(drafts.map((draft) => documentAmount(document, draft))).toEqual([amount]);
});

const billed = { ...context, trip: { ...context.trip, businessType: '2' } };
const lessBy = (discount: number) => ({ ...stored, discount });

test.each<[string, typeof context, Partial<TripTicket>, number]>([
  ['a bill follows a discount', billed, lessBy(50_000), 250_000],
  ['a bill follows another price, be it typed or brought by a move', billed, { ...stored, fare: 180_000 }, 180_000],
  ['a bill stays over the total of its ticket', billed, stored, 300_000],
  ['a bill stays as it is where the price could not be read', billed, { ...stored, fare: 0 }, 280_000],
  ['an e-ticket keeps the sum that somebody has typed', context, lessBy(50_000), 280_000],
])('until it is issued, %s', (_name, opened, ticket, amount) => {
  const drafts = openDrafts([ticketWith(ticket)], offerWith(), opened);
  const read: EditorAction = { type: 'documentsRead', documents: [known(280_000)] };
  const { document } = reduce(openEditorState(drafts, openDocument(opened)), read);
  expect(drafts.map((draft) => documentAmount(document, draft))).toEqual([amount]);
});

test.each<[string, Partial<TripTicket>, EditorAction[], boolean]>([
  ['at a sale', {}, [noneRead], true],
  ['no longer when the sale is free', {}, [noneRead, price('0')], false],
  ['again once it costs something', {}, [noneRead, price('0'), price('90000')], true],
  ['not for a ticket that was sold without one', stored, [noneRead], false],
  [
    'not again where a colleague has voided it meanwhile',
    stored,
    [{ type: 'documentsRead', documents: [known(300_000)] }, noneRead],
    false,
  ],
])('a company that always wants documents asks for one %s', (_name, ticket, actions, isRequested) => {
  expect(after([ticket], ...actions).document.isRequested).toBe(isRequested);
});

/** Two passengers of one booking, and the e-ticket for both. */
const [adult, child] = [stored, { ...stored, id: '2' }];
const cheaper = { ...child, fare: 200_000 };
const shared = (amounts: readonly number[], fields: Partial<KnownDocument> = {}): KnownDocument => ({
  ...known(0),
  lines: amounts.map((amount, index) => ({ ticketId: String(index + 1), amount, taxRate: 8 })),
  ...fields,
});
const asBefore = shared([300_000, 300_000]);
const byColleague = { buyer: { ...noBuyer, buyerBrand: 'Hoa Mai' } };

/** What the form says after a refused save: sum, form, passengers, buyer, and whether it shows the sum by itself. */
type Outcome = [sum: number, form: ETicketForm['id'] | undefined, lines: number, buyer: string, isShown: boolean];

test.each<[string, Partial<TripTicket>[], KnownDocument, Record<'none' | 'open' | 'issued', Outcome>]>([
  [
    'somebody has printed the tickets',
    [adult, child],
    asBefore,
    {
      none: [600_000, undefined, 0, '0309 ', false],
      open: [600_000, 12, 2, '0309 ', false],
      issued: [600_000, 12, 2, ' ', false],
    },
  ],
  [
    'the child costs less, and the buyer has another name',
    [adult, cheaper],
    shared([300_000, 200_000], byColleague),
    {
      none: [500_000, undefined, 0, '0309 ', false],
      open: [500_000, 12, 2, '0309 Hoa Mai', false],
      issued: [600_000, 12, 2, ' ', false],
    },
  ],
  [
    'the child costs less, but only the buyer could be written',
    [adult, cheaper],
    shared([300_000, 300_000], byColleague),
    {
      none: [500_000, undefined, 0, '0309 ', false],
      open: [600_000, 12, 2, '0309 Hoa Mai', true],
      issued: [600_000, 12, 2, ' ', false],
    },
  ],
  [
    'the child rides for free',
    [adult, { ...child, fare: 0 }],
    asBefore,
    {
      none: [300_000, undefined, 0, '0309 ', false],
      open: [600_000, 12, 2, '0309 ', true],
      issued: [600_000, 12, 2, ' ', false],
    },
  ],
  [
    'the child does not travel',
    [adult],
    shared([300_000], { isOutdated: true }),
    {
      none: [300_000, undefined, 0, '0309 ', false],
      open: [300_000, 12, 1, '0309 ', false],
      issued: [300_000, 12, 1, ' ', false],
    },
  ],
])('by now %s: the e-ticket follows unless it is issued', (_name, tickets, written, outcomes) => {
  const read = (document?: KnownDocument): EditorAction =>
    document ? { type: 'documentsRead', documents: [document], form: form(12, 0) } : noneRead;
  const ticketsRead: EditorAction = {
    type: 'ticketsRead',
    tickets: tickets.map(ticketWith),
    open: (ticket) => openDraft(ticket, offerWith(), context),
  };
  const typed: EditorAction = { type: 'documentTyped', field: 'buyerTaxCode', text: '0309' };
  const outcomeOf = (before: KnownDocument | undefined, now: KnownDocument | undefined): Outcome => {
    const entered = before?.isIssued ? [] : [typed];
    const { document, drafts } = after([adult, child], read(before), ...entered, ticketsRead, read(now));
    const { buyerTaxCode, buyerBrand } = document.buyer;
    return [
      sumOf(drafts, (draft) => documentAmount(document, draft)),
      document.form?.id,
      document.known.flatMap(({ lines }) => lines).length,
      `${buyerTaxCode} ${buyerBrand}`,
      document.isOpen,
    ];
  };
  const issued = { ...asBefore, isIssued: true };
  expect({
    none: outcomeOf(undefined, undefined),
    open: outcomeOf(asBefore, written),
    issued: outcomeOf(issued, { ...issued, lines: issued.lines.slice(0, tickets.length) }),
  }).toEqual(outcomes);
});

test('tickets of several bookings, or of an issued document, lock it', () => {
  const { document, drafts } = after([stored, { id: '2' }], noneRead);
  expect(isDocumentLocked(document, drafts)).toBe(true);
  const issued = after([stored], { type: 'documentsRead', documents: [known(300_000, true)] });
  expect(isDocumentLocked(issued.document, issued.drafts)).toBe(true);
});

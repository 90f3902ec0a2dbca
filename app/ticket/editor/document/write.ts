import { Toast } from '@/core/dialogs';
import { together, type Reply } from '@/core/http';
import {
  areUpToDate,
  changeDocument,
  createDocument,
  findDocuments,
  inBackground,
  readFormNumbers,
  readForms,
  renewElsewhere,
  repriceDocuments,
  told,
  voidDocuments,
  type PricedTicket,
} from '@/data/documents';
import { assignedForm, type DocumentContent, type DocumentLine, type KnownDocument } from '@/domain/documents';
import { TicketStatus } from '@/domain/records';
import { calculatorFinalFare, isHeld } from '@/domain/tickets';
import { isSameTrip } from '@/domain/trips';
import { caughtUp } from './changes';
import { documentAmount, documentRate, formNumberOf, isIssued, isOneGroup } from './draft';
import { idOf, type TicketDraft } from '../drafts/draft';
import type { Editor } from '../drafts/editor';
import { isOnOwnStage, totalOf } from '../drafts/money';
import type { EditorView } from '../drafts/view';

const underWay = new WeakMap<Editor, Promise<unknown>>();

/** A save waits for what is asked here. */
const awaited = (editor: Editor, question: Promise<unknown>) =>
  underWay.set(editor, Promise.all([underWay.get(editor), question]));

const ticketsOf = ({ drafts }: EditorView) => drafts.map(idOf).join();
const stageOf = ({ first, trip }: EditorView) => ({
  fromId: first.fromArea?.id ?? trip.fromId,
  toId: first.toArea?.id ?? trip.toId,
});

/** Tickets of two bookings share no document. */
const areSeveralBookings = ({ drafts }: EditorView) =>
  new Set(drafts.flatMap(({ ticket }) => ticket.code || [])).size > 1;

/** Tickets that are only held have none: their sale waits for no answer. */
async function find({ document, drafts }: EditorView): Promise<Reply<readonly KnownDocument[]>> {
  if (drafts.every(({ ticket }) => isHeld(ticket))) return together();
  await areUpToDate();
  return findDocuments(document.kind, drafts.map(idOf));
}

function documentsRead({ config }: EditorView, documents: readonly KnownDocument[]) {
  const form = config.eTicketForm?.find(({ id }) => String(id) === documents.at(-1)?.formId);
  return { type: 'documentsRead', documents, form } as const;
}

/**
 * Reads the documents that the tickets have. Without an answer the form stays as it is. Where it is still following its
 * `tickets`, it hears of those first.
 */
export async function readDocuments(editor: Editor, tickets?: Promise<boolean>): Promise<Reply<unknown>> {
  const { view, dispatch } = editor;
  const asked = view();
  const reply = await find(asked);
  if (tickets && !(await tickets)) return reply;
  if (ticketsOf(view()) !== ticketsOf(asked)) return tickets ? readDocuments(editor) : reply;
  // A document that could not be looked for must not make a second one look wanted.
  if (reply.ok || !asked.document.isKnown) dispatch(documentsRead(asked, reply.ok ? reply.data : []));
  return reply;
}

export function askDocuments(editor: Editor) {
  const view = editor.view();
  if (view.document.isUsed && !areSeveralBookings(view)) awaited(editor, readDocuments(editor));
}

async function findForms({ view, dispatch }: Editor) {
  const { document, trip, config } = view();
  const { kind } = document;
  const stage = stageOf(view());
  const reply = await readForms(kind, trip, stage);
  const now = stageOf(view());
  if (now.fromId !== stage.fromId || now.toId !== stage.toId) return;
  const fitting = reply.ok ? reply.data : view().document.forms;
  const serials = config.tripSerial ?? [];
  dispatch({
    type: 'formsRead',
    forms: fitting.length > 0 ? fitting : (config.eTicketForm ?? []).filter(kind.isOffered),
    assigned: reply.ok ? assignedForm(kind, trip, stage, { forms: fitting, serials, now: Date.now() }) : undefined,
  });
}

/** Asks which forms suit the trip and its stage. */
export function askForms(editor: Editor) {
  if (editor.view().document.isUsed) awaited(editor, findForms(editor));
}

async function findFormNumbers({ view, dispatch }: Editor) {
  const { kind, sellerTaxCode } = view().document;
  const reply = await readFormNumbers(kind, sellerTaxCode);
  dispatch({ type: 'formNumbersRead', sellerTaxCode, numbers: reply.ok ? reply.data : [] });
}

/** Asks for the numbers under which the chosen seller writes documents. */
export function askFormNumbers(editor: Editor) {
  const { sellerTaxCode, formNumber } = editor.view().document;
  if (!sellerTaxCode) return;
  const asked = findFormNumbers(editor);
  // They are offered, but the document has its number.
  if (!formNumber) awaited(editor, asked);
}

/** Resolves once form, seller and amounts are those of the tickets as they stand. */
export async function settledDocument(editor: Editor) {
  let last;
  while (last !== underWay.get(editor)) {
    last = underWay.get(editor);
    await last;
  }
}

function contentOf({ document, first, trip, user, config }: EditorView): DocumentContent {
  const { kind, buyer, form, sellerTaxCode } = document;
  return {
    kind,
    buyer,
    form,
    sellerTaxCode,
    formNumber: formNumberOf(document),
    passenger: { name: first.fullName, phone: first.phoneNumber },
    trip,
    companyId: user.companyId ?? '',
    templates: config.invoiceTemplates ?? [],
  };
}

const create = (view: EditorView, drafts: readonly TicketDraft[]) =>
  createDocument(
    contentOf(view),
    view.trip,
    drafts.map((draft) => ({
      ticketId: idOf(draft),
      amount: documentAmount(view.document, draft),
      taxRate: documentRate(view.document, draft),
    })),
  );

/** The lines of a document as they are for the tickets of the form. */
function linesOf({ document, drafts }: EditorView, { lines }: KnownDocument): readonly DocumentLine[] {
  const byId = new Map(drafts.map((draft) => [idOf(draft), draft]));
  return lines.map((line) => {
    const draft = byId.get(line.ticketId);
    return draft ? { ...line, amount: documentAmount(document, draft), taxRate: documentRate(document, draft) } : line;
  });
}

/** Whoever was moved to another trip still wants a document, and nobody asks them here. */
async function voidDocument({ document, trip, first }: EditorView, known: KnownDocument): Promise<boolean> {
  const isVoid = await voidDocuments(document, [known.id]);
  if (isVoid && known.elsewhere.length > 0) await renewElsewhere(known, trip, first.ticket);
  return isVoid;
}

/** A new document in place of the known one. */
const replace = async (view: EditorView, known: KnownDocument) =>
  (await voidDocument(view, known)) && (await mayCreate(view)) ? create(view, view.drafts) : undefined;

const rewrite = async (view: EditorView, { id }: KnownDocument, lines: readonly DocumentLine[]) =>
  told(view.document.kind, await changeDocument(contentOf(view), view.trip, id, lines));

/** Makes the document say what the form asks for, and tells the ids of new ones; nothing where it does not say so. */
async function change(view: EditorView, known: KnownDocument): Promise<readonly string[] | undefined> {
  const { isRequested } = view.document;
  if (isRequested && known.elsewhere.length > 0) return replace(view, known);
  const isDone = isRequested ? await rewrite(view, known, linesOf(view, known)) : await voidDocument(view, known);
  return isDone ? [] : undefined;
}

/**
 * The document of the tickets once it may be issued: for the passengers who still travel, and over what they pay.
 * Missing if there is none, or if it could not be put right, which is told.
 */
export async function documentToIssue(view: EditorView): Promise<string | undefined> {
  const { document, drafts, trip } = view;
  const [known] = document.known;
  const isGone = drafts.some(({ ticket }) => ticket.status === TicketStatus.CANCELLED);
  if (!known || isGone || !isOneGroup(document, drafts)) {
    Toast.show(`Không có ${document.kind.word} nào để xuất. Vui lòng kiểm tra lại!`);
    return undefined;
  }
  if (known.isIssued) return known.id;
  if (known.isOutdated || known.elsewhere.length > 0) return (await replace(view, known))?.[0];
  const lines = linesOf(view, known);
  // Its tickets may have been moved since it was written.
  const isOfTrip = !known.trip || isSameTrip(known.trip, trip);
  const isRight = isOfTrip && lines.every(({ amount }, index) => amount === known.lines[index]?.amount);
  return isRight || (await rewrite(view, known, lines)) ? known.id : undefined;
}

/**
 * A colleague may have made one meanwhile. Where that cannot be read none is made, and the user is told: with two of them
 * a ticket could neither be issued nor printed.
 */
async function mayCreate(view: EditorView): Promise<boolean> {
  const found = await find(view);
  return told(view.document.kind, found) && found.ok && found.data.length === 0;
}

/** Stored tickets of which their document says something else by now: it names a price, and a bill the stage too. */
const changedIn = ({ document, drafts }: EditorView): readonly PricedTicket[] =>
  drafts
    .filter(({ ticket }) => !isHeld(ticket))
    .filter(
      (draft) =>
        draft.price !== draft.ticket.fare ||
        totalOf(draft) !== calculatorFinalFare(draft.ticket) ||
        (document.kind.name === 'bill' && !isOnOwnStage(draft)),
    )
    .map((draft) => ({
      ticketId: idOf(draft),
      customerInfo: draft.ticket.customerInfo,
      fare: draft.price,
      finalFare: totalOf(draft),
    }));

/**
 * The form with its document as it is by now: a colleague, or a move of a moment ago, may have written it since it was
 * read. Nothing where it is not the form's to write, or where nobody can tell whether there is one, which is told.
 */
async function caughtUpView(view: EditorView): Promise<EditorView | undefined> {
  const { document, drafts } = view;
  const isNew = document.known.length === 0;
  const found = await find(view);
  if (isNew && !told(document.kind, found)) return undefined;
  if (!found.ok || found.data.length === 0) return view;
  const now = caughtUp(document, documentsRead(view, found.data), drafts);
  return isOneGroup(now, drafts) && !(isNew && isIssued(now)) ? { ...view, document: now } : undefined;
}

/**
 * Makes, changes or voids the document as the form asks, once its tickets are written, and tells the ids of those that
 * it has made; nothing where the document could not be changed. A document that the form does not show, or that speaks
 * for others too, follows the prices alone.
 */
export async function writeDocument(view: EditorView): Promise<readonly string[] | undefined> {
  const { document, drafts, trip } = view;
  if (isIssued(document)) return [];
  const isAsked = (document.isRequested || document.known.length > 0) && isOneGroup(document, drafts);
  const now = isAsked ? await caughtUpView(view) : undefined;
  if (now) {
    const [known] = now.document.known;
    return known ? change(now, known) : create(now, drafts);
  }
  const changed = changedIn(view);
  const following = inBackground(async () => told(document.kind, await repriceDocuments(trip, changed)));
  // Only whoever asks for a document may want to issue what a colleague has made; nobody else waits for it.
  return document.isRequested && !(await following) ? undefined : [];
}

/** Seats that join a booking with a document get one of their own, where the company asks for one at every sale. */
export function writeAddedDocument(view: EditorView) {
  const { document, drafts, config } = view;
  const covered = new Set(document.known.flatMap(({ lines }) => lines.map(({ ticketId }) => ticketId)));
  const added = drafts.filter((draft) => !draft.ticket.code && !covered.has(idOf(draft)));
  const isWanted = document.isUsed && config.autoCheckInvoice && document.form && document.known.length > 0;
  if (isWanted && added.length > 0) void inBackground(() => create(view, added));
}

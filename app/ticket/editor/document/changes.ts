import type { ETicketForm } from '@/domain/company';
import { noBuyer, type BuyerTexts, type KnownDocument } from '@/domain/documents';
import { typedAmount } from '@/domain/payments';
import {
  documentAmount,
  documentRate,
  dueAmount,
  isIssued,
  isRequestedAtFirst,
  none,
  storedAmounts,
  unwritten,
  type DocumentDraft,
} from './draft';
import { idOf, type TicketDraft } from '../drafts/draft';

export type DocumentError = 'sellerTaxCode' | 'formNumber' | 'documentAmount' | 'receiverEmail' | 'buyerIdNum';

export type DocumentAction =
  /** With the company's form on which they are written. */
  | { type: 'documentsRead'; documents: readonly KnownDocument[]; form?: ETicketForm }
  | { type: 'formsRead'; forms: readonly ETicketForm[]; assigned?: ETicketForm }
  | { type: 'formNumbersRead'; sellerTaxCode: string; numbers: readonly string[] }
  | { type: 'documentRequested'; isRequested: boolean }
  | { type: 'detailsTurned' }
  | { type: 'documentTyped'; field: keyof BuyerTexts; text: string }
  | { type: 'taxTyped'; text: string }
  | { type: 'taxLeft' }
  | { type: 'documentAmountTyped'; text: string }
  /** `isSeller`: the company issues documents under the form's tax code. */
  | { type: 'formPicked'; form?: ETicketForm; isSeller: boolean }
  | { type: 'sellerPicked'; taxCode: string }
  | { type: 'formNumberPicked'; formNumber: string };

type Changes = {
  [Type in DocumentAction['type']]: (
    document: DocumentDraft,
    action: Extract<DocumentAction, { type: Type }>,
    drafts: readonly TicketDraft[],
  ) => DocumentDraft;
};

const LARGEST_TAX = 100;

/** Seller, number and tax of a form go with it. */
function writtenOn(document: DocumentDraft, form: ETicketForm): DocumentDraft {
  const { number, taxRate } = document.kind.form;
  const sellerTaxCode = form.taxCode ?? '';
  return {
    ...document,
    form,
    sellerTaxCode,
    formNumber: form[number] ?? '',
    formNumbers: sellerTaxCode === document.sellerTaxCode ? document.formNumbers : [],
    taxRate: Math.max(form[taxRate], 0),
    ownRates: none,
    ownAmounts: none,
  };
}

/** What the seller has typed about the buyer since the documents were read. */
function typedOf({ buyer, known }: DocumentDraft): Partial<BuyerTexts> {
  const read = known.at(-1)?.buyer ?? noBuyer;
  const fields = Object.keys(buyer) as (keyof BuyerTexts)[];
  return Object.fromEntries(fields.flatMap((field) => (buyer[field] === read[field] ? [] : [[field, buyer[field]]])));
}

export const isBuyerTyped = (document: DocumentDraft) => Object.keys(typedOf(document)).length > 0;

/** A colleague has taken tickets away: their documents are read for those that are left, and what was typed stays. */
export const toReadAgain = (document: DocumentDraft): DocumentDraft => ({
  ...document,
  ...unwritten,
  buyer: { ...noBuyer, ...typedOf(document) },
});

/** A sum that form and tickets do not explain: somebody has typed it, or could not write the last price. */
const isOdd = (document: DocumentDraft, drafts: readonly TicketDraft[]) =>
  drafts.some((draft) => documentAmount(document, draft) !== dueAmount(document, draft));

/** The form on documents that somebody has written; it shows the buyer of the last one. */
function openOn(
  document: DocumentDraft,
  documents: readonly KnownDocument[],
  last: KnownDocument,
  drafts: readonly TicketDraft[],
): DocumentDraft {
  const lines = documents.flatMap((each) => each.lines);
  return {
    ...document,
    ...unwritten,
    isOpen: document.isOpen,
    isKnown: true,
    known: documents,
    isRequested: documents.length === 1 && lines.length === drafts.length,
    buyer: { ...last.buyer, ...(!last.isIssued && typedOf(document)) },
    sellerTaxCode: last.sellerTaxCode,
    formNumber: last.formNumber,
    formNumbers: last.sellerTaxCode === document.sellerTaxCode ? document.formNumbers : [],
    // Seats that join the booking are taxed as it is.
    taxRate: lines[0]?.taxRate ?? unwritten.taxRate,
    ownRates: new Map(lines.map(({ ticketId, taxRate }) => [ticketId, taxRate])),
    ownAmounts: storedAmounts(document.kind, documents, drafts),
  };
}

/** The form on tickets that have no document. */
function openOnNone(document: DocumentDraft, drafts: readonly TicketDraft[]): DocumentDraft {
  if (!document.isKnown) {
    const opened = { ...document, isKnown: true, isRequested: isRequestedAtFirst(document, drafts) };
    return document.assigned ? writtenOn(opened, document.assigned) : opened;
  }
  // What was filled in for a document that could not be made stays. One that is gone was voided by a colleague.
  const isRequested = document.isRequested && (document.known.length === 0 || isBuyerTyped(document));
  return { ...document, known: [], isRequested, isOpen: isRequested && document.isOpen };
}

const changes: Changes = {
  documentsRead(document, { documents, form }, drafts) {
    const last = documents.at(-1);
    if (!last) return openOnNone(document, drafts);
    // Where nobody has changed them meanwhile, all that was entered stays.
    const isSame = JSON.stringify(documents) === JSON.stringify(document.known);
    const next = isSame ? document : { ...openOn(document, documents, last, drafts), form };
    // Nobody issues such a sum unseen.
    return next.isRequested && !last.isIssued && isOdd(next, drafts) ? { ...next, isOpen: true } : next;
  },

  formsRead(document, { forms, assigned }) {
    const next = { ...document, forms, assigned, areFormsKnown: true };
    // After the first answer only another stage asks again, and that one needs its own form.
    const isChosen = document.known.length === 0 || (document.areFormsKnown && !isIssued(document));
    return assigned && document.isKnown && isChosen ? writtenOn(next, assigned) : next;
  },

  formNumbersRead: (document, { sellerTaxCode, numbers }) =>
    sellerTaxCode === document.sellerTaxCode ? { ...document, formNumbers: numbers } : document,

  documentRequested: (document, { isRequested }) => ({
    ...document,
    isRequested,
    isOpen: isRequested && document.isOpen,
  }),

  detailsTurned: (document) => ({ ...document, isOpen: !document.isOpen }),

  documentTyped: (document, { field, text }) => ({ ...document, buyer: { ...document.buyer, [field]: text } }),

  taxTyped: (document, { text }) => ({ ...document, taxRate: Number(text.replace(/\D/g, '')), ownRates: none }),

  taxLeft: (document) =>
    document.taxRate > LARGEST_TAX ? { ...document, taxRate: LARGEST_TAX, ownRates: none } : document,

  documentAmountTyped(document, { text }, [first]) {
    if (!first) return document;
    const amount = typedAmount(text, documentAmount(document, first));
    return { ...document, ownAmounts: new Map(document.ownAmounts).set(idOf(first), amount) };
  },

  formPicked(document, { form, isSeller }) {
    if (form && isSeller) return { ...writtenOn(document, form), isRequested: true };
    return {
      ...document,
      form,
      isRequested: form !== undefined,
      sellerTaxCode: '',
      formNumber: '',
      formNumbers: [],
      taxRate: form ? Math.max(form[document.kind.form.taxRate], 0) : 0,
      ownRates: none,
      ownAmounts: none,
    };
  },

  sellerPicked: (document, { taxCode }) =>
    taxCode === document.sellerTaxCode
      ? document
      : { ...document, sellerTaxCode: taxCode, formNumber: '', formNumbers: [] },

  formNumberPicked: (document, { formNumber }) => ({ ...document, formNumber }),
};

/** Nobody has entered another form, seller, tax or sum than the document had when it was read. */
const isAsRead = (document: DocumentDraft, last: KnownDocument, drafts: readonly TicketDraft[]) =>
  String(document.form?.id ?? last.formId) === last.formId &&
  document.sellerTaxCode === last.sellerTaxCode &&
  document.formNumber === last.formNumber &&
  drafts.every((draft) => {
    const line = last.lines.find(({ ticketId }) => ticketId === idOf(draft));
    return line?.amount === documentAmount(document, draft) && line.taxRate === documentRate(document, draft);
  });

/**
 * The document as it is to be written: what somebody else has written since the form read it stays, but for what was
 * entered here.
 */
export function caughtUp(
  document: DocumentDraft,
  read: Extract<DocumentAction, { type: 'documentsRead' }>,
  drafts: readonly TicketDraft[],
): DocumentDraft {
  const last = document.known.at(-1);
  const now = changes.documentsRead(document, read, drafts);
  if (last && isAsRead(document, last, drafts)) return { ...now, isRequested: document.isRequested };
  return { ...document, known: now.known, buyer: now.buyer };
}

/** Whose refusals have had their time after a change. */
const settled: Partial<Record<DocumentAction['type'], readonly DocumentError[]>> = {
  formPicked: ['sellerTaxCode', 'formNumber', 'documentAmount'],
  sellerPicked: ['sellerTaxCode'],
  formNumberPicked: ['formNumber'],
  documentAmountTyped: ['documentAmount'],
};

export const settledBy = (action: DocumentAction): readonly string[] =>
  action.type === 'documentTyped' ? [action.field] : (settled[action.type] ?? []);

export const isDocumentAction = (action: { type: string }): action is DocumentAction => action.type in changes;

/** Every change of the document; the tickets are as they stand. */
export function changeDocumentDraft(
  document: DocumentDraft,
  action: DocumentAction,
  drafts: readonly TicketDraft[],
): DocumentDraft {
  const change = changes[action.type] as (
    document: DocumentDraft,
    action: DocumentAction,
    drafts: readonly TicketDraft[],
  ) => DocumentDraft;
  return change(document, action, drafts);
}

import { Right } from '@/core/rights';
import { strings } from '@/core/texts';
import { ValidateUtil } from '@/core/text';
import { TicketStatus } from '@/domain/records';
import { documentAmount, formNumberOf } from './draft';
import type { Errors } from '../drafts/reducer';
import { isShown } from '../drafts/context';
import { writesStatus, type EditorView } from '../drafts/view';

export interface Refused {
  errors: Errors;
  /** Refusals that belong to no field. */
  toasts: string[];
  /** It stands in the details of the document, which may be folded up. */
  isDocumentMissing?: boolean;
}

/** The button that issues the document can be pressed. For tickets that are gone there is nothing to issue. */
export const isIssuable = ({ document, drafts, hasWrongSeats }: EditorView) =>
  document.isRequested && !hasWrongSeats && drafts.some(({ ticket }) => ticket.status !== TicketStatus.CANCELLED);

const ID_NUMBER = /^\d{12}$/;
const BOOKED = 1;

const hasUnpriced = ({ document, drafts }: EditorView) => drafts.some((draft) => documentAmount(document, draft) < 1);

/** What a requested document lacks. Where the seller has forms to choose from, choosing one fills everything in. */
function incomplete(view: EditorView): Pick<Refused, 'toasts' | 'isDocumentMissing'> | undefined {
  const { document } = view;
  if (formNumberOf(document) && document.sellerTaxCode && !hasUnpriced(view)) return undefined;
  const { word } = document.kind;
  const details = `điền đầy đủ thông tin chi tiết mẫu ${word} điện tử`;
  const isChoosable = document.forms.length > 0 && !document.form;
  return isChoosable
    ? { toasts: [`Vui lòng chọn mẫu ${word} hoặc ${details}`] }
    : { toasts: [`Vui lòng ${details}`], isDocumentMissing: true };
}

/** What is wrong with the document that the form asks for; it is written with the tickets. */
export function documentRefusal(view: EditorView): Refused | undefined {
  const { isRequested, buyer } = view.document;
  if (!isRequested) return undefined;
  const missing = incomplete(view);
  const errors: Errors = {
    ...(buyer.receiverEmail &&
      !ValidateUtil.validateEmail(buyer.receiverEmail) && { receiverEmail: strings('error_valid_email') }),
    ...(buyer.buyerIdNum &&
      !ID_NUMBER.test(buyer.buyerIdNum.trim()) && { buyerIdNum: 'Số CCCD phải là số và có độ dài 12 ký tự!' }),
  };
  if (!missing && Object.keys(errors).length === 0) return undefined;
  return { toasts: [], ...missing, errors };
}

/** Why the document cannot be issued yet, though the tickets may be saved. */
export function issueRefusal(view: EditorView): Refused | undefined {
  const { document, first, drafts, config } = view;
  const isUnpaid =
    view.isGranted(Right.CHOOSE_PAYMENT) &&
    isShown(view, 'paymentConfig') &&
    !first.payment &&
    drafts.some(({ price }) => price > 0);
  const isOnlyBooked = config.paymentRequiredToExport && writesStatus(view, first) && first.status?.id === BOOKED;
  const details: Errors = {
    ...(!document.sellerTaxCode && { sellerTaxCode: strings('error_empty_mst') }),
    ...(!formNumberOf(document) && { formNumber: strings('error_empty_form') }),
    ...(hasUnpriced(view) && { documentAmount: 'Vui lòng nhập giá tiền' }),
  };
  const errors: Errors = {
    ...(isUnpaid && { payment: strings('error_empty_payment') }),
    ...(isOnlyBooked && { status: 'Vui lòng chọn trạng thái vé khác' }),
    ...details,
  };
  if (Object.keys(errors).length === 0) return undefined;
  return { errors, toasts: [], isDocumentMissing: Object.keys(details).length > 0 };
}

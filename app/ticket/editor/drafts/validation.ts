import { Right } from '@/core/rights';
import { ValidateUtil } from '@/core/text';
import { strings, type TextKey } from '@/core/texts';
import { RouteInfoUtil } from '@/domain/packed';
import { PaymentType } from '@/domain/payments';
import { CloseStatus } from '@/domain/records';
import { isHeld, isPaid } from '@/domain/tickets';
import { isPastDeparture } from '@/domain/trips';
import { isAgentSale } from './agentPrice';
import { documentRefusal, type Refused } from '../document/rules';
import type { TicketDraft } from './draft';
import { couponOf, isFree, rootFareOf, sumOf, totalOf } from './money';
import type { ErrorField } from './reducer';
import { isRequired, isShown, type EditorContext } from './context';
import { lacksOffice, type EditorView } from './view';

interface Rule {
  /** Both modes when left out. */
  mode?: EditorContext['mode'];
  fails: (view: EditorView) => boolean;
  text: TextKey;
  /** Where the text stands; without a field it is shown for a moment. */
  fields: readonly ErrorField[];
}

const isEmpty = (text: string) => text.trim() === '';
const isBelowOne = (amount: number) => amount < 1;

const isOnRoute = ({ trip, first: { fromArea, toArea } }: EditorView) =>
  RouteInfoUtil.hasStage(trip.routeInfo, { fromId: fromArea?.id, toId: toArea?.id });

/** One discount goes to every ticket of the form, also to a child's. What a ticket was stored with is no reason to refuse. */
const isBelowNothing = ({ ticket, price, discount }: TicketDraft) =>
  discount > price && (discount !== ticket.discount || price !== ticket.fare);

/** A coupon is spread evenly over its booking, which may take a child's ticket below nothing: nobody owes that. */
const isUsedUp = (draft: TicketDraft) => couponOf(draft) > 0 && isBelowOne(rootFareOf(draft));

/** All are tried, so that one press shows everything that is missing. */
const rules: readonly Rule[] = [
  {
    mode: 'detail',
    fails: (view) => isRequired(view, 'phoneNumber') && isEmpty(view.first.phoneNumber),
    text: 'error_empty_phone_number',
    fields: ['phoneNumber'],
  },
  {
    mode: 'detail',
    fails: (view) =>
      isRequired(view, 'phoneNumber') &&
      !isEmpty(view.first.phoneNumber) &&
      !ValidateUtil.validatePhoneNumber(view.first.phoneNumber),
    text: 'error_valid_phone_number',
    fields: ['phoneNumber'],
  },
  {
    mode: 'detail',
    fails: (view) => isRequired(view, 'fullName') && isEmpty(view.first.fullName),
    text: 'error_empty_full_name',
    fields: ['fullName'],
  },
  {
    mode: 'detail',
    fails: ({ first }) => !first.fromArea,
    text: 'error_empty_from_area',
    fields: ['fromArea'],
  },
  { mode: 'detail', fails: ({ first }) => !first.toArea, text: 'error_empty_to_area', fields: ['toArea'] },
  {
    mode: 'detail',
    fails: (view) => Boolean(view.first.fromArea && view.first.toArea) && !isOnRoute(view),
    text: 'error_valid_from_area_and_to_area',
    fields: ['fromArea', 'toArea'],
  },
  {
    mode: 'detail',
    fails: (view) => isShown(view, 'transitPickUpConfig') && view.first.isTransitPickUp && isEmpty(view.first.pickUp),
    text: 'error_empty_pick_up',
    fields: ['pickUp'],
  },
  {
    mode: 'detail',
    fails: (view) =>
      isShown(view, 'transitDropOffConfig') && view.first.isTransitDropOff && isEmpty(view.first.dropOff),
    text: 'error_empty_drop_off',
    fields: ['dropOff'],
  },
  {
    fails: (view) =>
      isShown(view, 'priceConfig') &&
      // The list is read again before the form is sent.
      !view.isPriceUnknown &&
      view.first.payment !== undefined &&
      !isFree(view.first) &&
      // A booking may hold a ticket without charge: it has no price to fill in.
      view.drafts.some((draft) => !isFree(draft) && isBelowOne(draft.price)),
    text: 'error_empty_price',
    fields: ['price'],
  },
  {
    fails: (view) =>
      isShown(view, 'agentConfig') && view.first.payment?.type === PaymentType.AGENT && !view.first.agent,
    text: 'error_empty_agent',
    fields: ['agent'],
  },
  {
    fails: (view) => isShown(view, 'officeConfig') && lacksOffice(view) && view.hasOffices(),
    text: 'error_empty_office',
    fields: ['office'],
  },
  {
    fails: (view) =>
      isShown(view, 'originalAmountConfig') &&
      // The form is not sent before it is known.
      !view.isAgentPricePending &&
      isAgentSale(view.first) &&
      // A paid ticket keeps what it owes, so there is nothing to fill in.
      view.drafts.some(
        (draft) => isAgentSale(draft) && !isPaid(draft.ticket) && isBelowOne(draft.originalAmount) && !isUsedUp(draft),
      ),
    text: 'error_empty_original_amount',
    fields: ['originalAmount'],
  },
  {
    mode: 'pay',
    fails: (view) =>
      view.isGranted(Right.CHOOSE_PAYMENT) &&
      isShown(view, 'paymentConfig') &&
      !view.first.payment &&
      view.drafts.some(({ price }) => price > 0),
    text: 'error_empty_payment',
    fields: ['payment'],
  },
  {
    fails: ({ drafts }) =>
      drafts.some(isBelowNothing) || sumOf(drafts, ({ discount }) => discount) > sumOf(drafts, ({ price }) => price),
    text: 'error_valid_discount',
    fields: [],
  },
  {
    // What was not typed follows the total, once that is answered. Nobody can change what a paid ticket says.
    fails: ({ isAgentPricePending, drafts }) =>
      !isAgentPricePending &&
      drafts.some(
        (draft) =>
          isAgentSale(draft) &&
          !isPaid(draft.ticket) &&
          Math.round(draft.depositAmount) > Math.max(Math.round(totalOf(draft)), 0),
      ),
    text: 'error_valid_deposit_amount',
    fields: [],
  },
];

/** What is wrong with the tickets alone; the document may still be looked for. */
export function ticketRefusal(view: EditorView): Refused | undefined {
  const broken = rules.filter(({ mode = view.mode, fails }) => mode === view.mode && fails(view));
  if (broken.length === 0) return undefined;
  return {
    errors: Object.fromEntries(broken.flatMap(({ fields, text }) => fields.map((field) => [field, strings(text)]))),
    toasts: broken.filter(({ fields }) => fields.length === 0).map(({ text }) => strings(text)),
  };
}

/** What is wrong with the form; nothing when it may be sent. */
export function validate(view: EditorView): Refused | undefined {
  const tickets = ticketRefusal(view);
  const document = documentRefusal(view);
  if (!tickets || !document) return tickets ?? document;
  return {
    errors: { ...tickets.errors, ...document.errors },
    toasts: [...tickets.toasts, ...document.toasts],
    isDocumentMissing: document.isDocumentMissing,
  };
}

/** A price that looks right and is none would be sold, and paid. Where nobody can type another one it goes through. */
export const priceRefusal = (view: EditorView): TextKey | undefined =>
  view.isPriceUnknown && isShown(view, 'priceConfig') && !view.isPriceLocked ? 'error_unknown_price' : undefined;

/** Why the user may not change these tickets now. Paying has rights of its own; a confirmed trip is closed to all. */
export function updateRefusal({ mode, drafts, isGranted, trip }: EditorView, now: number): TextKey | undefined {
  if (trip.closeStatus === CloseStatus.CONFIRMED) return 'error_update_confirmed_ticket';
  const isOpen = trip.closeStatus === CloseStatus.NOT_DEPARTED;
  if (mode !== 'detail') return undefined;
  if (isOpen && isGranted(Right.SELL_BEFORE_DEPARTURE) && drafts.every(({ ticket }) => isHeld(ticket)))
    return undefined;
  if (!isGranted(Right.UPDATE_AFTER_TIME) && isPastDeparture(trip, now)) return 'error_update_after_ticket';
  if (!isGranted(Right.UPDATE_BEFORE_DEPARTURE) && isOpen) return 'error_update_idled_ticket';
  if (!isGranted(Right.UPDATE_DEPARTED) && trip.closeStatus === CloseStatus.DEPARTED)
    return 'error_update_exported_ticket';
  return undefined;
}

import { Right } from '@/core/rights';
import { PaymentType } from '@/domain/payments';
import { isAgentSale } from '../drafts/agentPrice';
import { isMixed, type TicketDraft } from '../drafts/draft';
import { collectedByAgent, sumOf } from '../drafts/money';
import { isShown } from '../drafts/context';
import { hasStatusField, isAmountLocked, isLocked, lacksOffice, type EditorView } from '../drafts/view';
import { amountRow } from './amountRows';
import { CodeRow } from './CodeRow';
import { staffNote } from './contactRows';
import { CouponRow } from './CouponRow';
import { choiceRow, sectionLabel, type Row } from './fields';
import { PriceRows } from './PriceRows';

const surcharge = (
  field: 'surcharge' | 'pickUpSurcharge' | 'transitPickUpSurcharge' | 'dropOffSurcharge' | 'transitDropOffSurcharge',
  name:
    | 'surcharge'
    | 'pick_up_surcharge'
    | 'transit_pick_up_surcharge'
    | 'drop_off_surcharge'
    | 'transit_drop_off_surcharge',
  next: Parameters<typeof amountRow>[0]['next'],
): Row =>
  amountRow({
    field,
    title: `input_${name}`,
    placeholder: `placeholder_${name}`,
    isShown: (view) => isShown(view, `${field}Config`),
    amount: ({ first }) => first[field],
    isLocked: (view) => isAmountLocked(view, field),
    next,
    event: `focus_input_${name}`,
  });

const original = ({ originalAmount }: TicketDraft) => originalAmount;
const deposit = ({ depositAmount }: TicketDraft) => depositAmount;

/** An agent that pays from its deposit was chosen, so its part of the money is shown. */
const showsAgentMoney = (view: EditorView) => isShown(view, 'agentConfig') && isAgentSale(view.first);

const isDepositLocked = (view: EditorView) =>
  isAmountLocked(view, 'depositAmount') || Boolean(view.switches.disabledDepositAmount);
const isBehalfLocked = (view: EditorView) =>
  isAmountLocked(view, collectedByAgent) || Boolean(view.switches.disabledBehalfAmount);

/** Locked, a field shows the sum; open, what applies to each ticket. */
const sumWhere =
  (isSum: (view: EditorView) => boolean, amountOf: (draft: TicketDraft) => number) => (view: EditorView) =>
    isSum(view) ? sumOf(view.drafts, amountOf) : amountOf(view.first);

const seesPayment = (view: EditorView) => view.isGranted(Right.CHOOSE_PAYMENT);

const agentMoneyRows: readonly Row[] = [
  amountRow({
    title: 'input_original_amount',
    placeholder: 'placeholder_original_amount',
    isShown: (view) => showsAgentMoney(view) && isShown(view, 'originalAmountConfig'),
    amount: ({ first }) => first.originalAmount,
    isEach: (view) => !isAmountLocked(view, 'originalAmount') && !view.switches.disabledOriginalAmount,
    error: 'originalAmount',
  }),
  amountRow({
    title: 'input_sum_original_amount',
    placeholder: 'input_sum_original_amount',
    isShown: (view) => showsAgentMoney(view) && isShown(view, 'sumOriginalAmountConfig'),
    amount: ({ drafts }) => sumOf(drafts, original),
  }),
  amountRow({
    field: 'depositAmount',
    title: 'input_deposit_amount',
    placeholder: 'placeholder_deposit_amount',
    isShown: (view) => showsAgentMoney(view) && isShown(view, 'depositAmountConfig'),
    amount: sumWhere(isDepositLocked, deposit),
    isLocked: isDepositLocked,
    event: 'focus_input_deposit_amount',
  }),
  amountRow({
    field: 'behalfAmount',
    title: 'input_behalf_amount',
    placeholder: 'placeholder_behalf_amount',
    isShown: (view) => showsAgentMoney(view) && isShown(view, 'depositAmountConfig'),
    amount: sumWhere(isBehalfLocked, collectedByAgent),
    isLocked: isBehalfLocked,
    event: 'focus_input_behalf_amount',
  }),
  amountRow({
    title: 'input_debt_amount',
    placeholder: 'placeholder_debt_amount',
    isShown: showsAgentMoney,
    amount: ({ drafts }) => sumOf(drafts, original) - sumOf(drafts, deposit),
  }),
];

/** What the tickets cost, how they were sold, and who takes the money. */
export const moneyRows: readonly Row[] = [
  sectionLabel('text_price_information', ['priceConfig', 'discountConfig', 'couponConfig']),
  PriceRows,
  amountRow({
    field: 'discount',
    title: ({ drafts }) => (isMixed(drafts, 'discount') ? 'input_total_discount' : 'input_discount'),
    placeholder: 'placeholder_discount',
    isShown: (view) => isShown(view, 'discountConfig'),
    amount: sumWhere(
      ({ drafts }) => isMixed(drafts, 'discount'),
      ({ discount }) => discount,
    ),
    isLocked: (view) => isAmountLocked(view, 'discount'),
    next: 'surcharge',
    event: 'focus_input_discount',
  }),
  CouponRow,

  sectionLabel('text_surcharge_information', [
    'surchargeConfig',
    'pickUpSurchargeConfig',
    'transitPickUpSurchargeConfig',
    'dropOffSurchargeConfig',
    'transitDropOffSurchargeConfig',
    'eatingFareConfig',
  ]),
  surcharge('surcharge', 'surcharge', 'pickUpSurcharge'),
  surcharge('pickUpSurcharge', 'pick_up_surcharge', 'transitPickUpSurcharge'),
  surcharge('transitPickUpSurcharge', 'transit_pick_up_surcharge', 'dropOffSurcharge'),
  surcharge('dropOffSurcharge', 'drop_off_surcharge', 'transitDropOffSurcharge'),
  surcharge('transitDropOffSurcharge', 'transit_drop_off_surcharge', 'eatingFare'),
  amountRow({
    field: 'eatingFare',
    title: 'input_eating_fare',
    placeholder: 'placeholder_eating_fare',
    isShown: (view) => isShown(view, 'eatingFareConfig') || view.first.eatingFare > 0,
    amount: ({ first }) => first.eatingFare,
    isLocked: (view) => isAmountLocked(view, 'eatingFare'),
    event: 'focus_input_eating_fare',
  }),

  sectionLabel('text_ticket_information', ['codeConfig', 'statusConfig']),
  CodeRow,
  choiceRow('createdType', {
    title: 'input_created_type',
    placeholder: 'placeholder_created_type',
    isShown: (view) => isShown(view, 'createdTypeConfig'),
    isLocked: (view) => view.isPaidLike || isLocked(view, 'createdType'),
  }),
  choiceRow('status', {
    title: 'input_status',
    placeholder: 'placeholder_status',
    isShown: hasStatusField,
    isLocked: (view) => view.isPaidLike || isLocked(view, 'status') || !view.isGranted(Right.CHOOSE_TICKET_STATUS),
    error: 'status',
  }),

  sectionLabel(
    'text_payment_information',
    [
      'paymentConfig',
      'officeConfig',
      'agentConfig',
      'originalAmountConfig',
      'sumOriginalAmountConfig',
      'depositAmountConfig',
    ],
    seesPayment,
  ),
  choiceRow('payment', {
    title: 'input_payment_source',
    placeholder: 'placeholder_payment_source',
    isShown: (view) => seesPayment(view) && isShown(view, 'paymentConfig'),
    isLocked: (view) => view.isPaymentLocked,
    error: 'payment',
  }),
  staffNote(11, seesPayment),
  choiceRow('office', {
    title: 'input_office',
    placeholder: 'placeholder_office',
    isShown: (view) => view.first.payment?.type === PaymentType.OFFICE && isShown(view, 'officeConfig'),
    isLocked: (view) => isAmountLocked(view, 'office') && !lacksOffice(view),
    error: 'office',
  }),
  choiceRow('agent', {
    title: 'input_agent',
    placeholder: 'placeholder_agent',
    isShown: (view) => isShown(view, 'agentConfig'),
    isLocked: (view) => isAmountLocked(view, 'agent'),
    error: 'agent',
  }),
  ...agentMoneyRows,
];

/*
 * Loads the history of a trip's contract and describes how an entry is shown, row by row. The
 * reader drops entries whose contract data equals that of the entry after them. The rows turn raw
 * fields into text through small formatters, and look up payment methods and reasons by type in
 * the lists the caller passes.
 */
import { DateUtil } from '@/core/dates';
import { quiet, readReply } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { remoteText, type TextKey } from '@/core/texts';
import { KWBConverter } from '@/data/records';
import { displayTransit } from '@/data/stores';
import type { ContractHistoryEntry, PaymentRecord, ReasonRecord } from '@/domain/records';
import type { HistoryRow } from '@/ui/history';
import { amountText } from './terms';

/**
 * Compares the serialized data, so the order of keys counts, while the action is left out. The
 * last entry has no neighbour, and its data does not equal `undefined`, so it stays.
 */
const holdsSame = (a: ContractHistoryEntry, b: ContractHistoryEntry | undefined) =>
  JSON.stringify(a.info) === JSON.stringify(b?.info);

/** Without those entries that changed nothing of the contract. */
export const readContractHistory = async (tripId: string) =>
  readReply(await KWBOpx.getContractHistory({ tripId }, quiet), ({ data }) => {
    const history = KWBConverter.convertContractHistory(data) ?? [];
    // Neighbours are taken from the unfiltered list: of three equal entries in a row, the last one
    // remains.
    return history.filter((entry, index) => !holdsSame(entry, history[index + 1]));
  });

type Row = HistoryRow<ContractHistoryEntry>;
type Info = ContractHistoryEntry['info'];

const row = (label: TextKey, field: string, show: (text: string) => string): Row => ({
  label,
  fields: [field],
  read: (info) => show(String(info[field])),
});

/**
 * Accepts text as well as numbers, because `row` hands over strings and `lastPayment` a number.
 */
const amount = (value: unknown) => amountText(Number(value));
/**
 * Cuts off a time of day: "2026-12-23 09:05:00" is converted as "2026-12-23".
 */
const date = (text: string) => DateUtil.convertLocal(text.slice(0, 10));

/** The payment of this entry is the last one on the list. */
function lastPayment({ pay_info }: Info): { amount?: number; payment_method_type?: number } {
  const payments: unknown = pay_info;
  // An empty list, or a value that is no list, gives an empty object, so callers can read its
  // fields without a check.
  return (Array.isArray(payments) ? payments.at(-1) : undefined) ?? {};
}

export const contractRows = (
  payments: readonly Pick<PaymentRecord, 'type' | 'name'>[],
  reasons: readonly Pick<ReasonRecord, 'type' | 'name'>[],
): readonly Row[] => [
  { label: 'text_action', read: (_info, { action }) => remoteText(`action_${action.toLowerCase()}`) },
  row('input_contract_money', 'contracted_bus_money', amount),
  row('input_contract_from_date', 'contracted_bus_from', date),
  row('input_contract_to_date', 'contracted_bus_to', date),
  row('input_contract_from_area', 'from_area', displayTransit),
  row('input_contract_to_area', 'to_area', displayTransit),
  row('input_contract_note', 'contracted_bus_note', (note) => note),
  row('input_contract_revenue', 'revenues_info', amount),
  {
    label: 'input_contract_amount',
    fields: ['pay_info'],
    // An amount of 0 yields `undefined` just as a missing payment does, so no "0" is returned for
    // an entry that brought no money.
    read: (info) => (lastPayment(info).amount ? amount(lastPayment(info).amount) : undefined),
  },
  {
    label: 'input_contract_payment_source',
    fields: ['pay_info'],
    // A type that is not in the given list yields `undefined` rather than the bare number.
    read: (info) => payments.find(({ type }) => type === lastPayment(info).payment_method_type)?.name,
  },
  row('input_contract_fee', 'cancellation_fee', amount),
  {
    label: 'input_contract_reason',
    read: ({ cancellation_reason: reason }) => reasons.find(({ type }) => type === reason)?.name,
  },
];

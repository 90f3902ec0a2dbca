import { JsonUtil } from '@/core/json';
import { FormatUtil } from '@/core/numbers';
import { text } from '@/core/packed';
import { strings } from '@/core/texts';
import { RouteInfoUtil } from '@/domain/packed';
import type { ContractHistoryEntry, PaymentRecord, TripRecord } from '@/domain/records';

/** What is agreed when a whole bus is rented out. */
export interface ContractTerms {
  isContract: boolean;
  /** "YYYY-MM-DD" */
  toDate: string;
  money: number;
  fromArea: string;
  toArea: string;
  /** Collected with this save. */
  prepaid: number;
  payment: PaymentRecord | undefined;
  note: string;
}

export const amountText = (amount: number) => `${FormatUtil.formatNumberShortCurrency(amount)} đ`;

export const collectedText = (amount: number) => `${strings('input_contract_revenue')}: ${amountText(amount)}`;

/** Who takes the money, and when: "YYYY-MM-DD HH:mm:ss". */
export interface Cashier {
  user: string;
  moment: string;
}

type Point = 'fromArea' | 'toArea';
type NameOfArea = (id: string, name: string) => string;

/** A contract names its two points itself; else they are the areas of the trip, as the company calls them. */
function pointOf(trip: TripRecord, point: Point, nameOfArea: NameOfArea) {
  const { id, name } = RouteInfoUtil.getArea(trip[point]);
  return trip.isContract ? name : nameOfArea(id, name);
}

export const termsOf = (trip: TripRecord, today: string, nameOfArea: NameOfArea): ContractTerms => ({
  isContract: trip.isContract,
  // It starts on the trip's date, and cannot end before.
  toDate: trip.contractToDate || (trip.date > today ? trip.date : today),
  money: trip.contractMoney,
  fromArea: pointOf(trip, 'fromArea', nameOfArea),
  toArea: pointOf(trip, 'toArea', nameOfArea),
  prepaid: 0,
  payment: undefined,
  note: trip.contractNote,
});

type Collected = Pick<TripRecord, 'contractRevenue'>;

export const termRules = (now: () => Collected) => ({
  toDate: ({ toDate }: ContractTerms) => (toDate.trim() ? undefined : strings('error_empty_to_date_contract')),
  money: ({ money }: ContractTerms) =>
    money < now().contractRevenue ? strings('error_valid_money_contract') : undefined,
  prepaid({ prepaid, money }: ContractTerms) {
    if (prepaid > money) return strings('error_valid_prepaid_contract');
    return prepaid > money - now().contractRevenue ? strings('error_valid_prepaid_contract_1') : undefined;
  },
  payment: ({ prepaid, payment }: ContractTerms) =>
    prepaid > 0 && !payment ? strings('error_empty_payment_contract') : undefined,
});

/** The area under the name that was typed. Unlike others, this packed text ends with its separator. */
function writePoint(packed: string, name: string) {
  const [id = '', type = '', code = ''] = packed.split('|');
  return [id, type, code, text.write(name), ''].join('|');
}

const paymentsOn = ({ contractPayInfo }: Pick<TripRecord, 'contractPayInfo'>): unknown =>
  JsonUtil.parseJsonString(contractPayInfo) ?? [];

/** Whether the trip knows what somebody collected at a moment, whoever collected before and since. */
export function isCollected(trip: Pick<TripRecord, 'contractPayInfo'>, { user, moment }: Cashier): boolean {
  const payments = paymentsOn(trip);
  return Array.isArray(payments) && payments.some((one) => one?.user === user && one.charge_date === moment);
}

/** Whether the trip is rented out on these terms, whatever was collected. */
export const isAgreed = (trip: TripRecord, terms: ContractTerms): boolean =>
  trip.isContract &&
  trip.contractMoney === terms.money &&
  trip.contractToDate === terms.toDate &&
  trip.contractNote === terms.note &&
  RouteInfoUtil.getArea(trip.fromArea).name === text.write(terms.fromArea) &&
  RouteInfoUtil.getArea(trip.toArea).name === text.write(terms.toArea);

/** The payments so far and the one of this save. A list that nobody can read goes back as it is. */
function paymentsWith(trip: TripRecord, terms: ContractTerms, { user, moment }: Cashier) {
  const before = paymentsOn(trip);
  const { payment, prepaid: amount } = terms;
  if (!payment || !Array.isArray(before)) return before;
  return [...before, { amount, user, payment_method_type: payment.type, charge_date: moment }];
}

/** What a contract writes on its trip. */
export const contractFields = (trip: TripRecord, terms: ContractTerms, cashier: Cashier) => ({
  is_contracted_bus: 1,
  contracted_bus_from: trip.date,
  contracted_bus_to: terms.toDate,
  contracted_bus_money: terms.money,
  contracted_bus_note: terms.note,
  from_area: writePoint(trip.fromArea, terms.fromArea),
  to_area: writePoint(trip.toArea, terms.toArea),
  // The trip has a note of its own, which an untouched one of the contract would wipe.
  ...(terms.note !== trip.contractNote && { note: terms.note }),
  revenues_info: trip.contractRevenue + terms.prepaid,
  pay_info: JSON.stringify(paymentsWith(trip, terms, cashier)),
});

/** One payment on the list of a contract, as the service keeps it. */
interface Payment {
  amount?: number;
  user?: string;
  charge_date?: string;
}

/** One person may collect on two devices in the same second. */
const isSame = (a: Payment, b: Payment) =>
  a.user === b.user && a.charge_date === b.charge_date && Number(a.amount ?? 0) === Number(b.amount ?? 0);
const paymentsIn = (list: unknown) =>
  Array.isArray(list) ? (list as (Payment | null)[]).filter((one) => one !== null) : [];

const missingOn = (trip: Pick<TripRecord, 'contractPayInfo'>, payments: readonly Payment[]) =>
  payments.reduce<readonly Payment[]>((missing, payment) => {
    const known = [...paymentsIn(paymentsOn(trip)), ...missing];
    return known.some((one) => isSame(one, payment)) ? missing : [...missing, payment];
  }, []);

/**
 * What a save may have undone of colleagues who saved in the same moment: it brings a cancelled contract back, or wipes
 * out payments. The newest entry stands first, and so many of them are `older` than the trip that was read for the save:
 * they do not count, as a payment may have been taken off since, and another contract may have ended.
 */
export function undoneBeside(
  history: readonly Pick<ContractHistoryEntry, 'action' | 'info'>[],
  older: number,
  trip: Pick<TripRecord, 'contractPayInfo'>,
): 'cancellation' | readonly Payment[] {
  const since = history.slice(0, Math.max(history.length - older, 0));
  if (since.some(({ action }) => action.toUpperCase() === 'CANCEL')) return 'cancellation';
  return missingOn(
    trip,
    [...since].reverse().flatMap(({ info }) => paymentsIn(info.pay_info)),
  );
}

/** Puts payments back on the contract, into list and sum. As a change of the contract it stands in the history. */
export const withPayments = (trip: TripRecord, lost: readonly Payment[]) => {
  const missing = missingOn(trip, lost);
  return {
    is_contracted_bus: 1,
    revenues_info: missing.reduce((sum, { amount }) => sum + (Number(amount) || 0), trip.contractRevenue),
    pay_info: JSON.stringify([...paymentsIn(paymentsOn(trip)), ...missing]),
  };
};

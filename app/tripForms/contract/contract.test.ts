/*
 * Checks the pure functions behind a contract: the fields that are sent, the terms read back from
 * a trip, the form's rules, the change of a passenger, and the finding and restoring of payments
 * that a simultaneous save overwrote. The fixtures build on one another: `rented` extends `trip`,
 * and most cases override a few values of `terms` or `paid`, so changing a base amount shifts the
 * expected sums in several tests.
 */
import type { PaymentRecord, TripRecord, TripTicket } from '@/domain/records';
import { strings } from '@/core/texts';
import { passengerChange } from './passengers';
import { contractFields, isAgreed, termRules, termsOf, undoneBeside, withPayments, type ContractTerms } from './terms';

const trip = {
  date: '2026-12-30',
  fromArea: '1~3001|1|SG|Bến xe Miền Đông',
  toArea: '1~3032|1|MN|Mũi Né',
  contractNote: '',
  contractRevenue: 0,
  contractPayInfo: '',
} as TripRecord;
/**
 * The 4,000,000 collected here is the base of the sums and limits below.
 */
const rented = { ...trip, isContract: true, contractRevenue: 4_000_000, contractNote: 'Đoàn May' };

const terms: ContractTerms = {
  isContract: true,
  toDate: '2026-12-31',
  money: 10_000_000,
  fromArea: 'Cổng|công ty',
  toArea: 'Mũi Né',
  prepaid: 0,
  payment: undefined,
  note: '',
};
const cash = { type: 1, name: 'Tại văn phòng' } as PaymentRecord;
const cashier = { user: 'lan', moment: '2026-12-23 09:05:00' };
const paid = { amount: 500, user: 'lan', payment_method_type: 1, charge_date: '2026-12-23 09:05:00' };

test('a contract starts on the trip’s date and keeps both areas under the typed names', () => {
  // The `|` typed in "Cổng|công ty" comes out as a space, because it separates the parts of a
  // packed area and would otherwise add one.
  expect(contractFields(trip, terms, cashier)).toEqual({
    is_contracted_bus: 1,
    contracted_bus_from: '2026-12-30',
    contracted_bus_to: '2026-12-31',
    contracted_bus_money: 10_000_000,
    contracted_bus_note: '',
    from_area: '1~3001|1|SG|Cổng công ty|',
    to_area: '1~3032|1|MN|Mũi Né|',
    revenues_info: 0,
    pay_info: '[]',
  });
});

// A method without an amount still adds an entry of 0. Stored text that parses to something other
// than a list is kept as it stands, and the payment is not added to it.
test.each([
  ['a first payment', '', { prepaid: 500, payment: cash }, [paid]],
  ['a second payment', JSON.stringify([paid]), { prepaid: 500, payment: cash }, [paid, paid]],
  ['a method without an amount', '', { payment: cash }, [{ ...paid, amount: 0 }]],
  ['no payment', JSON.stringify([paid]), {}, [paid]],
  ['a list that is none', '{"a":1}', { prepaid: 500, payment: cash }, { a: 1 }],
])('%s', (_name, contractPayInfo, typed, expected) => {
  const fields = contractFields({ ...rented, contractPayInfo }, { ...terms, ...typed }, cashier);
  expect(JSON.parse(fields.pay_info)).toEqual(expected);
  // The sum grows by what was typed, even where the list could not take the payment: 4,000,000 +
  // 500 = 4,000,500.
  expect(fields.revenues_info).toBe(4_000_000 + ('prepaid' in typed ? typed.prepaid : 0));
});

test('the trip’s own note changes only with the note of the contract', () => {
  expect(contractFields(rented, { ...terms, note: 'Đoàn May' }, cashier)).not.toHaveProperty('note');
  // The trip holds "Đoàn May" while the terms hold an empty note, so the clearing has to be sent.
  expect(contractFields(rented, terms, cashier)).toMatchObject({ note: '' });
});

test('a contract shows its points as they were typed, a plain trip as the company calls its areas', () => {
  const alias = () => 'Tên riêng';
  expect(termsOf(rented, '2026-12-23', alias).fromArea).toBe('Bến xe Miền Đông');
  // The end defaults to the trip's own date, not to the current date passed in.
  expect(termsOf(trip, '2026-12-23', alias)).toMatchObject({ fromArea: 'Tên riêng', toDate: '2026-12-30' });
});

test('a trip tells whether it is rented out on the terms of a form', () => {
  // The areas come from `contractFields`, so the comparison runs against their packed form, in
  // which the typed `|` has already become a space.
  const { from_area: fromArea, to_area: toArea } = contractFields(trip, terms, cashier);
  const agreed = {
    ...rented,
    fromArea,
    toArea,
    contractMoney: 10_000_000,
    contractToDate: '2026-12-31',
    contractNote: '',
  };
  expect(isAgreed(agreed, terms)).toBe(true);
  // Each of these spoils one term of an agreed trip, and one difference is enough to deny
  // agreement.
  const others = [
    { isContract: false },
    { contractMoney: 1 },
    { contractToDate: '' },
    { contractNote: 'x' },
    { toArea: '' },
  ];
  expect(others.filter((other) => isAgreed({ ...agreed, ...other }, terms))).toEqual([]);
});

/**
 * The value is 10,000,000 with 4,000,000 collected, so 6,000,000 may still be prepaid. One more is
 * refused as above the remainder, whereas 10,000,001 exceeds the value itself and gets a different
 * text.
 */
const rules = termRules(() => rented);
test.each([
  ['a value below what was collected', 'money', { money: 3_999_999 }, 'error_valid_money_contract'],
  ['a value just as high', 'money', { money: 4_000_000 }, undefined],
  ['more than the value', 'prepaid', { prepaid: 10_000_001 }, 'error_valid_prepaid_contract'],
  ['more than what remains', 'prepaid', { prepaid: 6_000_001 }, 'error_valid_prepaid_contract_1'],
  ['all that remains', 'prepaid', { prepaid: 6_000_000 }, undefined],
  ['money without a method', 'payment', { prepaid: 1 }, 'error_empty_payment_contract'],
  ['no end', 'toDate', { toDate: ' ' }, 'error_empty_to_date_contract'],
] as const)('%s', (_name, field, typed, error) => {
  expect(rules[field]({ ...terms, ...typed })).toBe(error && strings(error));
});

test.each([
  ['a booked ticket costs nothing more', 1, { fare: 0, discount: 0 }],
  ['a paid one keeps its fare', 2, {}],
])('%s', (_name, status, amounts) => {
  const ticket = { id: '7', rowVersion: '3', status, customerInfo: '1|1|1|An|0901|01/02/1990|an@mail.vn||079' };
  // Email, birthday and identity number are carried over from the packed text although only phone
  // and name were typed.
  expect(passengerChange(ticket as TripTicket, { phone: '0909', name: 'Bình' })).toEqual({
    id: '7',
    row_version: '3',
    customer: { phone: '0909', name: 'Bình', email: 'an@mail.vn', birthday: '01/02/1990', id_number: '079' },
    ...amounts,
  });
});

/**
 * The three payments differ in user and amount, so the expected lists show whose was lost.
 */
const byMinh = { ...paid, user: 'minh', amount: 300 };
const byHoa = { ...paid, user: 'hoa', amount: 200 };
const entry = (action: string, ...payments: object[]) => ({ action, info: { pay_info: payments } });
/** A contract was cancelled, and another one made, on which three people collect at once. The newest entry comes first. */
const history = [
  entry('UPDATE', paid),
  entry('UPDATE', byMinh),
  entry('CREATE', byHoa),
  entry('CANCEL', { ...paid, amount: 900 }),
  entry('CREATE', { ...paid, amount: 900 }),
];

// The number is how many entries existed before the save; those beyond it are new. With 2 of 5
// known, the three newest are looked at, and payments of theirs missing from the trip's list are
// returned oldest first: Hoa's, then Minh's. With 1 known, the cancellation is among the new ones
// and is reported instead of a list.
test.each([
  ['nobody else saved since the trip was read', 4, [paid], []],
  ['the payment of a colleague got lost', 3, [paid], [byMinh]],
  ['those of two colleagues got lost', 2, [paid], [byHoa, byMinh]],
  ['one of them has been written back', 2, [byMinh, paid], [byHoa]],
  ['a colleague lost the own one', 4, [byMinh], [paid]],
  ['the contract was cancelled meanwhile', 1, [paid], 'cancellation'],
])('after a save, %s', (_name, older, payments, expected) => {
  expect(undoneBeside(history, older, { contractPayInfo: JSON.stringify(payments) })).toEqual(expected);
});

test('a lost payment comes back into list and sum, once', () => {
  const now = { ...rented, contractRevenue: 500, contractPayInfo: JSON.stringify([paid]) };
  // `paid` is on the list already and is skipped, so only Minh's 300 is added: 500 + 300 = 800.
  const fields = withPayments(now, [byMinh, paid]);
  expect([fields.revenues_info, JSON.parse(fields.pay_info)]).toEqual([800, [paid, byMinh]]);
});

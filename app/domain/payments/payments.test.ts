/*
 * Exercises the payments code through its index, so a name that drops out of the exports breaks
 * here too. The cases follow a payment from the typed amount, through the packed text a ticket
 * stores, to the names, payers and bank details read back from it. `atOffice` links the two
 * halves: the writing cases must produce it, and the reading cases take it as input. The last
 * tests cover agents' deposits and debts and the text of transfer codes.
 */
import {
  agentDebt,
  BANK_CODES,
  balanceRefusal,
  buildPaymentInfo,
  buildPaymentType,
  buildStatus,
  NapasQR,
  ownPayment,
  PaymentPayerUtil,
  PaymentTransferUtil,
  PaymentTypeUtil,
  toCurrency,
} from '.';

/** Types digits into a money field that shows what the rule makes of them. */
const type = (keys: string) =>
  [...keys].reduce<number[]>((shown, key) => {
    const before = shown.at(-1) ?? 0;
    // The key is appended to the whole amount shown: after 1 gives 1000, the key 5 makes 10005,
    // which the rule turns into 15000.
    return [...shown, toCurrency(Number(`${before}${key}`), before)];
  }, []);

// From 100,000 on, digits fill the zeros: 155,000 takes a 2 as 155,200, then a 3 as 155,230. A
// typed 0 makes the amount ten times larger.
test.each([
  ['15', [1_000, 15_000]],
  ['150', [1_000, 15_000, 150_000]],
  ['105', [1_000, 10_000, 105_000]],
  ['15523', [1_000, 15_000, 155_000, 155_200, 155_230]],
  ['1200', [1_000, 12_000, 120_000, 1_200_000]],
])('the keys %s', (keys, amounts) => {
  expect(type(keys)).toEqual(amounts);
});

// An amount that is not above the previous one passes unchanged, so deleting works. 1,234 does not
// end in three zeros, so a further 5 is taken literally.
test.each([
  [1_500, 15_000, 1_500],
  [150, 150, 150],
  [999, 0, 999_000],
  [1_000, 0, 1_000],
  [999_999, 0, 999_999],
  [1_234_5, 1_234, 12_345],
  [0, 0, 0],
])('%d typed over %d is %d', (typed, previous, expected) => {
  expect(toCurrency(typed, previous)).toBe(expected);
});

const office = { id: '7', type: 1, code: 'VP1', name: 'Bến xe: Miền | Tây', address: '', phone: '0281' };
/**
 * The colon and the bar in the name separate fields in the packed text, so each is written as a
 * space. The empty address keeps its place.
 */
const atOffice = '1:Quầy:7|1|VP1|Bến xe  Miền   Tây||0281|||0||||';

// Without a payer the text is empty, yet type and status are still set. The agent's id differs
// from the office's to show which of the two was taken.
test.each([
  ['an office', 1, { office }, atOffice, 1, 2],
  ['no office', 1, {}, '', 1, 2],
  ['an agent', 6, { office, agent: { ...office, id: '9' } }, atOffice.replace('1:Quầy:7', '6:Quầy:9'), 6, 2],
  ['the driver', 4, { office }, '4:Quầy:', 4, 2],
  ['a virtual account', 72, {}, '7:ToLvAn:2:VA:VIETINBANK||', 7, 1],
  ['an online code', 75, {}, '7:ToLvAn:5:Online:1|virtual_account_qr|VIETINBANK||', 7, 1],
])('payment through %s', (_name, method, payers, info, paymentType, status) => {
  const payment = { type: method, name: 'Quầy' };
  expect(buildPaymentInfo({ payment, ...payers })).toBe(info);
  expect([buildPaymentType(payment), buildStatus(payment)]).toEqual([paymentType, status]);
});

test("the user's own office or agent pays", () => {
  expect(ownPayment({ agentId: '7', agentType: 1, agentCode: 'VP1' })).toEqual({
    payment_type: 1,
    payment_info: '1:Tại văn phòng:7|1|VP1||||||0||||',
  });
  expect(ownPayment({ agentId: '9', agentType: 3 }).payment_info).toBe('6:Đại lý:9|3|||||||0||||');
});

// An old ticket's alias works like the number, and an unknown type is shown as its own code.
test.each([
  [atOffice, 'Tại văn phòng', '7', 'VP1'],
  ['CK:Vietcombank', 'Chuyển khoản', '', ''],
  ['7:ToLvAn:', 'KWB', '', ''],
  ['7:ToLvAn:2:VA:VIETINBANK||', 'CKTĐ', '2', ''],
  ['7:ToLvAn:5:Online:1|virtual_account_qr|VIETINBANK||', 'VietQR', '5', ''],
  ['42:x:', '42', '', ''],
  ['', '', '', ''],
])('read %s', (info, name, payerId, payerCode) => {
  expect([PaymentTypeUtil.getName(info), PaymentPayerUtil.getId(info), PaymentPayerUtil.getCode(info)]).toEqual([
    name,
    payerId,
    payerCode,
  ]);
});

test('what the bank reported of a transfer', () => {
  // Counted by bars from 0, the amount is part 6 and the time part 7.
  const info = '7:ToLvAn:5:Online:1|virtual_account_qr|VIETINBANK|FT123|||350000|2024-05-01T08:30:00Z';
  const read = (packed: string) => Object.values(PaymentTransferUtil).map((part) => part(packed));
  expect(read(info)).toEqual(['FT123', '2024-05-01T08:30:00Z', '350000']);
  expect(read('1:Quầy:7|1')).toEqual(['', '', '']);
});

// Needed is 500: exactly 500 passes and 499 does not. Figures may come as strings, and '0' must
// count as off although it is truthy.
test.each([
  ['enough', { deposit_status: 1, deposit_minimum: 100, available: 500 }, undefined],
  [
    'below the minimum',
    { deposit_status: '1', deposit_minimum: '900', available: '500' },
    'title_alert_min_pay_with_agent',
  ],
  ['below the debt', { deposit_status: 1, deposit_minimum: 0, available: 499 }, 'title_alert_pay_with_agent'],
  ['no deposit control', { deposit_status: '0', deposit_minimum: 900, available: 0 }, undefined],
  ['unknown', null, undefined],
])('a deposit that is %s', (_name, balance, title) => {
  expect(balanceRefusal(balance, 500)?.title).toBe(title);
});

test('an agent owes only for the tickets that it pays now', () => {
  const paid = { status: 2, payment_type: 6, original_amount: 300, collecting_amount: 50 };
  // Two of the four tickets count, each with 300 - 50 = 250.
  expect(agentDebt([paid, { ...paid, payment_type: 1 }, { ...paid, status: 1 }, paid])).toBe(500);
});

test('a transfer code that banking apps read', () => {
  const transfer = {
    accountNumber: '12345678',
    bankCode: 'ACB',
    amount: 150000,
    remark: 'TT don hang E 1001',
  };
  // The checksum 0EE1 covers everything before it, including its own id and length 6304, and keeps
  // its leading zero.
  const payload =
    '00020101021238520010A000000727012200069704160108123456780208QRIBFTTA530370454061500005802VN' +
    '62220818TT don hang E 100163040EE1';
  expect(NapasQR(transfer)).toBe(payload);
  expect(NapasQR({ ...transfer, bankCode: '970416' })).toBe(payload);
  expect(NapasQR({ ...transfer, remark: '' })).toContain('62040800');
  expect(Object.keys(BANK_CODES)).toHaveLength(58);
  // Short names are case-sensitive, and `constructor` must not be found as an inherited property.
  for (const bankCode of ['acb', '', '970000', 'constructor']) {
    expect(() => NapasQR({ ...transfer, bankCode })).toThrow('Invalid bank code');
  }
});

import type { TicketRecord } from '@/domain/records';
import { isEnableBoarded, isEnableBoarding, ticketButtons, type ButtonRules } from '.';
import { ticketWith, userWith } from './testing';

const display = { isDisplay: true, isRequired: false };
const rules: ButtonRules = { payments: [{ type: 75 }], ePrintConfig: display };
const phone = { customerInfo: '|||Lan|0901', bookingCode: 'B1' };
const every = 'cancel pay payQR confirm board move exchange print printTransit history';

const without = (...buttons: string[]) =>
  every
    .split(' ')
    .filter((button) => !buttons.includes(button))
    .join(' ');

test.each<[string, Partial<TicketRecord>[], Partial<ButtonRules>, string]>([
  ['a booking', [phone, phone], {}, every],
  ['a paid ticket', [phone, { ...phone, status: 2 }], {}, without('pay', 'payQR')],
  ['a ticket that costs nothing', [{ ...phone, fare: 0 }], {}, without('pay', 'payQR')],
  ['a passenger without a phone', [phone, { bookingCode: 'B1' }], {}, without('payQR')],
  ['two bookings', [phone, { ...phone, bookingCode: 'B2' }], {}, without('payQR')],
  ['a deposit', [{ ...phone, depositAmount: 5 }], {}, without('payQR')],
  ['another payment begun', [{ ...phone, paymentInfo: '4:Tài xế:' }], {}, without('payQR')],
  ['a transfer begun', [{ ...phone, paymentInfo: '7:ToLvAn:5:Online:1' }], {}, every],
  ['no online method', [phone], { payments: [{ type: 1 }] }, without('payQR')],
  ['a ticket sold by the maker', [{ ...phone, paymentInfo: '7:ToLvAn:' }], {}, without('cancel', 'payQR')],
  [
    'one that the operator collects',
    [{ ...phone, paymentInfo: '7:ToLvAn:', tolvanPaymentInfo: '1:0:' }],
    {},
    without('payQR'),
  ],
  ['one passenger aboard', [phone, { ...phone, boardingStatus: 1 }], {}, without('board')],
  ['a confirmed first ticket', [{ ...phone, isConfirmed: true }, phone], {}, every.replace('confirm', 'unconfirm')],
  ['both ways to print', [phone], { ePrintSaveConfig: display }, every.replace('print ', 'print printPaid ')],
  [
    'a printed ticket where one print is allowed',
    [phone, { ...phone, printStatus: 0, numOfPrint: 1 }],
    { printTicketOnlyOnce: true, ePrintSaveConfig: display },
    every.replace('print ', 'reopenPrinting '),
  ],
  ['a ticket never printed', [{ ...phone, printStatus: 0 }], { printTicketOnlyOnce: true }, every],
  ['nothing selected', [], {}, ''],
])('%s', (_name, tickets, more, expected) => {
  const buttons = ticketButtons(tickets.map(ticketWith), { closeStatus: 1 }, userWith([]), {
    ...rules,
    ...more,
  });
  expect(buttons.join(' ')).toBe(expected);
});

test('who may board and who has boarded', () => {
  const all = [0, 1, 2, 3, 4, 5, '0', '1', undefined];
  expect(all.filter(isEnableBoarding)).toEqual([0, 4, 5]);
  expect(all.filter(isEnableBoarded)).toEqual([1, 2]);
});

test('a cancelled trip takes no money, but looks after its passengers', () => {
  const buttons = ticketButtons([ticketWith(phone)], { closeStatus: 0, infoStatus: 3 }, userWith([]), {
    ...rules,
    ePrintSaveConfig: display,
  });
  expect(buttons.join(' ')).toBe(without('pay', 'payQR'));
});

test('a confirmed trip, and a user with few rights', () => {
  const selection = [ticketWith(phone)];
  expect(ticketButtons(selection, { closeStatus: 2 }, userWith([]), rules)).toEqual(['confirm', 'history']);
  const user = userWith([], ['cancel', 'pay', 'confirm', 'move', 'exchange', 'print']);
  expect(ticketButtons(selection, { closeStatus: 0 }, user, rules)).toEqual(['board', 'printTransit', 'history']);
});

/*
 * Checks the text that a passenger receives, in Vietnamese, on its whole way from a record through
 * `receiptView` and `summaryLines` to `summaryText`. Place names are passed through unchanged.
 */
import { I18n } from '@/core/texts';
import { receiptView } from '@/domain/onlineBookings';
import { receiptTicket, receiptWith } from '@/domain/onlineBookings/testing';
import type { OnlineReceipt } from '@/domain/records';
import { summaryLines, summaryText } from './summary';

I18n.changeLanguage('vi');

const textOf = (fields: Partial<OnlineReceipt>) => {
  const receipt = receiptWith(fields);
  return summaryText(
    summaryLines(
      receipt,
      receiptView(receipt, (name) => name),
    ),
  );
};

test('a passenger gets sixteen lines, all but the first indented', () => {
  // The fares add up to 250.000 + 300.000 = 550.000, and the discount of 50.000 leaves a total of
  // 500.000. The seats go in as A2, A1 and have to come out sorted.
  const tickets = [receiptTicket('1', 'A2', 250_000, { discount: 50_000 }), receiptTicket('2', 'A1', 300_000)];
  const pickUp = { time: '07:30', name: 'BX Miền Đông', transfer: 'Khách sạn Rạng Đông' };
  // Empty fields keep their lines: `Email: ` stands without a value, and the missing expiry is the
  // empty last entry, so the text ends in a line break and eight spaces.
  expect(textOf({ tickets, pickUp, seatCodes: ['A2', 'A1'], paymentInfo: '5:vnpayqr:', note: 'Có em bé' })).toBe(
    [
      'Sài Gòn - Đà Lạt • 20:30 • 05/03/2024',
      '2 ghế: A1, A2',
      'Họ và tên KH: Lê An',
      'Số điện thoại: 0903123456',
      'Email: ',
      'Ghi chú: Có em bé',
      'Đón: 07:30 - BX Miền Đông',
      'T/C đón: Khách sạn Rạng Đông',
      'Trả: 04:00 - Bến xe Đà Lạt',
      'T/C trả: ',
      'Giá vé: 550.000 đ',
      'Phụ thu: 0 đ',
      'Giảm giá: -50.000 đ',
      'Tổng tiền: 500.000 đ',
      'Hình thức TT: Online',
      '',
    ].join('\n        '),
  );
});

// Open seats are told by their number alone, without codes. The `$` holds the expiry to the very
// end.
test.each<[Partial<OnlineReceipt>, RegExp]>([
  [{ hasOpenSeats: true, seatCodes: ['A1', 'A2', 'A3'] }, /\n {8}Số lượng ghế: 3\n/],
  [{ expiredTime: 'trước 22:00' }, /\n {8}Thời hạn thanh toán trước 22:00$/],
])('%j reads %s', (fields, expected) => {
  expect(textOf(fields)).toMatch(expected);
});

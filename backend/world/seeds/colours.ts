import { BOOKED, CANCELLED, customerText, NO_CHARGE, PAID, type Ticket } from '../tickets/tickets';

const coded = (index: number) => ({ code: `M${100 + index}`, bookingCode: `MAU${1000 + index}` });
const passenger = customerText({ phone: '0912000111', name: 'Lê Quốc Bảo' });

type Look = Partial<Ticket> & { note: string };

const paid = (paymentInfo: string, note: string, rest: Partial<Ticket> = {}): Look => ({
  status: PAID,
  paymentInfo,
  paymentType: Number(paymentInfo.split(':')[0]),
  paymentSource: 1,
  note,
  ...rest,
});

/** Tickets in every state that a seat can show, one a seat; each note says which. */
const looks: readonly Look[] = [
  {
    note: 'Đặt chỗ, đã thu cọc',
    collectingAmount: 100_000,
    collectingInfo: 'VP thu',
    isDeposit: 1,
    paymentInfo: '6:Đại lý:',
    paymentType: 6,
  },
  {
    note: 'Đặt chỗ, phụ thu qua Tolvan',
    collectingAmount: 100_000,
    collectingInfo: 'Tolvan thu',
    isDeposit: 1,
    paymentInfo: '7:ToLvAn:',
    paymentType: 7,
    surcharge: 20_000,
  },
  { note: 'Đặt chỗ có thông tin' },
  { note: 'Giữ chỗ, chưa có thông tin', code: '', bookingCode: '', customerInfo: '' },
  { note: 'Không thu tiền', status: NO_CHARGE, paymentInfo: '9:Không thu tiền:', paymentType: 9 },
  paid('1:Tại văn phòng:1101|2|VP-DH|VP Điều Hành||||', 'Đã trả tại văn phòng'),
  paid('2:Chuyển khoản:', 'Đã chuyển khoản'),
  paid('5:Online:', 'Đã trả online qua Tolvan', { tolvanPaymentInfo: '7:ToLvAn:' }),
  paid('5:Online:', 'Đã trả online'),
  paid('6:Đại lý:1202|3|DL-HT|Khách sạn Hồng Thắm||||', 'Đại lý, đã thu hộ', {
    collectingAmount: 300_000,
    collectingInfo: 'Đã thu',
  }),
  paid('6:Đại lý:1202|3|DL-HT|Khách sạn Hồng Thắm||||', 'Đại lý, chưa thu hộ', { collectingAmount: 300_000 }),
  paid('7:ToLvAn:', 'Cọc qua Tolvan, có phụ thu', { isDeposit: 1, surcharge: 30_000 }),
  paid('7:ToLvAn:5:Online:1|virtual_account_qr|VIETINBANK||', 'Đã quét mã QR'),
  paid('7:ToLvAn:', 'Đã trả qua Tolvan'),
  paid('7:ToLvAn:2:VA:VIETINBANK||', 'Đặt trên web nhà xe, chuyển khoản', { ticketSource: 700, customerStatus: 1 }),
  paid('7:ToLvAn:', 'Đặt trên ứng dụng nhà xe', { ticketSource: 800, customerStatus: 1 }),
  paid('8:Cửa hàng tiện lợi:', 'Cửa hàng tiện lợi qua Tolvan', { tolvanPaymentInfo: '7:ToLvAn:' }),
  paid('8:Cửa hàng tiện lợi:', 'Cửa hàng tiện lợi'),
  paid('9:Không thu tiền:', 'Đã trả, vé VIP'),
  paid('10:Chủ xe thu:', 'Chủ xe thu'),
  paid('4:Tài xế thu:', 'Tài xế thu, qua Tolvan', { tolvanPaymentInfo: '7:ToLvAn:' }),
  paid('4:Tài xế thu:', 'Tài xế đã thu'),
  { note: 'Nhà xe thu', tolvanPaymentInfo: '1:0:' },
  { note: 'Đã xác nhận, đã lên xe', isOpxConfirmed: 1, boardingStatus: 1, callingStatus: -3 },
  { note: 'Đã in vé, không nghe máy', printStatus: 0, numOfPrint: 1, callingStatus: 200 },
  { note: 'Có suất ăn, tài xế đặt', eatingFare: 35_000, haveEating: 1, ticketSource: 600 },
];

export const colourTickets: readonly Partial<Ticket>[] = looks.map((look, index) => ({
  status: BOOKED,
  customerInfo: passenger,
  ...coded(index),
  ...look,
}));

/** Cancelled tickets that stay on the list: never paid, and paid in several ways. */
export const cancelledTickets: readonly Partial<Ticket>[] = [
  { note: 'Hủy khi chưa trả tiền' },
  { note: 'Hủy sau khi trả tại văn phòng', paymentSource: 1, paymentInfo: '1:Tại văn phòng:', paymentType: 1 },
  { note: 'Hủy sau khi tài xế thu', paymentSource: 1, paymentInfo: '4:Tài xế thu:', paymentType: 4 },
  { note: 'Hủy sau khi thu tại nhà', paymentSource: 1, paymentInfo: '3:Thu tiền tại nhà:', paymentType: 3 },
  { note: 'Đã ẩn khỏi danh sách', isShowOnBks: 0 },
  { note: 'Bỏ giữ chỗ', cancelType: '4', code: '', bookingCode: '', customerInfo: '' },
].map((look, index) => ({
  status: CANCELLED,
  customerInfo: passenger,
  cancelType: '1',
  cancelInfo: 'Khách báo bận',
  canceledUser: 'seller.demo',
  ...coded(50 + index),
  ...look,
}));

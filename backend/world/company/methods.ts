import { HOANG_LAN, MIEN_DOI } from './companies';

/** How a company lets its passengers pay. */
export interface PaymentMethod {
  id: number;
  companyId: number;
  type: number;
  name: string;
  detail: string;
  /** Bits from Sunday on; 0 stands for every day. */
  weekdays: number;
}

const rows: readonly [type: number, name: string, detail?: string, weekdays?: number][] = [
  [1, 'Tại văn phòng'],
  [2, 'Chuyển khoản'],
  [4, 'Tài xế thu'],
  [6, 'Đại lý', '1|Trừ ký quỹ'],
  [9, 'Không thu tiền'],
  [75, 'Mã QR'],
  [10, 'Chủ xe thu cuối tuần', '', 0b1000001],
];

export const paymentMethods: readonly PaymentMethod[] = [HOANG_LAN, MIEN_DOI].flatMap((companyId) =>
  rows.map(([type, name, detail = '', weekdays = 0], index) => ({
    id: companyId * 100 + index + 1,
    companyId,
    type,
    name,
    detail,
    weekdays,
  })),
);

/** Why tickets, charters and online bookings are cancelled. */
export const reasons = [
  { id: 301, base_id: 1, name: 'Khách báo hủy', source: 'OPX' },
  { id: 302, base_id: 2, name: 'Khách không đến', source: 'OPX' },
  { id: 303, base_id: 4, name: 'Giữ chỗ rồi bỏ', source: 'OPX' },
  { id: 304, base_id: 1, name: 'Đổi sang chuyến khác', source: 'OPX' },
  { id: 311, base_id: 1, name: 'Khách hủy hợp đồng', source: 'OPX_CTRACT' },
  { id: 312, base_id: 2, name: 'Nhà xe không đủ xe', source: 'OPX_CTRACT' },
  { id: 313, base_id: 29, name: 'Khách đổi lịch trình', source: 'OPX_CTRACT' },
  { id: 70, base_id: 3, name: 'Khách đổi kế hoạch', source: 'SLX' },
  { id: 321, base_id: 1, name: 'Nhà xe hết chỗ', source: 'SLX' },
  { id: 322, base_id: 2, name: 'Không liên lạc được với khách', source: 'SLX' },
  { id: 73, base_id: 5, name: 'Nguyên nhân khác', source: 'SLX' },
];

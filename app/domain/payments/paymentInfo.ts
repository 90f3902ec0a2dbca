import { number, raw, record, text } from '@/core/packed';

/** How a ticket was or will be paid: type, name of the method, and a detail that depends on the type. */
export const paymentInfo = record(':', { type: [0, text], name: [1, text], detail: [2, raw] }, '::');

/** The office or agent that took the money. */
export const payerInfo = record(
  '|',
  {
    id: [0, text],
    type: [1, number],
    code: [2, text],
    name: [3, text],
    address: [4, text],
    phone: [5, text],
  },
  '||||||||0||||',
);

export const PaymentType = {
  OFFICE: 1,
  TRANSFER: 2,
  AT_HOME: 3,
  DRIVER: 4,
  ONLINE: 5,
  AGENT: 6,
  KWB: 7,
  CONVENIENCE_STORE: 8,
  NO_CHARGE: 9,
  VEHICLE_OWNER: 10,
  ON_THE_ROAD: 11,
  WALLET: 12,
  ASSISTANT: 13,
  /** Methods only: tickets paid by them carry the type KWB. */
  VIRTUAL_ACCOUNT: 72,
  ONLINE_QR: 75,
} as const;

type Row = [type: number, alias: string, name: string];

const rows: readonly Row[] = [
  [PaymentType.OFFICE, 'VP', 'Tại văn phòng'],
  [PaymentType.TRANSFER, 'CK', 'Chuyển khoản'],
  [PaymentType.AT_HOME, 'TN', 'Thu tiền tại nhà'],
  [PaymentType.DRIVER, 'TX', 'Tài xế thu'],
  [PaymentType.ONLINE, 'vnpayqr', 'Online'],
  [PaymentType.AGENT, 'DL', 'Đại lý'],
  [PaymentType.KWB, 'ToLvAn', 'KWB'],
  [PaymentType.CONVENIENCE_STORE, 'CHGN', 'Cửa hàng tiện lợi'],
  [PaymentType.NO_CHARGE, 'Không thu tiền', 'VIP'],
  [PaymentType.VEHICLE_OWNER, 'CX', 'Chủ xe thu'],
  [PaymentType.ON_THE_ROAD, 'DDD', 'Đón dọc đường'],
  [PaymentType.WALLET, 'Ví tích điểm', 'WALLET'],
  [PaymentType.ASSISTANT, 'PX', 'Phụ xe thu'],
];

/** Older tickets name the type by a short word. */
const types = new Map(rows.flatMap((row) => [[String(row[0]), row] as const, [row[1], row] as const]));

/** The maker's channels, which have names of their own. */
const channels: ReadonlyMap<string, string> = new Map([
  ['2', 'CKTĐ'],
  ['5', 'VietQR'],
]);

export const PaymentTypeUtil = {
  getName(packed: string): string {
    const { type, detail } = paymentInfo.read(packed);
    const [code, , name] = types.get(type) ?? [0, '', type];
    return (code === PaymentType.KWB && channels.get(detail)) || name;
  },
  getSubType: (packed: string) => paymentInfo.read(packed).detail,
};

const payerOf = (packed: string) => payerInfo.read(paymentInfo.read(packed).detail);

export const PaymentPayerUtil = {
  getPayer: payerOf,
  getId: (packed: string) => payerOf(packed).id,
  getCode: (packed: string) => payerOf(packed).code,
  getName: (packed: string) => payerOf(packed).name,
};

/** What the bank reported. The time holds colons, so these two are counted by their bars in the whole text. */
const transfer = record('|', { amountPaid: [6, raw], date: [7, raw] });
const transaction = record(':', { info: [4, record('|', { id: [3, raw] })] });

export const PaymentTransferUtil = {
  getTransId: (packed: string) => transaction.read(packed).info.id,
  getTransDate: (packed: string) => transfer.read(packed).date,
  getAmountPaid: (packed: string) => transfer.read(packed).amountPaid,
};

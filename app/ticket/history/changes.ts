import { FormatUtil } from '@/core/numbers';
import { strings, type TextKey } from '@/core/texts';
import { displayArea, displayTransit } from '@/data/stores';
import { isNews, paymentLabel } from '@/domain/histories';
import { CustomerInfoUtil, placeInfo, RouteInfoUtil } from '@/domain/packed';
import type { ReasonRecord, TicketHistoryEntry } from '@/domain/records';
import { SeatKeyUtil } from '@/domain/seats';
import { createdTypes } from '../createdTypes';

type Info = TicketHistoryEntry['info'];
type Reasons = readonly Pick<ReasonRecord, 'type' | 'name'>[];

interface Row {
  label: TextKey;
  /** The row tells of these. */
  fields: readonly string[];
  /** Nothing where the field holds something, but not for this row. */
  read: (info: Info, reasons: Reasons) => string | undefined;
}

export interface Change {
  label: string;
  value: string;
}

const textIn = (info: Info, field: string) => String(info[field] ?? '');

const row = (label: TextKey, field: string, show: (value: string, reasons: Reasons) => string | undefined): Row => ({
  label,
  fields: [field],
  read: (info, reasons) => show(textIn(info, field), reasons),
});
const plain = (label: TextKey, field: string) => row(label, field, (value) => value);
const money = (label: TextKey, field: string) =>
  row(label, field, (value) => `${FormatUtil.formatNumberShortCurrency(value)} đ`);

/** Inside a history the mark that separates entries is written otherwise. */
const areaName = (packed: string) => {
  const { id, name } = RouteInfoUtil.getArea(packed.replace('<', '~'));
  return displayArea(id, name);
};
const placeName = (name: string) => (name ? displayTransit(name) : undefined);

const rows: readonly Row[] = [
  {
    label: 'text_phone_number',
    fields: ['CustomerPhone', 'CustomerInfo'],
    read: (info) => textIn(info, 'CustomerPhone') || CustomerInfoUtil.getPhone(textIn(info, 'CustomerInfo')),
  },
  {
    label: 'text_name',
    fields: ['CustomerName', 'CustomerInfo'],
    read: (info) => textIn(info, 'CustomerName') || CustomerInfoUtil.getName(textIn(info, 'CustomerInfo')),
  },
  {
    label: 'text_route',
    fields: ['FromArea', 'ToArea'],
    read: (info) => ['FromArea', 'ToArea'].map((field) => areaName(textIn(info, field))).join(' -> '),
  },
  row('text_pick_up_point', 'PickupInfo', (packed) => placeName(placeInfo.read(packed).place)),
  row('text_transit_pick_up_point', 'PickupInfo', (packed) => placeName(placeInfo.read(packed).transitPlace)),
  row('text_drop_off_point', 'DropOffInfo', (packed) => placeName(placeInfo.read(packed).place)),
  row('text_transit_drop_off_point', 'DropOffTransferInfo', displayTransit),
  money('text_price_ticket', 'Fare'),
  money('text_discount', 'Discount'),
  plain('text_coupon', 'Coupon'),
  money('text_surcharge', 'Surcharge'),
  money('text_pick_up_surcharge', 'TransferSurcharge'),
  money('text_drop_off_surcharge', 'ArriveTransferSurcharge'),
  money('text_eating_fare', 'EatingFare'),
  row('text_payment_source', 'PaymentInfo', paymentLabel),
  plain('text_note', 'Note'),
  plain('text_code', 'Code'),
  money('text_fee_cancel_ticket', 'CancelFee'),
  row(
    'text_reason_cancel_ticket',
    'CancelType',
    (type, reasons) => reasons.find((reason) => String(reason.type) === type)?.name ?? '',
  ),
  plain('text_note_cancel_ticket', 'CancelInfo'),
  row('text_created_type', 'CreatedType', (type) => createdTypes.find(({ id }) => id === Number(type))?.name ?? ''),
];

/** What an entry of a ticket's history changed against the older entry below it. The seat always stands first. */
export function changesIn({ info }: TicketHistoryEntry, older: TicketHistoryEntry | undefined, reasons: Reasons) {
  const changes: Change[] = [
    { label: strings('text_seat_code'), value: SeatKeyUtil.getCode(textIn(info, 'SeatCode')) },
  ];
  for (const { label, fields, read } of rows) {
    const value = isNews(info, older?.info, ...fields) ? read(info, reasons) : undefined;
    if (value !== undefined) changes.push({ label: strings(label), value });
  }
  return changes;
}

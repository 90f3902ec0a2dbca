import { FormatUtil } from '@/core/numbers';
import type { TextKey } from '@/core/texts';
import { displayArea, displayTransit } from '@/data/stores';
import { paymentLabel } from '@/domain/histories';
import { CustomerInfoUtil, placeInfo, RouteInfoUtil } from '@/domain/packed';
import type { ReasonRecord, TicketHistoryEntry } from '@/domain/records';
import { SeatKeyUtil } from '@/domain/seats';
import type { HistoryRow } from '@/ui/history';
import { createdTypes } from '../createdTypes';

type Info = TicketHistoryEntry['info'];
type Row = HistoryRow<TicketHistoryEntry>;

const textIn = (info: Info, field: string) => String(info[field] ?? '');

const row = (label: TextKey, field: string, show: (value: string) => string | undefined): Row => ({
  label,
  fields: [field],
  read: (info) => show(textIn(info, field)),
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

/** What the history of a ticket tells; the seat always stands first. */
export const ticketRows = (reasons: readonly Pick<ReasonRecord, 'type' | 'name'>[]): readonly Row[] => [
  { label: 'text_seat_code', read: (info) => SeatKeyUtil.getCode(textIn(info, 'SeatCode')) },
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
    (type) => reasons.find((reason) => String(reason.type) === type)?.name ?? '',
  ),
  plain('text_note_cancel_ticket', 'CancelInfo'),
  row('text_created_type', 'CreatedType', (type) => createdTypes.find(({ id }) => id === Number(type))?.name ?? ''),
];

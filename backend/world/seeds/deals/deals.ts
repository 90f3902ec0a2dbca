import type { Fields } from '../../../http/fields';
import type { Campaign, Deal } from '../../deals/record';
import { dealDocuments } from './documents';

const BY_PERCENT = { type: 2, unit: 2 };
const BY_AMOUNT = { type: 2, unit: 1 };
const DOWN_TO_AMOUNT = { type: 1, unit: 1 };

/** What most deals have in common. */
const usual = {
  max_discount_value: 0,
  min_affect_value: 0,
  max_affect_value: 0,
  min_num_of_ticket: 1,
  max_num_of_ticket: 0,
  apply_type: 1,
  apply_voucher_by_return_ticket_time: 'UN_LIMIT',
  max_apply_per_user: 1,
  max_ticket_per_trip: 10,
  cancelable: true,
  is_not_applicable_with_other_promotions: false,
  is_apply_new_user: 0,
  apply_info: { new_user_scope: [] },
};

/** The date some days from today. */
type Day = (days: number) => string;

interface Row {
  id: number;
  name: string;
  type: number;
  discount: Fields;
  share?: number;
  isMandatory?: boolean;
  rest?: (day: Day) => Fields;
}

/** By campaign. The first one has a deal of each type. */
const rows: Record<number, readonly Row[]> = {
  901: [
    {
      id: 9011,
      name: 'Flash sale 12 giờ trưa',
      type: 1,
      isMandatory: true,
      discount: { ...BY_PERCENT, coupon_value: 20, max_discount_value: 50_000, max_num_of_ticket: 4 },
      rest: (day) => ({ date_of_week_value: 28, not_included_date: [{ from: day(12), to: day(14) }] }),
    },
    {
      id: 9012,
      name: 'Về cùng nhà xe, giá càng nhẹ',
      type: 2,
      discount: {
        ...BY_AMOUNT,
        coupon_value: 20_000,
        min_num_of_ticket: 2,
        apply_voucher_by_return_ticket_time: 'DEPARTURE_DATE',
        is_apply_when_ticket_and_return_ticket_quantity_are_equal: true,
      },
    },
    {
      id: 9013,
      name: 'Chào khách mới',
      type: 3,
      discount: {
        ...BY_PERCENT,
        coupon_value: 15,
        max_discount_value: 40_000,
        min_affect_value: 200_000,
        is_apply_new_user: 1,
        apply_info: { new_user_scope: ['1'] },
      },
    },
    { id: 9014, name: 'Giảm thẳng vào giá vé', type: 4, share: 100, discount: { ...BY_AMOUNT, coupon_value: 30_000 } },
    { id: 9015, name: 'Ghế trống giờ chót', type: 5, discount: { ...BY_PERCENT, coupon_value: 30 } },
    { id: 9016, name: 'Đặt trước 15 ngày', type: 6, share: 99, discount: { ...BY_PERCENT, coupon_value: 10 } },
    {
      id: 9017,
      name: 'Mã giảm giá cho khách đã đi tuyến Sài Gòn - Buôn Ma Thuột trong ba tháng gần nhất',
      type: 7,
      discount: { ...DOWN_TO_AMOUNT, coupon_value: 150_000, min_num_of_ticket: 1, max_num_of_ticket: 2 },
    },
    {
      id: 9018,
      name: 'Đi nhóm từ 5 người',
      type: 8,
      discount: { ...BY_PERCENT, coupon_value: 12, min_num_of_ticket: 5 },
    },
  ],
  902: [
    { id: 9021, name: 'Đặt sớm 30 ngày', type: 6, isMandatory: true, discount: { ...BY_PERCENT, coupon_value: 15 } },
    { id: 9022, name: 'Khứ hồi cuối tuần', type: 2, discount: { ...BY_AMOUNT, coupon_value: 25_000 } },
  ],
  903: [
    { id: 9031, name: 'Lên phố núi', type: 4, discount: { ...BY_AMOUNT, coupon_value: 40_000 } },
    { id: 9032, name: 'Tolvan tặng khách', type: 7, share: 0, discount: { ...BY_AMOUNT, coupon_value: 10_000 } },
  ],
  904: [{ id: 9041, name: 'Về quê đón Tết', type: 1, discount: { ...BY_PERCENT, coupon_value: 8 } }],
  905: [{ id: 9051, name: 'Giờ vàng 20 giờ', type: 1, discount: { ...BY_PERCENT, coupon_value: 25 } }],
  906: [{ id: 9061, name: 'Mùa hoa dã quỳ', type: 4, discount: { ...BY_AMOUNT, coupon_value: 35_000 } }],
  908: [{ id: 9081, name: 'Ưu đãi cho nhà xe 5 sao', type: 4, discount: { ...BY_PERCENT, coupon_value: 18 } }],
};

export const dealsOf = ({ id: campaignId, booking }: Campaign, day: Day): Deal[] =>
  (rows[campaignId] ?? []).map(({ discount, share = 50, isMandatory = false, rest, ...row }) => ({
    ...row,
    campaignId,
    share,
    isMandatory,
    booking,
    discount: { ...usual, ...discount },
    rest: { ...dealDocuments, ...rest?.(day) },
  }));

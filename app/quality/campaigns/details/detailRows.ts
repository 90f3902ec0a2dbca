/*
 * Turns a deal into titled sections of readable rows. The table `sections` declares for each row
 * its title and value and, where needed, a unit and the deal types that have it. `detailSections`
 * runs the rows through `rowOf`, which leaves out those that do not apply, and then drops sections
 * without rows. The result depends on the deal alone, so a caller can memoise it by the deal.
 */
import { FormatUtil } from '@/core/numbers';
import {
  COUPON_UNIT,
  COUPON_UNIT_TYPE,
  dayText,
  DEAL_TYPE,
  DISCOUNT_TYPE,
  thousands,
  type DealTemplate,
  type LeftOut,
  type TemplateInfo,
} from '@/domain/deals';

/**
 * The `undefined` makes the compiler ask for a fallback at a lookup, since a code in the data may
 * have no name here.
 */
type Names = Readonly<Record<string | number, string | undefined>>;

/** Weekdays as they stand in a week; Sunday has the first bit. */
const DATE_OF_WEEK = [
  ['Thứ 2', 2],
  ['Thứ 3', 4],
  ['Thứ 4', 8],
  ['Thứ 5', 16],
  ['Thứ 6', 32],
  ['Thứ 7', 64],
  ['Chủ nhật', 1],
] as const;
/**
 * All seven bits together: 1 + 2 + 4 + 8 + 16 + 32 + 64.
 */
const WHOLE_WEEK = 127;

/** What the value of a deal says, by its coupon type. */
const COUPON_TYPE: Names = { 1: 'Giảm về giá trị', 2: 'Giá trị giảm' };
const APPLY_TYPE: Names = { 1: 'Đơn hàng', 2: 'Từng vé' };
const RETURN_TICKET_TIME: Names = {
  UN_LIMIT: 'Không giới hạn',
  SAME_DATE: 'Cùng ngày với chiều đi',
  DEPARTURE_DATE: 'So với chiều đi',
};
const NEW_USER_SCOPE = { 1: 'Toàn sàn', 2: 'Khách mới của toàn sàn', 3: 'Khách mới của Nhà xe' } as const;

const UNLIMITED = 'Không giới hạn';

interface Scope {
  is_apply_new_user?: unknown;
  new_user_scope?: unknown;
}

/** For whom a deal holds, as a code of `NEW_USER_SCOPE`. */
export function parseUserScope({ is_apply_new_user, new_user_scope }: Scope): keyof typeof NEW_USER_SCOPE {
  // The comparison is strict: the text '1' is not the flag and gives 1. With the flag set, the
  // first entry of a list decides: ['1'] gives 2, while [2] gives 3, and so does a missing scope,
  // as `Number(undefined)` is NaN.
  if (is_apply_new_user !== 1) return 1;
  const scope: unknown = Array.isArray(new_user_scope) ? new_user_scope[0] : new_user_scope;
  return Number(scope) === 1 ? 2 : 3;
}

function weekdays(value?: number): string {
  // Missing and 0 count as no restriction, like 127. Otherwise the order of `DATE_OF_WEEK` holds,
  // so 65 gives "Thứ 7, Chủ nhật". A value with none of the known bits, such as 128, gives an
  // empty text.
  if (!value || value === WHOLE_WEEK) return 'Cả tuần';
  return DATE_OF_WEEK.filter(([, bit]) => value & bit)
    .map(([title]) => title)
    .join(', ');
}

/**
 * A date that is missing or cannot be read leaves the time alone, as in "00:00 ngày ".
 * `DealDetail` looks for "ngày " with its space to keep the date on the same line, so the wording
 * must match there.
 */
const moment = (time: string, date?: string) => `${time} ngày ${dayText(date)}`;

const spans = (days: readonly LeftOut[]) => days.map(({ from, to }) => `${dayText(from)} - ${dayText(to)}`).join(', ');

/** 0 sets no limit. */
const limit = (value: number | undefined, show: (value: number) => string = String) =>
  value && value > 0 ? show(value) : UNLIMITED;

/**
 * Carries its own "đ", so that a row without a limit reads "Không giới hạn" with no currency
 * behind it; a `unit` would follow both.
 */
const money = (value: number) => `${FormatUtil.formatNumberShortCurrency(value)}đ`;

interface Choice {
  text: string;
  isChecked: boolean;
}

/**
 * `DealDetail` draws a text value as words and a list as checkboxes. It uses the title as React
 * key, so titles within a section must differ.
 */
export interface DetailRow {
  title: string;
  value: string | readonly Choice[];
}

interface Row {
  title: string | ((info: TemplateInfo) => string | undefined);
  /** Nothing leaves the row out. */
  value: (deal: DealTemplate, info: TemplateInfo) => string | readonly Choice[] | undefined;
  /** Stands behind the value, also where that is "Không giới hạn". */
  unit?: string | ((info: TemplateInfo) => string | undefined);
  /** The types of deals that have the row; all of them when left out. */
  types?: readonly number[];
}

const { FLASH_SALE, RETURN, NEW_USER } = DEAL_TYPE;
/**
 * A deal type outside these lists, such as 4 in the tests, gets just the rows that name no
 * `types`.
 */
const limited = [FLASH_SALE, RETURN, NEW_USER];
const personal = [RETURN, NEW_USER];

const sections: readonly { title: string; rows: readonly Row[] }[] = [
  {
    title: 'THỜI GIAN KHUYẾN MÃI',
    rows: [
      {
        title: 'Ngày đặt vé',
        value: (deal) =>
          `${moment(deal.start_booking_time || '00:00', deal.start_booking_date)} - ${moment(deal.end_booking_time || '23:59', deal.end_booking_date)}`,
      },
      {
        title: 'Ngày đặt vé không bao gồm',
        // An empty list leaves the row out just as a missing one does.
        value: ({ not_included_booking_date: days }) => (days?.length ? spans(days) : undefined),
      },
      { title: 'Ngày khởi hành bắt đầu', value: (deal) => moment(deal.start_time || '00:00', deal.start_date) },
      { title: 'Ngày khởi hành kết thúc', value: (deal) => moment(deal.end_time || '23:59', deal.end_date) },
      {
        title: 'Ngày khởi hành không bao gồm',
        value: ({ not_included_date: days }) => (days?.length ? spans(days) : undefined),
      },
      { title: 'Ngày khởi hành áp dụng', value: (deal) => weekdays(deal.date_of_week_value) },
    ],
  },
  {
    title: 'CÀI ĐẶT GIẢM GIÁ',
    rows: [
      { title: 'Lượt dùng theo tuyến đường', value: () => 'Tất cả tuyến đường' },
      { title: 'Hình thức giảm', value: (_deal, { type = 0 }) => DISCOUNT_TYPE[type] ?? '' },
      { title: 'Giảm theo', value: (_deal, { apply_type = 0 }) => APPLY_TYPE[apply_type] ?? '', types: personal },
      {
        title: ({ type = 0 }) => COUPON_TYPE[type],
        // A percentage stands as it is, and other units are formatted as an amount. `rowOf` then
        // adds the unit: 15 becomes "15 %" and 30000 becomes "30.000 đ".
        value: (_deal, { unit, coupon_value }) =>
          unit === COUPON_UNIT_TYPE.PERCENT
            ? String(coupon_value ?? '')
            : FormatUtil.formatNumberShortCurrency(coupon_value),
        unit: ({ unit = 0 }) => COUPON_UNIT[unit],
      },
      {
        title: 'Giảm tối đa',
        // `thousands` shortens the amount, so 2500 reads "2.5K".
        value: (_deal, info) => limit(info.max_discount_value, thousands),
        types: personal,
      },
      {
        title: 'Số vé tối thiểu',
        value: (_deal, info) => limit(info.min_num_of_ticket),
        unit: '/ lần đặt',
        types: limited,
      },
      {
        title: 'Số vé tối đa',
        value: (_deal, info) => limit(info.max_num_of_ticket),
        unit: '/ lần đặt',
        types: limited,
      },
      {
        title: 'Giá trị đơn hàng tối thiểu',
        value: (_deal, info) => limit(info.min_affect_value, money),
        types: limited,
      },
      {
        title: 'Giá trị đơn hàng tối đa',
        value: (_deal, info) => limit(info.max_affect_value, money),
        types: limited,
      },
      {
        title: 'Quy định ưu đãi khứ hồi',
        value: (_deal, info) => [
          {
            text: 'Số vé chiều đi bằng số vé chiều về',
            isChecked: Boolean(info.is_apply_when_ticket_and_return_ticket_quantity_are_equal),
          },
        ],
        types: [RETURN],
      },
      {
        title: 'Ngày khởi hành của chiều về',
        // A missing or unknown code reads as no limit.
        value: (_deal, info) => RETURN_TICKET_TIME[info.apply_voucher_by_return_ticket_time ?? ''] ?? UNLIMITED,
        types: [RETURN],
      },
      {
        title: 'Số lần được áp dụng',
        value: (_deal, info) => limit(info.max_apply_per_user),
        unit: 'lần / khách',
        types: limited,
      },
      {
        title: 'Số vé được áp dụng',
        value: (_deal, info) => limit(info.max_ticket_per_trip),
        unit: 'vé / chuyến',
        types: limited,
      },
      {
        title: 'Chính sách',
        value: (_deal, info) => [
          { text: 'Vé đã thanh toán không được hủy', isChecked: Boolean(info.cancelable) },
          {
            text: 'Không áp dụng cùng chương trình khác',
            isChecked: Boolean(info.is_not_applicable_with_other_promotions),
          },
        ],
        types: limited,
      },
    ],
  },
  {
    title: 'PHẠM VI ÁP DỤNG',
    rows: [
      { title: 'Sơ đồ nhóm ghế áp dụng', value: () => 'Tất cả nhóm ghế' },
      { title: 'Kênh áp dụng', value: () => 'Tolvan' },
    ],
  },
  {
    title: 'PHẠM VI KHÁCH HÀNG',
    rows: [
      {
        title: 'Phạm vi khách hàng',
        value: (_deal, { is_apply_new_user, apply_info }) =>
          NEW_USER_SCOPE[parseUserScope({ is_apply_new_user, new_user_scope: apply_info?.new_user_scope })],
        types: limited,
      },
    ],
  },
  {
    title: 'CHI PHÍ',
    rows: [
      {
        title: 'Nhà xe',
        value: (_deal, { sponsor_info }) => {
          const ratio = sponsor_info?.bus_operator_ratio ?? 0;
          // A share of 0 or none at all shows "---"; 30 shows "30%".
          return ratio > 0 ? `${ratio}%` : '---';
        },
      },
    ],
  },
];

/**
 * Takes a fixed text or one worked out from the deal. A lookup that finds nothing becomes an empty
 * text, so an unknown unit adds nothing behind the value.
 */
const read = (text: Row['unit'], info: TemplateInfo) => (typeof text === 'function' ? text(info) : text) ?? '';

/**
 * Gives a list of one row or none, so that `flatMap` can drop what does not apply.
 */
function rowOf({ title, value, unit, types }: Row, deal: DealTemplate): DetailRow[] {
  const info = deal.template_info ?? {};
  // A missing deal type is compared as 0, and `value` is not called for a type that lacks the row.
  // Only undefined leaves a row out: an empty text, as from an unknown discount type, still shows
  // its title.
  const shown = types && !types.includes(deal.deal_type ?? 0) ? undefined : value(deal, info);
  if (shown === undefined) return [];
  const behind = read(unit, info);
  // The unit goes behind texts only, since checkboxes have no place for it; without a unit no
  // space is added.
  return [{ title: read(title, info), value: typeof shown === 'string' && behind ? `${shown} ${behind}` : shown }];
}

/** What a deal gives and asks for, in sections. */
export const detailSections = (deal: DealTemplate) =>
  sections
    .map(({ title, rows }) => ({ title, rows: rows.flatMap((row) => rowOf(row, deal)) }))
    .filter(({ rows }) => rows.length > 0);

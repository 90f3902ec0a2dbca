/*
 * Checks the rows of a deal by their title and final text, and separately how the scope of
 * customers is derived. The row cases go through `detailSections`, so they cover fallbacks, units
 * and the choice of rows by deal type together.
 */
import type { DealTemplate } from '@/domain/deals';
import { detailSections, parseUserScope } from './detailRows';

/**
 * Flattens the sections into a map from title to value. Titles must differ across sections, or a
 * later row hides an earlier one; a row left out gives undefined.
 */
const rows = (deal: DealTemplate) =>
  new Map(detailSections(deal).flatMap((section) => section.rows.map(({ title, value }) => [title, value])));

/**
 * Written as numbers, so the cases do not follow a change in `DEAL_TYPE`.
 */
const [FLASH_SALE, RETURN, DISCOUNT] = [1, 2, 4];

// 62 is 2 + 4 + 8 + 16 + 32, Monday to Friday; 65 is 64 + 1, Saturday and Sunday.
test.each<[string, DealTemplate, string, unknown]>([
  ['weekdays', { date_of_week_value: 62 }, 'Ngày khởi hành áp dụng', 'Thứ 2, Thứ 3, Thứ 4, Thứ 5, Thứ 6'],
  ['Sunday last', { date_of_week_value: 65 }, 'Ngày khởi hành áp dụng', 'Thứ 7, Chủ nhật'],
  ['the whole week', { date_of_week_value: 127 }, 'Ngày khởi hành áp dụng', 'Cả tuần'],
  ['no weekday that there is', { date_of_week_value: 128 }, 'Ngày khởi hành áp dụng', ''],
  ['a day that is missing', {}, 'Ngày khởi hành bắt đầu', '00:00 ngày '],
  ['a date that is none', { start_date: 'mai' }, 'Ngày khởi hành bắt đầu', '00:00 ngày '],
  [
    'days left out',
    { not_included_date: [{ from: '2026-03-10', to: '2026-03-12' }] },
    'Ngày khởi hành không bao gồm',
    '10/03/2026 - 12/03/2026',
  ],
  ['an amount', { template_info: { type: 2, unit: 1, coupon_value: 30_000 } }, 'Giá trị giảm', '30.000 đ'],
  ['a share', { template_info: { type: 1, unit: 2, coupon_value: 15 } }, 'Giảm về giá trị', '15 %'],
  ['no limit', { deal_type: FLASH_SALE }, 'Số vé tối đa', 'Không giới hạn / lần đặt'],
  ['a limit', { deal_type: RETURN, template_info: { max_discount_value: 2500 } }, 'Giảm tối đa', '2.5K'],
  ['what the company pays', { template_info: { sponsor_info: { bus_operator_ratio: 0 } } }, 'Nhà xe', '---'],
])('%s', (_title, deal, title, value) => expect(rows(deal).get(title)).toBe(value));

test('only some types have limits, rules for the way back and a circle of customers', () => {
  const titles = ['Số vé tối thiểu', 'Giảm theo', 'Ngày khởi hành của chiều về', 'Phạm vi khách hàng'];
  const shown = [FLASH_SALE, RETURN, DISCOUNT].map((deal_type) =>
    titles.map((title) => rows({ deal_type }).has(title)),
  );
  expect(shown).toEqual([
    [true, false, false, true],
    [true, true, true, true],
    [false, false, false, false],
  ]);
});

// The flag must be the number 1, so '1' falls back to scope 1, while the scope itself may be text,
// number or list.
test.each([
  [1, ['1'], 2],
  [1, '1', 2],
  [1, [2], 3],
  [1, undefined, 3],
  ['1', [1], 1],
  [0, [1], 1],
])('a deal for new users (%p) within %p has scope %p', (is_apply_new_user, new_user_scope, scope) => {
  expect(parseUserScope({ is_apply_new_user, new_user_scope })).toBe(scope);
});

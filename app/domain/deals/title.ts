import { COUPON_TYPE, COUPON_UNIT, COUPON_UNIT_TYPE, DEAL_TYPE } from './codes';
import type { DealTemplate } from './records';

const THOUSAND = 1000;

export const thousands = (amount: number) => `${amount / THOUSAND}K`;

/** Tells amount and share apart by their size, as some records do not name the unit. */
export const amountOrShare = (value?: number | null) =>
  value && value >= THOUSAND ? thousands(value) : `${value ?? ''}%`;

/** "Giảm 10%, tối đa 50K" */
export function getTitle({ deal_type, template_info }: DealTemplate): string {
  const { type, unit, coupon_value, max_discount_value } = template_info ?? {};
  const discount = coupon_value ?? 0;
  const most = max_discount_value ?? 0;
  const value = unit === COUPON_UNIT_TYPE.PERCENT ? `${discount}${COUPON_UNIT[unit]}` : thousands(discount);
  const falls = type === COUPON_TYPE.COUPON_TYPE_1 ? 'Giảm còn' : 'Giảm';
  const title = `${falls} ${value}${deal_type === DEAL_TYPE.RETURN ? ' chiều về' : ''}`;
  return most > 0 ? `${title}, tối đa ${thousands(most)}` : title;
}

/** Which bookings get the discount. */
export function orderCondition({ template_info }: DealTemplate): string {
  const value = template_info?.min_affect_value ?? 0;
  const least = template_info?.min_num_of_ticket ?? 0;
  const most = template_info?.max_num_of_ticket ?? 0;
  if (value > 0) return `Đơn hàng giá trị tối thiểu ${value}đ`;
  if (least > 1) return `Đơn hàng tối thiểu ${least} vé`;
  if (least === 1 && most > 0) return `Đơn hàng tối đa ${most} vé`;
  return 'Đơn hàng tối thiểu 1 vé';
}

import type { DealRegistration, DealTemplate, RegistrationRequest } from './records';
import { dealIds } from './requests';
import { isApproved, isMandatory } from './summary';

/** Where the company stands towards the deals of a list. */
export type DealListType = 'unregistered' | 'registered' | 'waiting' | 'rejected';

export interface DealList {
  type: DealListType;
  name: string;
  /** What its title counts; rejected deals count as none. */
  count: number;
  deals: readonly DealTemplate[];
}

interface Standing {
  registrationDeals: readonly DealRegistration[];
  waiting: readonly RegistrationRequest[];
  rejected: readonly RegistrationRequest[];
}

const ownShare = (deal: DealTemplate) => deal.template_info?.sponsor_info?.bus_operator_ratio ?? 0;

/** Mandatory deals first, then shares of the price before amounts, then small discounts before large ones. */
function inOrder(a: DealTemplate, b: DealTemplate): number {
  const [one, other] = [a.template_info ?? {}, b.template_info ?? {}];
  return (
    Number(isMandatory(b)) - Number(isMandatory(a)) ||
    (other.unit ?? 0) - (one.unit ?? 0) ||
    (one.coupon_value ?? 0) - (other.coupon_value ?? 0)
  );
}

/** The three lists of a campaign's deals. Those that the maker pays alone stand in none. */
export function dealLists(deals: readonly DealTemplate[], standing: Standing): readonly DealList[] {
  const offered = deals.filter((deal) => isApproved(deal) && ownShare(deal) > 0).sort(inOrder);
  // One that came without its deal was joined all the same.
  const isOwn = ({ deal_template: deal }: DealRegistration) => !deal || ownShare(deal) > 0;
  const joined = standing.registrationDeals.filter((one) => isApproved(one) && isOwn(one));
  const registered = new Set(joined.map(({ deal_template_id }) => deal_template_id));
  const waiting = new Set(standing.waiting.flatMap(dealIds));
  const rejected = new Set(standing.rejected.flatMap(dealIds));

  const toDecide = offered.filter(({ id }) => waiting.has(id));
  const isWaiting = toDecide.length > 0;
  const list = (type: DealListType, name: string, listed: readonly DealTemplate[], count = listed.length) => ({
    type,
    name,
    count,
    deals: listed,
  });
  return [
    list(
      'unregistered',
      'Chưa đăng ký',
      offered.filter(({ id }) => !registered.has(id) && !waiting.has(id)),
    ),
    list(
      'registered',
      'Đã đăng ký',
      offered.filter(({ id }) => registered.has(id)),
    ),
    list(
      isWaiting ? 'waiting' : 'rejected',
      'Chờ NX duyệt',
      isWaiting ? toDecide : offered.filter(({ id }) => rejected.has(id)),
      toDecide.length,
    ),
  ];
}

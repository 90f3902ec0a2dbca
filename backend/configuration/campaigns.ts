import { withOrigin } from '../http/address';
import { number } from '../http/fields';
import { pageOf } from '../http/paging';
import { notFound } from '../http/refusal';
import { companyOf } from '../http/scope';
import type { UserCall } from '../http/service';
import type { Campaign, Documents } from '../world/deals/record';

/** Pictures of a document lie on this server. */
export const documentsOf = ({ benefit = '', term_condition = '', rule = '' }: Documents, origin: string) => ({
  benefit: withOrigin(benefit, origin),
  term_condition: withOrigin(term_condition, origin),
  rule: withOrigin(rule, origin),
});

const campaignRecord = ({ id, name, banner, registration, booking, joined }: Campaign, origin: string) => ({
  id,
  name,
  status: 1,
  banner: banner ? { banner_campaign_vi: origin + banner } : null,
  start_date: booking[0],
  end_date: booking[1],
  start_registration_date: registration[0],
  end_registration_date: registration[1],
  start_booking_date: booking[0],
  end_booking_date: booking[1],
  start_booking_time: '',
  end_booking_time: '',
  sellerCount: joined,
});

/** The maker's campaigns that are open to a company. */
export function campaigns({ world, query, caller, origin }: UserCall) {
  const companyId = companyOf(caller, query.compId);
  const found = world.campaigns.filter(({ companies }) => companies.includes(companyId));
  const page = pageOf(found, { ...query, page_size: query.pagesize });
  return { data: { items: page.map((campaign) => campaignRecord(campaign, origin)), total: found.length } };
}

/** One campaign, with what companies read before they join. */
export function campaign({ world, path, origin }: UserCall) {
  const found = world.campaigns.find(({ id }) => id === number(path.id)) ?? notFound('Không tìm thấy chương trình');
  return {
    data: {
      ...campaignRecord(found, origin),
      seller_condition: found.conditions ?? null,
      ...documentsOf(found.documents, origin),
    },
  };
}

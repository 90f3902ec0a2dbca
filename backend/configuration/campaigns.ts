import { pageOf } from '../http/paging';
import { companyOf } from '../http/scope';
import type { UserCall } from '../http/service';
import type { Campaign } from '../world/deals/record';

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

import { number } from '../http/fields';
import { companyOf } from '../http/scope';
import type { UserCall } from '../http/service';
import type { Deal, Registration } from '../world/deals/record';
import { documentsOf } from './campaigns';

const dealRecord = (deal: Deal, origin: string, [from, to] = deal.booking) => ({
  id: deal.id,
  campaign_deal_id: deal.campaignId,
  status: 1,
  name: deal.name,
  deal_type: deal.type,
  seller_condition: { is_must_registration_all_deal: deal.isMandatory },
  start_booking_time: '00:00',
  start_booking_date: from,
  end_booking_time: '23:59',
  end_booking_date: to,
  not_included_booking_date: [],
  start_time: '',
  start_date: from,
  end_time: '',
  end_date: to,
  not_included_date: [],
  date_of_week_value: 127,
  ...deal.rest,
  ...documentsOf(deal.rest ?? {}, origin),
  template_info: { ...deal.discount, sponsor_info: { bus_operator_ratio: deal.share } },
});

/** The deals of one campaign. */
export function dealTemplates({ world, query, origin }: UserCall) {
  const found = world.deals.filter(({ campaignId }) => campaignId === number(query.campaign_deal_id));
  return { data: { items: found.map((deal) => dealRecord(deal, origin)), total: found.length } };
}

const registrationRecord = ({ id, status, remaining, booking }: Registration, deal: Deal, origin: string) => ({
  id,
  campaign_deal_id: deal.campaignId,
  deal_template_id: deal.id,
  status,
  deal_template: dealRecord(deal, origin, booking),
  deal_details: remaining.map((remain) => ({ item_info: { remain } })),
});

/** What a company has joined of one campaign, or had joined. */
export function dealRegistrations({ world, query, caller, origin }: UserCall) {
  const companyId = companyOf(caller, query.comp_id);
  const items = world.registrations.flatMap((registration) => {
    const deal = world.deals.find(({ id }) => id === registration.dealId);
    const isAsked = registration.companyId === companyId && deal?.campaignId === number(query.campaign_deal_id);
    return deal && isAsked ? [registrationRecord(registration, deal, origin)] : [];
  });
  return { data: { items, total: items.length } };
}

import { fields, texts } from '../http/fields';
import { pageOf } from '../http/paging';
import { companyOf } from '../http/scope';
import type { UserCall } from '../http/service';
import type { World } from '../world';
import type { RegistrationRequest } from '../world/deals/record';

function requestRecord(world: World, { id, campaignId, approval }: RegistrationRequest) {
  const campaign = world.campaigns.find((one) => one.id === campaignId);
  const endRegistrationDate = campaign && `${campaign.registration[1]} 23:59:59`;
  return {
    id,
    status: 'active',
    approval_status: approval,
    metadata: { temp_data: { campaign: { id: campaignId, name: campaign?.name, endRegistrationDate } } },
  };
}

/** What a company was asked to join of the maker's campaigns, and what it decided. */
export function registrationRequests({ world, query, caller }: UserCall) {
  const filters = fields(query.filters);
  const companyId = companyOf(caller, filters.company_id);
  const states = texts(filters.approval_status);
  const found = world.registrationRequests.filter(
    (request) => request.companyId === companyId && (states.length === 0 || states.includes(request.approval)),
  );
  return { data: { data: pageOf(found, query).map((request) => requestRecord(world, request)), total: found.length } };
}

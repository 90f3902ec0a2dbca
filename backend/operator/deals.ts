import { fields, number, text, texts } from '../http/fields';
import { pageOf } from '../http/paging';
import { Refusal, refuse } from '../http/refusal';
import { companyOf } from '../http/scope';
import type { UserCall } from '../http/service';
import type { World } from '../world';
import { deadlineOf, decide } from '../world/deals/decide';
import type { RegistrationRequest } from '../world/deals/record';

const MAY_JOIN = '11134';

function requestRecord(world: World, request: RegistrationRequest) {
  const { id, campaignId, dealIds, approval, submittedAt, submittedBy } = request;
  const campaign = world.campaigns.find((one) => one.id === campaignId);
  return {
    id,
    status: 'active',
    approval_status: approval,
    submitted_at: submittedAt,
    submitted_by: submittedBy,
    metadata: {
      temp_data: {
        items: dealIds.map((dealId) => ({ dealTemplate: { id: dealId } })),
        campaign: { id: campaignId, name: campaign?.name, endRegistrationDate: deadlineOf(world, request) },
      },
    },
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

export function decideRequests({ world, bodies, caller }: UserCall) {
  if (!caller.user.rights.has(MAY_JOIN)) throw new Refusal(403, 'Bạn không có quyền duyệt chương trình');
  if (bodies.length === 0) return refuse('Thiếu yêu cầu cần duyệt');
  const decisions = bodies.map(({ id, approval_status }) => ({ id: number(id), approval: text(approval_status) }));
  decide(world, caller.companyId, decisions);
  return { data: decisions };
}

import { refuse } from '../../http/refusal';
import type { World } from '../world';
import type { RegistrationRequest } from './record';

export interface Decision {
  id: number;
  approval: string;
}

const isDecision = (approval: string): approval is 'approved' | 'rejected' =>
  approval === 'approved' || approval === 'rejected';

export const deadlineOf = (world: World, { campaignId }: RegistrationRequest) =>
  `${world.campaigns.find(({ id }) => id === campaignId)?.registration[1] ?? ''} 23:59:59`;

function join(world: World, { companyId, dealIds }: RegistrationRequest) {
  for (const dealId of dealIds) {
    world.registrations.push({ id: world.nextId(), companyId, dealId, status: 1, remaining: [100] });
  }
}

/** A company decides on what was put forward for it: on all of the list, or on nothing where one part is refused. */
export function decide(world: World, companyId: number, decisions: readonly Decision[]) {
  const checked = decisions.map(({ id, approval }) => {
    const request = world.registrationRequests.find((one) => one.id === id && one.companyId === companyId);
    if (!request) return refuse('Không tìm thấy yêu cầu đăng ký');
    if (request.approval === 'approved') return refuse('Yêu cầu đã được duyệt trước đó');
    if (deadlineOf(world, request) < world.clock.wall()) return refuse('Đã hết hạn duyệt');
    return { request, approval: isDecision(approval) ? approval : refuse('Trạng thái duyệt không hợp lệ') };
  });
  for (const { request, approval } of checked) {
    // The same request may stand in the list twice.
    if (approval === 'approved' && request.approval !== 'approved') join(world, request);
    request.approval = approval;
  }
}

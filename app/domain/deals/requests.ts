import type { DealTemplate, RegistrationRequest } from './records';
import { decisionEnd } from './timeLeft';

type Id = DealTemplate['id'];

export const dealIds = ({ metadata }: RegistrationRequest): readonly Id[] =>
  (metadata?.temp_data?.items ?? []).map(({ dealTemplate }) => dealTemplate?.id);

/** The requests that a decision about some deals decides: those that ask for nothing else. */
export function requestsAbout(requests: readonly RegistrationRequest[], deals: readonly Id[]) {
  const ids = new Set(deals);
  return requests.filter((request) => {
    const asked = dealIds(request);
    return asked.length > 0 && asked.every((id) => id !== undefined && ids.has(id));
  });
}

/**
 * Why nothing can be decided here about these deals, at a moment in Unix seconds: somebody has done so, the time is over, or
 * a request asks for other deals too, which only the web shows.
 */
export function whyClosed(
  requests: readonly RegistrationRequest[],
  deals: readonly Id[],
  status: 'waiting' | 'rejected',
  now: number,
): 'decided' | 'over' | 'web' {
  const open = requests.filter(
    (request) => request.approval_status === status && dealIds(request).some((id) => deals.includes(id)),
  );
  if (open.length === 0) return 'decided';
  return open.some((request) => decisionEnd(request) >= now) ? 'web' : 'over';
}

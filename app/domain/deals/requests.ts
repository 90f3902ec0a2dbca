import type { DealTemplate, RegistrationRequest } from './records';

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

import { bookingWindow, isRunning } from './bookingWindow';
import { DEAL_TAG } from './codes';
import type { DealRegistration, DealTemplate } from './records';
import { isApproved } from './summary';

/** How a deal goes that the company has joined. */
export interface RegistrationState {
  /** Uses that are left */
  remaining: number;
  tag: string;
  look: 'running' | 'over' | 'else';
}

function lookOf(registration: DealRegistration, now: number): RegistrationState['look'] {
  if (!isApproved(registration)) return 'else';
  if (isRunning(registration.deal_template, now)) return 'running';
  return now > bookingWindow(registration.deal_template).end ? 'over' : 'else';
}

const tags = { running: 'Đang diễn ra', over: 'Đã kết thúc' };

/** Who has left a deal and joined it again has several registrations: the approved one counts. */
export function registrationState(
  { id }: DealTemplate,
  registrationDeals: readonly DealRegistration[],
  now: number,
): RegistrationState | undefined {
  const own = registrationDeals.filter(({ deal_template_id }) => deal_template_id === id);
  const registration = own.find(isApproved) ?? own[0];
  if (!registration) return undefined;
  const look = lookOf(registration, now);
  const remaining = (registration.deal_details ?? []).reduce((sum, { item_info }) => sum + (item_info?.remain ?? 0), 0);
  return { remaining, look, tag: look === 'else' ? (DEAL_TAG[registration.status ?? -1] ?? '') : tags[look] };
}

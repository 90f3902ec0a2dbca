import { DateUtil } from '@/core/dates';
import type { Campaign, RegistrationRequest } from '@/domain/deals';

/** A campaign beside the end of its registration, in Unix seconds; nothing where it has none. */
export interface DatedCampaign extends Campaign {
  endRegistrationDate?: number;
  /** Nobody can join any more. */
  passed: boolean;
}

/** The last second of a day. */
const endOf = (date: string) => DateUtil.unix(`${date.slice(0, 10)} 23:59:59`, 'YYYY-MM-DD HH:mm:ss');

/** Companies may join until the end of the last day. */
export function normalizeCampaignInfo(campaign: Campaign, now = DateUtil.getUnix()): DatedCampaign {
  const last = campaign.end_registration_date;
  const endRegistrationDate = last ? endOf(last) : undefined;
  return { ...campaign, endRegistrationDate, passed: endRegistrationDate !== undefined && now > endRegistrationDate };
}

/** Those that can still be joined come first, the ones that close soonest before the others. The maker's trials are for testers. */
export const campaignsOf = (campaigns: readonly Campaign[], isTester: boolean, now = DateUtil.getUnix()) =>
  campaigns
    .filter(({ name }) => isTester || !/test/i.test(name ?? ''))
    .map((campaign) => normalizeCampaignInfo(campaign, now))
    .sort((a, b) => Number(a.passed) - Number(b.passed) || (a.endRegistrationDate ?? 0) - (b.endRegistrationDate ?? 0));

const campaignId = ({ metadata }: RegistrationRequest) => metadata?.temp_data?.campaign?.id;

/** The campaigns for which something waits for the company's decision, each with the first request of it. */
export function waitingCampaigns(requests: readonly RegistrationRequest[]): ReadonlyMap<number, RegistrationRequest> {
  const waiting = new Map<number, RegistrationRequest>();
  for (const request of requests) {
    const id = campaignId(request);
    if (id !== undefined && !waiting.has(id)) waiting.set(id, request);
  }
  return waiting;
}

/** Where a campaign stands on its way from the first day on which companies may join to the last one. */
export type Registration =
  | { state: 'early' | 'closed' }
  /** So many days are left, today among them. */
  | { state: 'open'; days: number }
  /** Until a moment in Unix seconds */
  | { state: 'lastDay'; end: number };

export function registrationOf(campaign: DatedCampaign, today = DateUtil.getCurrent()): Registration {
  const { start_registration_date: first = '', end_registration_date: last = '', endRegistrationDate } = campaign;
  const lastDay = last.slice(0, 10);
  if (today === lastDay && endRegistrationDate) return { state: 'lastDay', end: endRegistrationDate };
  if (today > lastDay) return { state: 'closed' };
  return today < first.slice(0, 10) ? { state: 'early' } : { state: 'open', days: DateUtil.diff(lastDay, today) };
}

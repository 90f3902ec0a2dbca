import { isRunning } from './bookingWindow';
import { DEAL_STATUS } from './codes';
import type { DealRegistration, DealTemplate } from './records';

interface Deals {
  deals: readonly DealTemplate[];
  registrationDeals: readonly DealRegistration[];
  /** Nothing takes the deals of all campaigns. */
  campaignId?: number | string;
}

/** How far a company takes part in a campaign. */
export interface CampaignSummary {
  approvedDeals: number;
  totalInProgressDeals: number;
  campDeals: number;
  mustRegistrationDeals: readonly DealTemplate[];
  signedMustRegistrationDeals: number;
}

export const isMandatory = ({ seller_condition }: DealTemplate) =>
  seller_condition?.is_must_registration_all_deal === true;

export const isApproved = ({ status }: { status?: number }) => status === DEAL_STATUS.APPROVED;

/** Counts the deals at a moment, in Unix seconds. */
export function getSummary({ deals, registrationDeals, campaignId }: Deals, now: number): CampaignSummary {
  const id = Number(campaignId);
  const counts = (one: DealTemplate | DealRegistration) => isApproved(one) && (!id || one.campaign_deal_id === id);
  const offered = deals.filter(counts);
  const joined = registrationDeals.filter(counts);
  const mandatory = offered.filter(isMandatory);
  const ids = new Set(mandatory.map((deal) => deal.id));
  return {
    approvedDeals: joined.length,
    totalInProgressDeals: joined.filter(({ deal_template }) => isRunning(deal_template, now)).length,
    campDeals: offered.length,
    mustRegistrationDeals: mandatory,
    signedMustRegistrationDeals: joined.filter(({ deal_template_id }) => ids.has(deal_template_id)).length,
  };
}

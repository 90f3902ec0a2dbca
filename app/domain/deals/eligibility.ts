import type { SellerCondition } from './records';

/** Which conditions a company meets. What the maker earns is never judged. */
export interface Eligibility {
  isRvMainValue: boolean;
  isTotalPenaltyScore: boolean;
  isEligible: boolean;
}

/**
 * Whether a company with this rating and incident score may join. Nothing as long as one of them is not known. A
 * condition that a campaign does not name is met by nobody.
 */
export function judge(condition: SellerCondition = {}, rating?: number, score?: number): Eligibility | undefined {
  if (rating === undefined || score === undefined) return undefined;
  const { min_company_rating: least = Infinity, max_penalty_score: most = -Infinity } = condition;
  const isRvMainValue = rating >= least;
  const isTotalPenaltyScore = score <= most;
  return { isRvMainValue, isTotalPenaltyScore, isEligible: isRvMainValue && isTotalPenaltyScore };
}

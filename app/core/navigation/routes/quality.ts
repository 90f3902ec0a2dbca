import type { DateRange } from '@/domain/dates';
import type { Campaign, CampaignSummary, DealListType, DealRegistration, DealTemplate } from '@/domain/deals';
import type { ReviewFilter } from '@/domain/quality';
import type { Screen } from './screen';

/** The chips of the filter, which the list has counted already. */
interface ReviewChips {
  priorities: readonly { status: number; title: string }[];
  clusters: readonly { star: number; title: string }[];
}

/** A campaign, and what the company has registered of it. */
interface CampaignData {
  info: Campaign;
  registrationDeals: readonly DealRegistration[];
}

/** Incidents, reviews and campaigns. */
export interface QualityScreens {
  /** How the company's incidents stand; any day names the half month whose figures are shown. */
  Efficiency: Screen<{ date: string }>;
  /** The incidents of the half month that holds the date, at first those of one type: its id is the metric. */
  Problem: Screen<{ date: string; metric: string }>;
  ProblemSearch: Screen;
  /** Opens on the figures (0) or on the reviews (1). */
  Ranking: Screen<{ index: number }>;
  ReviewClassifier: Screen<ReviewFilter & ReviewChips, ReviewFilter>;
  ReviewTimer: Screen<{ timer: DateRange }, DateRange>;
  /** Opens on the deals that the company has not registered (0), has registered (1), or is to decide on (2). */
  Campaign: Screen<{ campaignId: number; defaultIndex: number }>;
  CampaignReview: Screen<{
    type: 'waiting' | 'rejected';
    array: readonly DealTemplate[];
    data: CampaignData & { summary: CampaignSummary };
  }>;
  Deal: Screen<{ deal: DealTemplate; data: CampaignData; type: DealListType }>;
}

import type { Planned } from './screen';

/** Incidents, reviews and campaigns. */
export interface QualityScreens {
  Efficiency: Planned;
  Problem: Planned;
  ProblemSearch: Planned;
  Ranking: Planned;
  ReviewClassifier: Planned;
  ReviewTimer: Planned;
  Campaign: Planned;
  CampaignReview: Planned;
  Deal: Planned;
}

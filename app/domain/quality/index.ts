export {
  bandOf,
  daysLeft,
  penaltyNames,
  penaltyOf,
  stretchesOf,
  type Penalty,
  type ScoreBand,
  type Stretch,
} from './bands';
export { ALL, isChosen, toggleWithAll } from './choice';
export { filterFunc, incidentTypes, totalLevelIterateeFunc, type Incident, type IncidentType } from './incidents';
export { computeMetrics, createTotalLevels, levelOf, scoreOf, type PeriodScore } from './score';
export {
  ALL_TYPES,
  countOf,
  nextOrder,
  severities,
  severitiesOf,
  shownIncidents,
  ticketCodes,
  type IncidentFilter,
  type SeverityOrder,
} from './list';
export {
  askedCode,
  countFilters,
  criteria,
  firstReviewFilter,
  ReplyState,
  replyChips,
  reviewParameters,
  reviewsIn,
  starChips,
  wholeRange,
  type Criterion,
  type Review,
  type ReviewFilter,
  type ReviewReply,
} from './reviews';

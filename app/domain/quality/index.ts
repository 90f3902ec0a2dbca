export { bandOf, daysLeft, penaltyNames, penaltyOf, type Penalty, type ScoreBand } from './bands';
export { ALL, isChosen, toggleWithAll } from './choice';
export { filterFunc, incidentTypes, totalLevelIterateeFunc, type Incident, type IncidentType } from './incidents';
export { computeMetrics, createTotalLevels, scoreOf, type PeriodScore } from './score';

export { penaltyAfter, PenaltyTable } from './score/PenaltyTable';
export { percentText, ScoreBox } from './score/ScoreBox';
export { scoreColors } from './score/scoreColors';
export { RatingPage } from './overview/RatingPage';
export { Urgent } from './overview/Urgent';

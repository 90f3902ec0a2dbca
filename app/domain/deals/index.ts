export type * from './records';
export { decisionEnd, hoursLeft, timeLeft } from './timeLeft';

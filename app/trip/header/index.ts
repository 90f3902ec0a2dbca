export { HeaderLines } from './HeaderLines';
export { TripHeaderTitle, tripHeader, tripHeaderOf } from './TripHeaderTitle';
export { TripTargetTitle } from './TripTargetTitle';

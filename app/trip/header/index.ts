export { HeaderLines } from './HeaderLines';
export { TripHeaderTitle, tripHeader } from './TripHeaderTitle';
export { TripTargetTitle } from './TripTargetTitle';

export { default } from './TripDiagram';

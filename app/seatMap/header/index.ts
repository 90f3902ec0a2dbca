export { KWBSessionPicker } from './KWBSessionPicker';
export { TripDiagramBackButton, TripDiagramHeaderRight, TripDiagramTitle } from './TripDiagramHeader';

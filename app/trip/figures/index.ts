export { useOfficeSales, type OfficeSales } from './sales';
export { SeatRing } from './SeatRing';
export { TripFigures } from './TripFigures';

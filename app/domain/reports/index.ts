export {
  barsOfChart,
  numberOfChart,
  SLICES,
  slicesOfChart,
  stacksOfChart,
  unitOf,
  type ChartColumns,
  type ChartRows,
  type ChartUnit,
  type NumberFigures,
  type Point,
  type Slice,
  type Stack,
} from './charts';
export { chosenDays, daysBeforeRange, daysNow, daysText, offeredRanges, storedDays, type ChosenDays } from './ranges';
export {
  campaignsOf,
  normalizeCampaignInfo,
  registrationOf,
  waitingCampaigns,
  type DatedCampaign,
  type Registration,
} from './campaigns';
export { gradeOf, profileOf, sharesOf, stars, type Category, type Grade, type Profile } from './profile';
export { numberIn, sumOf, type ReportRow } from './rows';
export { routeSales, seatSales, timeUntil, tripSales, type RouteSales, type SeatSales, type TripSales } from './seats';
export { todoParameters, type Todo } from './todo';

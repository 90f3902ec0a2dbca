export {
  allowedTripActions,
  changesOf,
  isTripActionGranted,
  isTripLocked,
  isTripOpenTo,
  type TripAction,
} from './actions';
export { arrivalOf, pickUpAt, soldFrom } from './arrival';
export {
  assignments,
  broughtBy,
  busFields,
  busOn,
  changedCrew,
  crewChange,
  crewOn,
  givenTo,
  isGiven,
  planIn,
  staffFor,
  templateFields,
  vehicleFields,
  withOwn,
  type Assignment,
  type Bus,
  type Crew,
  type CrewRole,
  type Given,
  type GivenFields,
  type SeatPlan,
  type Staffing,
} from './assignments';
export { capacityOf, type Capacity } from './capacity';
export {
  cardsOf,
  keepCards,
  pickerRows,
  routeCard,
  rowsOf,
  type BoardRow,
  type PickerRow,
  type TripCard,
} from './cards';
export { isPastDeparture, minutesSinceDeparture, wallClock } from './clock';
export { crewFields, TeamInfoUtil, type CrewMember } from './crew';
export { departureTimes, type DepartureTime } from './departureTimes';
export { buildDay, type Day, type DayRights } from './day';
export { missingForDeparture } from './departure';
export {
  classifierRule,
  defaultClassifier,
  defaultPickerFilter,
  NOT_ASSIGNED,
  pickerRule,
  statusesOfBoard,
  withoutCompany,
  type Grouping,
  type RouteGroup,
  type TripClassifier,
  type TripPickerFilter,
} from './filter';
export {
  percentOf,
  tripFigures,
  type BoardingFigures,
  type SeatFigures,
  type StretchFigures,
  type TripFigures,
} from './figures';
export { buildParamTrip, findAgain, isSameBus, isSameTrip, tripKey, tripOfTicket, type TripIdentity } from './identity';
export { readOfficeSales, sellerName, type OfficeSale } from './officeSales';
export { auditForm, auditMessage, type AuditSource, type OnlineChange } from './onlineAudit';
export { buildFareInfo, type QuickDiscount } from './quickDiscounts';
export { returnJourney } from './roundTrips';
export { hasPassed, plateOf, routeMessage, shownTrip, type Fleet, type ShownTrip, type TimeTone } from './shown';
export { saleStateOf, type SaleState } from './saleState';
export { toStatistic, type OccupancyStatistic } from './statistics';
export { convertTime, isBetween, isFixed, isStatus, parseStatus, toTime } from './status';
export {
  isLockedOnline,
  onlineSeats,
  readSummary,
  seatLockOffer,
  totalOf,
  type AgentSale,
  type OnlineSeats,
  type SeatState,
  type TripSummary,
} from './summary';

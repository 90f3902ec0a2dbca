export { parseTypeOfChart } from './chartTitles';
export {
  chooseRoute,
  chooseTrip,
  followTrip,
  fromNow,
  returnJourney,
  routesSoldWith,
  runsBetween,
  withStageTimes,
} from './choice';
export { isPastDeparture, minutesSinceDeparture, wallClock } from './clock';
export { holds } from './conditions';
export { crewFields, TeamInfoUtil, type CrewMember } from './crew';
export { buildDay, type Day, type DayRights } from './day';
export { buildParamTrip, isSameTrip, tripKey, tripOfTicket, type TripIdentity } from './identity';
export { parseStatusOfRequest } from './loginRequests';
export { popupToShow, type Popup, type PopupButton } from './popups';
export { buildFareInfo, type QuickDiscount } from './quickDiscounts';
export { toStatistic, type OccupancyStatistic } from './statistics';
export { convertTime, isBetween, isStatus, parseStatus, toTime } from './status';

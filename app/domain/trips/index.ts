export { isPastDeparture, minutesSinceDeparture, wallClock } from './clock';
export { crewFields, TeamInfoUtil, type CrewMember } from './crew';
export { departureTimes, type DepartureTime } from './departureTimes';
export { buildDay, type Day, type DayRights } from './day';
export { buildParamTrip, isSameTrip, tripKey, tripOfTicket, type TripIdentity } from './identity';
export { buildFareInfo, type QuickDiscount } from './quickDiscounts';
export { returnJourney } from './roundTrips';
export { toStatistic, type OccupancyStatistic } from './statistics';
export { convertTime, isBetween, isStatus, parseStatus, toTime } from './status';

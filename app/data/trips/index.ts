export { openCancelled } from './openLists';
export { openOnMap, showOnMap, usualGrouping, WaitingForMap, type MapRequest } from './openOnMap';
export { openForSale, openSessionTrip, stopsOf, tellUnreachable, type SessionTrip, type WantedTrip } from './openTrip';
export { followWork, workOnTrip } from './workOnTrip';
export { openTripUnit, tripUnitTabs, type TripUnitTab } from './openTripUnit';
export { changeTrip, reloadTrip, tripNow, writeTrip, type TripOutcome } from './writeTrip';
export { lockSeats, reportOnline, sellOnline, writeNote } from './writeSelling';
export { readTripSummary } from './tripSummary';

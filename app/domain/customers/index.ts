export { areCustomersHidden } from './hidden';
export { isServedBy, placeOf, type JourneyEnd, type Place } from './places';
export { toDropOffSection, toPickUpSection, type PassengerSection } from './sections';

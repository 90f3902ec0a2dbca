export { areCustomersHidden } from './hidden';
export { placeOf, type JourneyEnd, type Place } from './places';
export { toDropOffSection, toPickUpSection, type PassengerSection } from './sections';

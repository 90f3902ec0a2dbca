import type { Screen } from './screen';

/** Passengers of a trip, and the search for them. */
export interface PassengerScreens {
  /** How far around today it looks: so many days, or months. */
  Search: Screen<{ countDate: number; countMonth: number }>;
  TripEir: Screen;
  TripStatistic: Screen;
  Boarding: Screen;
}

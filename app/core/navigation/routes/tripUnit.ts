import type { CrewLimits, Endpoint, Screen } from './screen';

/** What the service record of the trip unit holds for its tabs. */
export interface UnitParam extends CrewLimits {
  /** Told of changes of online selling: by a message, and by an entry in a web form. */
  webhook: Endpoint;
  sheet: Endpoint;
  /** Told of quick discounts: with a picture, a message and an entry in a web form. */
  imgbb: Endpoint;
  slack: Endpoint;
  form: Endpoint;
}

/** The workspace of a trip. */
export interface TripUnitScreens {
  TripUnit: Screen<UnitParam>;
}

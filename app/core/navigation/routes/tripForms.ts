import type { CrewLimits, Nothing, Screen } from './screen';
import type { UnitParam } from './tripUnit';

/** What is known of a trip before it is added. */
interface NewTripParam {
  routeId: string;
  dateId: string;
  templateId: string;
  /** A plate */
  licenseId: string;
  driverId: string;
  assistantId: string;
}

interface EditTripParam {
  /** With "time" in it, the form moves the trip to another time. */
  fields: readonly string[];
}

/** Forms about a trip. */
export interface TripFormScreens {
  TripEnhance: Screen<CrewLimits, boolean>;
  TripIntensify: Screen<CrewLimits & NewTripParam, boolean>;
  TripDetail: Screen<CrewLimits & EditTripParam, boolean>;
  TripInfo: Screen<CrewLimits & EditTripParam, boolean>;
  /** Makes a discount for the trip worked on, or shows one that it has. */
  TripDiscount: Screen<{ mode: 'create' | 'detail'; campaignId: string } & Pick<UnitParam, 'imgbb' | 'slack' | 'form'>>;
  /** The charter contract of the session trip; it answers when one was written. */
  TripContract: Screen<Nothing, boolean>;
  TripContractCancel: Screen<Nothing, boolean>;
  /** Offers the service that knows where buses are. */
  TripGps: Screen;
  /** A bus on the map: its plate as positions know it, and where it was seen last. */
  TripTracking: Screen<{ bks: string; latitude: number; longitude: number }>;
}

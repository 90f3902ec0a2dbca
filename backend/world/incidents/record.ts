/** Something that went wrong for a passenger, as the maker's support has noted it in its tracker. */
export interface Incident {
  companyId: number;
  key: string;
  /** The tracker's number of the type, and the path on which it stands there. */
  type: string;
  path: string;
  /** How severe it was, 1 to 5. The tracker gives some as texts. */
  level: number | string;
  routeId: number;
  routeName: string;
  /** The departure, wall time */
  leaves: string;
  story: string;
  /** Several stand with commas between them. */
  ticketCodes: string;
  name: string;
  phone: string;
}

/** The incidents of half a month, and the day up to which it is known what happened. */
export interface Happened {
  until: string;
  incidents: readonly Incident[];
}

/** Every event of the app and what it carries. Remote records may name any of them. */
export interface AppEvents {
  SYNC_COMPANY: void;
  SYNC_CONFIG: void;
  SYNC_JS_CONFIG: void;
  SYNC_SYSTEM_CONFIG: void;
  SYNC_SERVICE: void;
  SYNC_TEMPLATE: void;
  SYNC_SEAT: void;
  SYNC_MEMBER: void;
  SYNC_VEHICLE: void;
  SYNC_PAYMENT: void;
  SYNC_REASON: void;
  SYNC_OFFICE: void;
  SYNC_AGENT: void;
  SYNC_SHIFT: void;
  SYNC_AREA: void;
  SYNC_AREA_WITH_ALIAS: void;
  SYNC_COMPANY_INFO: void;
  SYNC_UNSEEN_NOTIFICATION: { count: number };
  SYNC_NOTIFICATION: void;
  SYNC_COMPLETE: void;

  SOCKET_CHANNEL_TRIP: void;
  SOCKET_CHANNEL_BOOKING_POST: void;
  SOCKET_CHANNEL_BOOKING_PUT: void;
  /** the live connection is back after a gap: the services can be reached again */
  SOCKET_RECONNECTED: void;

  TAB_HOME: void;
  RETARGET_APPLICATION: void;
  TAB_HOME_MENU: void;
  TAB_ONLINE: number | string;
  TAB_TRIP_EIR: number | string;
  TAB_TRIP_UNIT: number | string;

  /** how the focused tickets are gathered: "code" or "phone" */
  SYNC_DIAGRAM: string;
  /** a seat key */
  FOCUS_TICKET: string;
  RESTORE_TICKET: void;
  FOCUS_TRIP_MANAGE: void;
  LOAD_CODES: string[];
  LOAD_TICKET: {
    codes: string[];
    mode: string;
    totalPaidSeats: number;
    totalBookedSeats: number;
    seatByCodes: Record<string, unknown>;
  };
  LOAD_TRIP_SUMMARY: { codes: string[]; mode: string; checkingSeat: unknown };

  REFRESH_OVERALL: void;
  REFRESH_RANKING: void;
  REFRESH_CAMPAIGN: void;
  TAB_CAMPAIGN: number | string;
}

export type EventName = keyof AppEvents;

/** The names as they arrive in remote texts; the record makes the compiler ask for every one of them. */
const names: Record<EventName, true> = {
  SYNC_COMPANY: true,
  SYNC_CONFIG: true,
  SYNC_JS_CONFIG: true,
  SYNC_SYSTEM_CONFIG: true,
  SYNC_SERVICE: true,
  SYNC_TEMPLATE: true,
  SYNC_SEAT: true,
  SYNC_MEMBER: true,
  SYNC_VEHICLE: true,
  SYNC_PAYMENT: true,
  SYNC_REASON: true,
  SYNC_OFFICE: true,
  SYNC_AGENT: true,
  SYNC_SHIFT: true,
  SYNC_AREA: true,
  SYNC_AREA_WITH_ALIAS: true,
  SYNC_COMPANY_INFO: true,
  SYNC_UNSEEN_NOTIFICATION: true,
  SYNC_NOTIFICATION: true,
  SYNC_COMPLETE: true,
  SOCKET_CHANNEL_TRIP: true,
  SOCKET_CHANNEL_BOOKING_POST: true,
  SOCKET_CHANNEL_BOOKING_PUT: true,
  SOCKET_RECONNECTED: true,
  TAB_HOME: true,
  RETARGET_APPLICATION: true,
  TAB_HOME_MENU: true,
  TAB_ONLINE: true,
  TAB_TRIP_EIR: true,
  TAB_TRIP_UNIT: true,
  SYNC_DIAGRAM: true,
  FOCUS_TICKET: true,
  RESTORE_TICKET: true,
  FOCUS_TRIP_MANAGE: true,
  LOAD_CODES: true,
  LOAD_TICKET: true,
  LOAD_TRIP_SUMMARY: true,
  REFRESH_OVERALL: true,
  REFRESH_RANKING: true,
  REFRESH_CAMPAIGN: true,
  TAB_CAMPAIGN: true,
};

export const isEventName = (name: string): name is EventName => Object.hasOwn(names, name);

/** Requests to a screen that may still be opening: the last one waits a little for its listener. */
export const waitingEvents: ReadonlySet<EventName> = new Set<EventName>([
  'SYNC_DIAGRAM',
  'FOCUS_TICKET',
  'RESTORE_TICKET',
  'TAB_ONLINE',
  'TAB_TRIP_EIR',
  'TAB_TRIP_UNIT',
  'TAB_CAMPAIGN',
]);

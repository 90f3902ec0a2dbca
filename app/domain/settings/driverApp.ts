import type { Settings } from '@/domain/company';
import { chosenOf } from './chosen';
import { groupsIn, storedGroups, type DisplayOrderItem } from './passengerGroups';

/** Names under which switches of the drivers' app are stored. */
const flags = [
  'DISPLAY_THE_GUEST_NAME_FIELD',
  'NAME_REQUIRED',
  'DISPLAY_PHONE_NUMBER_FIELD',
  'PHONE_NUMBER_REQUIRED',
  'ENTER_SURCHARGE',
  'ENTER_SURCHARGE_PICK_UP',
  'ENTER_SURCHARGE_DROP_OFF',
  'ENTER_SALE',
  'ALLOW_TO_VIEW_BRANCH_STATISTICS',
  'REQUIRE_CALLING_NOTE',
  'AUTOMATIC_ADD_PREFIX_TO_PHONE',
  'ALLOW_USER_MAPS',
] as const;

export type DriverFlag = (typeof flags)[number];

/** Addresses are typed, or chosen from a list. */
const addressEntries = [2, 1] as const;
/** Passengers by address, by area and address, or by stop and address. */
const groupings = [1, 2, 3] as const;

/** What drivers see and may do in their app. */
export interface DriverApp extends Record<DriverFlag, boolean> {
  /** Switches that the company does not have. */
  missing: readonly DriverFlag[];
  ENTER_PICK_UP_DROP_OFF: (typeof addressEntries)[number] | undefined;
  DISPLAY_LIST_GROUP_PASSENGER: (typeof groupings)[number] | undefined;
  phonePrefix: string;
  /** Minutes before departure from which the passenger list is shown */
  beforeDepartureTimeLimit: string;
  /** The trips of so many minutes before now, and after */
  beforeMinutes: string;
  afterMinutes: string;
  displayOrderRule: readonly DisplayOrderItem[];
}

const textOf = (stored: unknown) => (typeof stored === 'string' || typeof stored === 'number' ? String(stored) : '');

export function driverAppOf(stored: Settings = {}): DriverApp {
  const [beforeMinutes = '', afterMinutes = ''] = textOf(stored.WATCH_TRIP_LIMIT).split('|');
  return {
    ...(Object.fromEntries(flags.map((name) => [name, Number(stored[name]) === 1])) as Record<DriverFlag, boolean>),
    missing: flags.filter((name) => stored[name] === undefined),
    ENTER_PICK_UP_DROP_OFF: chosenOf(addressEntries, stored.ENTER_PICK_UP_DROP_OFF),
    DISPLAY_LIST_GROUP_PASSENGER: chosenOf(groupings, stored.DISPLAY_LIST_GROUP_PASSENGER),
    phonePrefix: textOf(stored.AUTOMATIC_ADD_PREFIX_TO_PHONE_VALUE),
    beforeDepartureTimeLimit: textOf(stored.DISPLAY_LIST_BEFORE_DEPARTURE_TIME),
    beforeMinutes,
    afterMinutes,
    displayOrderRule: groupsIn(textOf(stored.SELECTION_AND_ORDER_DISPLAY)),
  };
}

type Written = Readonly<Record<string, unknown>>;

/** A text is written as it is typed; one that was never entered stays out. */
const entered = (name: string, stored: Settings, text: string): Written =>
  text || stored[name] != null ? { [name]: text } : {};

/** The whole group. What the user has not touched goes back as it came, also what the form does not know. */
export function driverAppBody(stored: Settings, changed: Partial<DriverApp>): Settings {
  const values = { ...driverAppOf(stored), ...changed };
  const choices = ['ENTER_PICK_UP_DROP_OFF', 'DISPLAY_LIST_GROUP_PASSENGER'] as const;
  const turned = flags.filter((name) => changed[name] !== undefined);
  const chosen = choices.filter((name) => changed[name] !== undefined);
  return {
    ...stored,
    ...Object.fromEntries(turned.map((name) => [name, changed[name] ? 1 : 0])),
    ...Object.fromEntries(chosen.map((name) => [name, changed[name]])),
    ...entered('AUTOMATIC_ADD_PREFIX_TO_PHONE_VALUE', stored, values.phonePrefix),
    ...entered('DISPLAY_LIST_BEFORE_DEPARTURE_TIME', stored, values.beforeDepartureTimeLimit),
    WATCH_TRIP_LIMIT: `${values.beforeMinutes}|${values.afterMinutes}`,
    SELECTION_AND_ORDER_DISPLAY: storedGroups(values.displayOrderRule),
  };
}

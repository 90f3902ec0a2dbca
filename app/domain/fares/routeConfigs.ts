/*
 * Picks the rules that concern a trip and puts the one that governs it first. A rule has to pass
 * every entry of the tests list, which holds it against the filter and the given time. The
 * survivors are reduced to a RuleRank and sorted by compareRanks, which takes that neutral shape
 * so that rules with other field names can be ordered the same way. Filtering makes a new array,
 * so the sort leaves the caller's list as it was.
 */
import { DateUtil } from '@/core/dates';
import { isInWindow, isOnWeekday } from './timetable';

type Value = string | number;

/** What a rule does to the trips of a route. */
export const RouteConfigType = {
  SOLD_OUT: 1,
  ONLINE_TICKET: 2,
  ONLINE_TICKET_NO_SEAT: 3,
  ONLINE_TICKET_NO_SEAT_NO_PAYMENT: 3,
  OFFLINE_TICKET: 4,
  HIDDEN_ON_FE: 9,
  PURCHASE_IN_ADVANCE: 11,
  UPDATING_FARE: 13,
  SALE_OF_DEPOSIT_TICKET: 19,
  HIDDEN_ON_OPX: 33,
  SUSPENSION: 78,
} as const;

export interface RouteConfig {
  XStatus?: Value;
  XTypeId?: Value;
  XTripId?: Value;
  /** First and last day, as instants in UTC. */
  XDate?: string;
  ZDate?: string;
  ActiveDate?: string;
  InactiveDate?: string;
  DateOfWeek?: unknown;
  DateOfWeekValue?: Value;
  TripType?: Value;
  /** Times joined by "|". */
  ListTimes?: string;
  FromTime?: string;
  ToTime?: string;
  /** Times joined by "~". */
  ExceptTime?: string;
  /** Minutes before departure. */
  UnlockSaleTime?: number;
  /** Stretches "from-to" joined by "|". */
  ListStopPoints?: string;
  IsPriority?: number;
  IsPrgCDate?: Value;
  IsPrgUDate?: Value;
}

/** What a rule must concern; what is left out is not asked. */
export interface RouteFilter {
  status?: Value;
  types?: Value | readonly Value[];
  /** "YYYY-MM-DD"; today when left out. */
  activeDate?: string;
  enhanceTrip?: number;
  tripId?: Value;
  tripDate?: string;
  tripTime?: string;
  fromId?: Value;
  toId?: Value;
  departed?: boolean;
}

type Test = (config: RouteConfig, filter: RouteFilter, now: number) => boolean;

/**
 * Ids arrive as numbers or as text, so 12 and "12" have to count as equal.
 */
const isSame = (a?: Value, b?: Value) => String(a) === String(b);
const typeOf = (config: RouteConfig) => Number(config.XTypeId);
/**
 * Blanks go before the split, so "07:00 | 08:00" gives two clean times. An absent list gives one
 * empty entry, not an empty array.
 */
const entries = (packed = '', separator = '|') => packed.replace(/\s/g, '').split(separator);
const utcDay = (instant: string) => new Date(instant).toISOString().slice(0, 10);

/**
 * ExceptTime is looked at for rules of these types only; on others it has no effect.
 */
const exceptable: readonly number[] = [
  RouteConfigType.SOLD_OUT,
  RouteConfigType.UPDATING_FARE,
  RouteConfigType.SALE_OF_DEPOSIT_TICKET,
];
/**
 * Both names for type 3 are covered here, as they share the number.
 */
const soldOnline: readonly number[] = [RouteConfigType.ONLINE_TICKET, RouteConfigType.ONLINE_TICKET_NO_SEAT];

/**
 * Exceptions win over everything else. Without a TripType only the list counts, and its entry
 * "enhance" stands for any reinforcement trip. With a TripType a listed time is enough, then the
 * window is tried.
 */
function servesTime(config: RouteConfig, { tripTime = '', enhanceTrip }: RouteFilter): boolean {
  const time = tripTime.replace(/\s/g, '');
  const { TripType, ListTimes, FromTime, ToTime, ExceptTime } = config;
  if (ExceptTime && exceptable.includes(typeOf(config)) && entries(ExceptTime, '~').includes(time)) return false;
  const listed = entries(ListTimes);
  if (!TripType) return !ListTimes || listed.includes(time) || (Boolean(enhanceTrip) && listed.includes('enhance'));
  if (listed.includes(time)) return true;
  // With neither bound set, a rule that has a list has already failed to match it, so only a rule
  // without a list serves the time. A single missing bound takes the default of isInWindow.
  return FromTime || ToTime ? isInWindow(time, FromTime || undefined, ToTime || undefined) : !ListTimes;
}

/**
 * All of these must hold, so their order does not change the result. Dates in the form
 * "YYYY-MM-DD" are compared as text, which sorts them by day. For reinforcements, TripType 2
 * answers a non-zero enhanceTrip and 1 answers zero.
 */
const tests: readonly Test[] = [
  (config, { status }) => status === undefined || isSame(config.XStatus, status),
  (config, { types = [] }) => {
    const asked = [types].flat();
    return asked.length === 0 || asked.some((type) => Number(type) === typeOf(config));
  },
  ({ ActiveDate, InactiveDate }, { activeDate }, now) => {
    const day = activeDate ?? DateUtil.convert(new Date(now).toISOString());
    return (
      !(ActiveDate && day < DateUtil.convert(ActiveDate)) && !(InactiveDate && day > DateUtil.convert(InactiveDate))
    );
  },
  ({ TripType }, { enhanceTrip }) =>
    enhanceTrip === undefined || !TripType || Number(TripType) === (enhanceTrip ? 2 : 1),
  (config, { tripId }) => !tripId || isSame(config.XTripId, tripId),
  ({ XDate, ZDate, DateOfWeek, DateOfWeekValue }, { tripDate }) =>
    !tripDate ||
    (!(XDate && tripDate < utcDay(XDate)) &&
      !(ZDate && tripDate > utcDay(ZDate)) &&
      isOnWeekday(tripDate, DateOfWeek, DateOfWeekValue)),
  (config, filter) => !filter.tripTime || servesTime(config, filter),
  ({ UnlockSaleTime }, { tripDate, tripTime, activeDate }, now) => {
    if (!UnlockSaleTime || !tripDate || !tripTime) return true;
    const moment = activeDate ? DateUtil.millisecond(activeDate) : now;
    // With UnlockSaleTime 60 and a trip at 11:00 the rule holds from 10:00 on, that minute
    // included. A given activeDate takes the place of the current time.
    return moment >= DateUtil.millisecond(`${tripDate} ${tripTime}`, 'YYYY-MM-DD HH:mm') - UnlockSaleTime * 60_000;
  },
  ({ ListStopPoints }, { fromId, toId }) =>
    !fromId || !toId || !ListStopPoints || entries(ListStopPoints).includes(`${fromId}-${toId}`),
  (config, { departed }) => !departed || !soldOnline.includes(typeOf(config)),
];

/**
 * Sorts descending, and a missing value counts as empty text, so it comes after a later date.
 */
const newest = (a: Value = '', b: Value = '') => (a === b ? 0 : a > b ? -1 : 1);
const leads = (a: boolean, b: boolean) => Number(b) - Number(a);

/** What decides which of several rules governs a trip. */
export interface RuleRank {
  type: number;
  /** 2 leads always, 1 among rules of its type. */
  priority?: Value;
  hasEnd: boolean;
  created?: Value;
  updated?: Value;
}

/**
 * Each step speaks only when the ones before it give 0 or false. Once the first line ties and a
 * has priority 2, b has it too, so the creation dates can be compared. The smaller type number
 * goes before priority 1, which therefore leads only within a type.
 */
export const compareRanks = (a: RuleRank, b: RuleRank) =>
  leads(a.priority === 2, b.priority === 2) ||
  (a.priority === 2 && newest(a.created, b.created)) ||
  a.type - b.type ||
  leads(a.priority === 1, b.priority === 1) ||
  leads(a.hasEnd, b.hasEnd) ||
  newest(a.updated, b.updated);

const rankOf = (config: RouteConfig): RuleRank => ({
  type: typeOf(config),
  priority: config.IsPriority,
  hasEnd: Boolean(config.ZDate),
  created: config.IsPrgCDate,
  updated: config.IsPrgUDate,
});

/** The rules that concern a trip, the strongest first. */
export const filterRouteConfigs = (configs: readonly RouteConfig[], filter: RouteFilter, now: number): RouteConfig[] =>
  configs
    .filter((config) => tests.every((test) => test(config, filter, now)))
    .sort((a, b) => compareRanks(rankOf(a), rankOf(b)));

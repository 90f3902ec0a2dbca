import { DateUtil } from '@/core/dates';
import { JsonUtil } from '@/core/json';
import { isSoldThrough, type ApplyFor } from './channels';
import type { FareConfig, SeatGroup } from './configs';
import { isLastMinute, isPromotionOn, type Occupancy } from './promotions';
import { isInWindow, isOnWeekday } from './timetable';

/** What a configuration must serve; what is left out is not asked. */
export interface FareFilter extends Occupancy {
  /** "YYYY-MM-DD", or the first and the last day of a span of which one has to fit. */
  TripDate?: string | readonly [from: string, to: string];
  /** "HH:mm" */
  TripTime?: string;
  /** 1 for a reinforcement trip. */
  EnhanceTrip?: number;
  AppliedDate?: string;
  SeatTemplate?: string | number;
  Status?: string | number;
  ApplyFor?: ApplyFor;
  ConfigType?: number;
  isApplicableCheckIgnored?: boolean;
}

const isValidOn = ({ start_date, end_date }: FareConfig, date: string) =>
  !(start_date && date < start_date) && !(end_date && date > end_date);

const runsOn = (config: FareConfig, date: string) =>
  isOnWeekday(date, config.date_of_week, config.date_of_week_value) && isValidOn(config, date);

function servesDate(config: FareConfig, asked: FareFilter['TripDate']): boolean {
  if (!asked) return true;
  if (typeof asked === 'string') return runsOn(config, asked);
  const [from, to] = asked;
  for (let date = from; date <= to; date = DateUtil.add(date, 1, 'days')) {
    if (runsOn(config, date)) return true;
  }
  return false;
}

function servesTime(config: FareConfig, { TripTime: time, EnhanceTrip }: FareFilter): boolean {
  if (!time) return true;
  const { times, enhance_trip, enhance_from_time: from, enhance_to_time: to } = config;
  if (times && (String(times) === '0' || String(times).includes(time))) return true;
  const fits = isInWindow(time, from || undefined, to || undefined);
  if (enhance_trip) return fits && EnhanceTrip !== 0;
  return from || to ? fits : !times;
}

const servesKind = ({ trip_type }: FareConfig, { EnhanceTrip }: FareFilter) =>
  EnhanceTrip === undefined || !trip_type || Number(trip_type) === (EnhanceTrip ? 2 : 1);

const isSame = (a: unknown, b: unknown) => String(a) === String(b);

const servesTemplate = (config: FareConfig, { SeatTemplate }: FareFilter) =>
  !SeatTemplate || !config.seat_template || isSame(config.resource_id, SeatTemplate);

function isOn(config: FareConfig, filter: FareFilter, now: number): boolean {
  const { TripDate, TripTime, isApplicableCheckIgnored } = filter;
  if (isApplicableCheckIgnored || !TripDate || !TripTime) return true;
  const date = typeof TripDate === 'string' ? TripDate : TripDate[0];
  return isPromotionOn(config, `${date} ${TripTime}`, now, filter);
}

const serves = (config: FareConfig, filter: FareFilter, now: number) =>
  (!filter.ConfigType || config.type === filter.ConfigType) &&
  servesDate(config, filter.TripDate) &&
  (!filter.AppliedDate || isValidOn(config, filter.AppliedDate)) &&
  servesKind(config, filter) &&
  servesTime(config, filter) &&
  servesTemplate(config, filter) &&
  (!filter.ApplyFor || isSoldThrough(config.apply_for, filter.ApplyFor)) &&
  (filter.Status === undefined || isSame(config.status, filter.Status)) &&
  isOn(config, filter, now);

/** What decides between two configurations, the strongest first; the smaller number wins. */
const ranks: readonly ((config: FareConfig) => number)[] = [
  (config) => (config.type === 1 ? 0 : 1),
  (config) => (config.type === 1 ? Number(config.apply_for) || 0 : 0),
  (config) => (config.is_priority === 1 ? 0 : 1),
  (config) => (config.end_date ? 0 : 1),
  (config) => (isLastMinute(config) ? 0 : 1),
];

function byRank(a: FareConfig, b: FareConfig): number {
  for (const rank of ranks) {
    const difference = rank(a) - rank(b);
    if (difference !== 0) return difference;
  }
  const [made = '', madeBefore = ''] = [a.created_date, b.created_date];
  return made === madeBefore ? 0 : made > madeBefore ? -1 : 1;
}

const readGroup = ({ seats, ...group }: SeatGroup): SeatGroup => ({
  ...group,
  seats: Array.isArray(seats) ? seats : [],
});

/** The configurations that apply, with the one in force first. */
export const filterFareConfigs = (configs: unknown, filter: FareFilter, now: number): FareConfig[] =>
  JsonUtil.recordsIn<FareConfig>(configs)
    .filter((config) => serves(config, filter, now))
    .map((config) => ({ ...config, groups: JsonUtil.recordsIn<SeatGroup>(config.groups).map(readGroup) }))
    .sort(byRank);

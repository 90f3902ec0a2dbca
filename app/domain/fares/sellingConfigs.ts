import { compareRanks, RouteConfigType, type RuleRank } from './routeConfigs';

type Value = string | number;

/** Says how the trips of a route are sold to online customers, as the service sends it. */
export interface SellingConfig {
  x_trip_id?: Value;
  x_type_id?: Value;
  /** Stretches "from-to" joined by "|"; none for all. */
  list_stop_points?: string | null;
  /** First and last day; a time behind them does not count. */
  x_date?: string | null;
  z_date?: string | null;
  is_priority?: number;
  is_prg_c_date?: Value;
  is_prg_u_date?: Value;
  to_date?: string | null;
}

export interface SellingQuery {
  /** The id of the trip's route. */
  tripId: string;
  fromId: string;
  toId: string;
  date: string;
}

const typeOf = ({ x_type_id }: SellingConfig) => Number(x_type_id);

function appliesTo({ tripId, fromId, toId, date }: SellingQuery) {
  const stretch = `${fromId}-${toId}`;
  return ({ x_trip_id, list_stop_points, x_date, z_date }: SellingConfig) =>
    String(x_trip_id) === tripId &&
    (!list_stop_points || list_stop_points.split('|').includes(stretch)) &&
    (!x_date || date >= x_date.slice(0, 10)) &&
    (!z_date || date <= z_date.slice(0, 10));
}

/** The first of these that is there decides; all but the first of its kind drop out, unless the trip is sold out. */
const deciding: readonly number[] = [
  RouteConfigType.SUSPENSION,
  RouteConfigType.SOLD_OUT,
  RouteConfigType.HIDDEN_ON_FE,
  RouteConfigType.UPDATING_FARE,
  RouteConfigType.SALE_OF_DEPOSIT_TICKET,
];

function withoutRepeats(configs: readonly SellingConfig[]): readonly SellingConfig[] {
  const type = deciding.find((wanted) => configs.some((config) => typeOf(config) === wanted));
  if (type === undefined || type === RouteConfigType.SOLD_OUT) return configs;
  const first = configs.find((config) => typeOf(config) === type);
  return configs.filter((config) => config === first || typeOf(config) !== type);
}

const rankOf = (config: SellingConfig): RuleRank => ({
  type: typeOf(config),
  priority: config.is_priority,
  hasEnd: Boolean(config.to_date),
  created: config.is_prg_c_date,
  updated: config.is_prg_u_date,
});

/** The configurations that concern a trip; the first one governs it. */
export const findSellingConfig = (configs: readonly SellingConfig[], query: SellingQuery): SellingConfig[] =>
  [...withoutRepeats(configs.filter(appliesTo(query)))].sort((a, b) => compareRanks(rankOf(a), rankOf(b)));

const online: readonly number[] = [
  RouteConfigType.ONLINE_TICKET,
  RouteConfigType.ONLINE_TICKET_NO_SEAT,
  RouteConfigType.PURCHASE_IN_ADVANCE,
  RouteConfigType.SALE_OF_DEPOSIT_TICKET,
];

/** Whether online customers can buy seats of a trip that has not left yet. */
export function isSoldOnline(configs: readonly SellingConfig[], query: SellingQuery): boolean {
  const [governing] = findSellingConfig(configs, query);
  return governing !== undefined && online.includes(typeOf(governing));
}

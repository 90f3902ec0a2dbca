import { addDays } from '../clock';
import { HOANG_LAN } from './companies';
import type { Route } from './routes';
import { seatKey, type SeatPlan } from './seatPlans';

const ROUNDING = 5000;

/** What a stretch costs: its share of the way, never less than a quarter of the full fare. */
export function stageFare({ stops, fare }: Route, from: number, to: number): number {
  const kilometres = (start: number, end: number) =>
    stops.slice(start + 1, end + 1).reduce((sum, stop) => sum + stop.kilometres, 0);
  const share = kilometres(from, to) / kilometres(0, stops.length - 1);
  return Math.round((fare * Math.max(share, 0.25)) / ROUNDING) * ROUNDING;
}

interface Group {
  code: string;
  name: string;
  color: string;
  /** What its seats cost above the stage fare. */
  extra: number;
}

const groups: readonly Group[] = [
  { code: 'VIP', name: 'Hàng đầu', color: '#D4380D', extra: 40_000 },
  { code: 'STD', name: 'Ghế thường', color: '#FFFFFF', extra: 0 },
];

type Amount = (route: Route, from: number, to: number) => number;

/** One record for each stretch: stops, amount, and the amount of each group of seats. */
function fareText(route: Route, amountOf: Amount, byGroup: readonly Group[]): string {
  const { stops } = route;
  const records = stops.flatMap((start, from) =>
    stops.slice(from + 1).flatMap((end, index) => {
      const amount = amountOf(route, from, from + 1 + index);
      if (amount === 0) return [];
      const perGroup = byGroup.map(({ code, extra }) => `${code}:${amount + extra}`).join('|');
      return [`${start.placeId}|${end.placeId}|${amount}|đ||${perGroup}`];
    }),
  );
  return ['1', ...records].join('~');
}

export const plainFares = (route: Route) => fareText(route, stageFare, []);

/** The last night bus of this route has no fare configuration at all. */
export const isUnpriced = (route: Route, time: string) => route.id === 30 && time === route.times.at(-1);

const seatGroups = (plan: SeatPlan) =>
  groups.map(({ code, name, color }) => ({
    code,
    name,
    color,
    default: code === 'STD' ? 1 : 0,
    seats: code === 'VIP' ? plan.seats.filter(({ row }) => row === 1).map(seatKey) : [],
  }));

const always = (today: string) => ({
  status: 1,
  start_date: addDays(today, -365),
  end_date: null,
  times: '0',
  date_of_week: 0,
  date_of_week_value: 127,
  trip_type: 0,
  apply_for: 0,
  promotion_type: 'BASIC',
  is_priority: 0,
});

/** Fares (type 1) and discounts (type 2) of a route, for the seat template that the trip runs with. */
export function fareConfigs(route: Route, plan: SeatPlan | undefined, today: string) {
  const hasGroups = route.companyId === HOANG_LAN && plan;
  const base = {
    ...always(today),
    id: route.id * 10 + 1,
    type: 1,
    trip_id: route.id,
    name: `Giá vé ${route.name}`,
    created_date: `${addDays(today, -60)}T02:00:00.000Z`,
    seat_template: plan ? 1 : 0,
    resource_id: plan?.id ?? 0,
    fare_info: fareText(route, stageFare, hasGroups ? groups : []),
    meal_info: fareText(
      route,
      (one, from, to) => (from === 0 && to === one.stops.length - 1 && one.fare > 300_000 ? 35_000 : 0),
      [],
    ),
    groups: hasGroups ? seatGroups(plan) : [],
  };
  if (route.id !== 12) return [base];
  const campaign = {
    ...always(today),
    id: route.id * 10 + 2,
    type: 2,
    trip_id: route.id,
    name: 'Giảm 10% chặng Sài Gòn - Bảo Lộc',
    created_date: `${addDays(today, -5)}T02:00:00.000Z`,
    seat_template: 0,
    resource_id: 0,
    discount_type: 3,
    fare_info: fareText(route, (_, from, to) => (from === 0 && to === 2 ? 10 : 0), []),
    groups: [],
  };
  return [base, campaign];
}

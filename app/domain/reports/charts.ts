import { DateUtil } from '@/core/dates';
import { toPercent } from '@/core/numbers';
import { percentOf } from '@/domain/trips';
import { numberIn, type ReportRow } from './rows';

/** What a column of a chart means. */
export interface ChartUnit {
  key: string;
  unit: string;
  label: string;
}

export interface ChartRows {
  rows: readonly ReportRow[];
  units: readonly ChartUnit[];
}

/** One value with its name. */
export interface Point {
  name: string;
  value: number;
}

const VALUE = 'value';

export const unitOf = ({ units }: ChartRows, metric = VALUE) => units.find(({ key }) => key === metric);

/** A row whose own column holds nothing, or 0, may have its number under the general name. */
const valueIn = (row: ReportRow, metric = VALUE) => numberIn(row, metric) || numberIn(row, VALUE);

const nameIn = (row: ReportRow, nameColumn = '') => String(row.name || row[nameColumn] || '');

export interface ChartColumns {
  /** The column of the values; "value" unless given. */
  metric?: string;
  /** Holds the names of rows that have no `name`. */
  name?: string;
}

const sum = (points: readonly Point[]) => points.reduce((total, { value }) => total + value, 0);

const pointsOf = ({ rows }: ChartRows, { metric, name }: ChartColumns): Point[] =>
  rows.map((row) => ({ name: nameIn(row, name), value: valueIn(row, metric) }));

/** The first points, and all others as one. */
function firstOf(points: readonly Point[], count: number, others: string): Point[] {
  const rest = points.slice(count);
  return [...points.slice(0, count), ...(rest.length > 0 ? [{ name: others, value: sum(rest) }] : [])];
}

export interface Slice extends Point {
  /** Of the whole, in whole per cent. */
  share: number;
}

export const SLICES = 5;

export function slicesOfChart(chart: ChartRows, columns: ChartColumns, others: string): Slice[] {
  const points = pointsOf(chart, columns);
  const whole = sum(points);
  return firstOf(points, SLICES, others).map((point) => ({ ...point, share: percentOf(point.value, whole) }));
}

const BARS = 10;

export const barsOfChart = (chart: ChartRows, columns: ChartColumns, others: string): Point[] =>
  firstOf(pointsOf(chart, columns), BARS, others);

export interface Stack {
  name: string;
  /** One for each series. */
  values: readonly number[];
}

/** Every row as a stack; days are written as the user reads them. */
export const stacksOfChart = ({ rows }: ChartRows, metrics: readonly string[]): Stack[] =>
  rows.map((row) => ({
    name: DateUtil.convertLocal(nameIn(row)) || nameIn(row),
    values: metrics.map((metric) => numberIn(row, metric)),
  }));

/** "new": there was nothing before. */
export type Trend = 'up' | 'down' | 'same' | 'new';

export interface NumberFigures {
  value: number;
  /** In per cent, with its sign. */
  change: number;
  trend?: Trend;
}

function trendOf(now: number, before: number, change: number): Trend | undefined {
  if (change !== 0) return change > 0 ? 'up' : 'down';
  if (now <= 0) return undefined;
  if (before === 0) return 'new';
  return now === before ? 'same' : undefined;
}

/** The sum of a chart, and how it has changed since the days before. */
export function numberOfChart(now: ChartRows, before: ChartRows, columns: ChartColumns = {}): NumberFigures {
  const [value, earlier] = [sum(pointsOf(now, columns)), sum(pointsOf(before, columns))];
  const change = earlier > 0 ? toPercent((value - earlier) / earlier) : 0;
  return { value, change, trend: trendOf(value, earlier, change) };
}

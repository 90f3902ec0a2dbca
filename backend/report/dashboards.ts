/*
 * Keeps the dashboards of each company and answers what their charts show. The handlers that deal
 * with dashboards or chart data start from `ownOf`, which checks the caller's company and narrows
 * the world's dashboards to it. New dashboards and charts are added to the world, and chart data
 * comes from the chart type's own function, run over the days asked for.
 */
import { number, text } from '../http/fields';
import { notFound, refuse } from '../http/refusal';
import { companyOf } from '../http/scope';
import type { UserCall } from '../http/service';
import type { World } from '../world';
import { wallOf } from '../world/clock';
import type { Dashboard } from '../world/company/dashboards';
import { charts } from './charts';

const shown = ({ id, name, position, charts }: Dashboard) => ({ id, name, position, Charts: charts });

/**
 * The list is new but holds the world's own dashboards: a chart pushed onto one of them lasts,
 * while a dashboard pushed onto the list itself would be lost.
 */
const ownOf = ({ world, query, caller }: UserCall) => {
  const companyId = companyOf(caller, query.company_id);
  return { companyId, own: world.dashboards.filter((dashboard) => dashboard.companyId === companyId) };
};

export const dashboards = (call: UserCall) => ownOf(call).own.map(shown);

/** Asking twice makes two. */
export function addDashboard(call: UserCall) {
  const { companyId } = ownOf(call);
  const { world, body } = call;
  const name = text(body.name) || refuse('Thiếu tên bảng số liệu');
  const dashboard = { id: world.nextId(), companyId, name, position: number(body.position), charts: [] };
  world.dashboards.push(dashboard);
  return shown(dashboard);
}

export function addChart(call: UserCall) {
  const { world, body } = call;
  // Searched among the company's own dashboards, so the id of another company's dashboard counts
  // as not found.
  const dashboard = ownOf(call).own.find(({ id }) => id === number(body.dashboard_id)) ?? notFound();
  const chart = {
    id: world.nextId(),
    dashboard_id: dashboard.id,
    name: text(body.name),
    type: number(body.type),
    chart_type: text(body.chart_type),
    status: number(body.status),
    layout: body.layout,
  };
  dashboard.charts.push(chart);
  return chart;
}

/**
 * Turns milliseconds into wall time and keeps the date, the first 10 characters.
 */
const dayOf = (milliseconds: unknown) => wallOf(number(milliseconds)).slice(0, 10);

function typeOf(world: World, type: string) {
  const found = charts[type];
  // Logged before refusing, so that a type which a client asks for in vain can be noticed.
  if (!found) world.log(`No chart type "${type}"`);
  return found ?? notFound();
}

/** What a type of chart means. */
export function chartType({ world, path }: UserCall) {
  // A missing description becomes null because JSON would drop an undefined field.
  const { label, description = null, units } = typeOf(world, path.type ?? '');
  return { label, description, unit: units[0]?.unit };
}

/** The rows of a chart, or of a template, which says itself what its columns mean. `to_date` is the start of the last day. */
export function chartData(call: UserCall) {
  const { world, path, query } = call;
  const { companyId, own } = ownOf(call);
  const days = { world, companyId, from: dayOf(query.from_date), to: dayOf(query.to_date) };
  // With "none" as its id, the request names a chart type directly and needs no saved chart. Its
  // metadata is then a list with one entry for each unit, while a saved chart gets an object that
  // holds the units.
  if (path.id === 'none') {
    const { label, description, units, rows } = typeOf(world, text(query.template_id));
    return { data: rows(days), metadata: units.map((unit) => ({ ...unit, label, description })) };
  }
  const chart = own.flatMap((dashboard) => dashboard.charts).find(({ id }) => id === number(path.id)) ?? notFound();
  // The type is saved as a number, but `typeOf` takes it as text.
  const { units, rows } = typeOf(world, String(chart.type));
  return { data: rows(days), metadata: { units } };
}

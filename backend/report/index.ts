import { fields } from '../http/fields';
import { notFound } from '../http/refusal';
import { companyOf } from '../http/scope';
import type { Service, UserCall } from '../http/service';
import { addChart, addDashboard, chartData, chartType, dashboards } from './dashboards';
import { queries } from './queries';

function answer({ world, caller, path, query }: UserCall) {
  const ask = queries[path.id ?? ''];
  if (!ask) {
    world.log(`No report "${path.id}"`);
    return notFound();
  }
  const where = fields(query.where);
  return { records: ask({ world, companyId: companyOf(caller, where.company_id), where }) };
}

export const reportService: Service = {
  prefix: '/report',
  signedIn: {
    'GET /report/:id/query': answer,
    'GET /dashboard': dashboards,
    'POST /dashboard': addDashboard,
    'POST /chart': addChart,
    'GET /chart/type/:type': chartType,
    'GET /chart/:id/data': chartData,
  },
};

import { AppEnvironment } from '@/core/settings';
import { client, get, post, type Data, type Params } from './endpoint';

/** The rows of a chart, and what their columns mean. */
export interface ChartData extends Data<unknown> {
  metadata?: unknown;
}

/** Report queries by number, and the user's dashboards. */
export const KWBReport = client(
  { baseUrl: AppEnvironment.REPORT_URL },
  {
    getDashboard: get('/dashboard'),
    setDashboard: post('/dashboard?company_id={companyId}'),
    setChart: post('/chart?company_id={companyId}'),
    getInfo: get('/chart/type/{type}', { sends: 'nothing' }),
    getData: get<Params, ChartData>('/chart/{id}/data'),
    getDataV2: get<Params, ChartData>('/chart/none/data'),
    getReport: get<Params, { records?: unknown }>('/report/{id}/query'),
  },
);

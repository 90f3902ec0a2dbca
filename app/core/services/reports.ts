import { AppEnvironment } from '@/core/settings';
import { client, get, post, type Data, type Params } from './endpoint';

/** The rows of a chart, and what their columns mean. */
export interface ChartData extends Data<unknown> {
  metadata?: unknown;
}

/** What a type of chart shows. */
export interface ChartInfo {
  label?: string;
  description?: string | null;
  unit?: string | null;
}

export interface ReportChart {
  id: string | number;
  type: number;
  chart_type: string;
}

/** The charts that the service keeps for a company. */
export interface ReportDashboard {
  id: string | number;
  name: string;
  Charts?: readonly ReportChart[] | null;
}

/** Report queries by number, and the user's dashboards. */
export const KWBReport = client(
  { baseUrl: AppEnvironment.REPORT_URL },
  {
    getDashboard: get('/dashboard'),
    setDashboard: post<Params, ReportDashboard>('/dashboard?company_id={companyId}'),
    setChart: post<Params, ReportChart>('/chart?company_id={companyId}'),
    getInfo: get<Params, ChartInfo>('/chart/type/{type}', { sends: 'nothing' }),
    getData: get<Params, ChartData>('/chart/{id}/data'),
    getDataV2: get<Params, ChartData>('/chart/none/data'),
    getReport: get<Params, { records?: unknown }>('/report/{id}/query'),
  },
);

import { mayCarryToken, quiet, readReply, refreshSession, sendOutside, sentList, type Reply } from '@/core/http';
import { JsonUtil } from '@/core/json';
import { shared } from '@/core/latest/shared';
import { KWBReport, type ReportChart, type ReportDashboard } from '@/core/services';
import { AppSession, isTokenExpired } from '@/core/session';
import { AppEnvironment, ServiceCode } from '@/core/settings';
import { roleParameters } from '@/data/control';
import { parseTypeOfChart } from '@/domain/company';
import { keeper } from './keeper';

export type ChartKind = 'number' | 'pie' | 'bar' | 'stacked-bar';

interface DashboardSetting {
  /** Lists the dashboards of the company whose id takes the place of "{0}". */
  get: string;
  id?: unknown;
}

/** What the company's list of services says to this app. */
function settingNow(): DashboardSetting | undefined {
  const { get, uri, id } = JsonUtil.recordIn(roleParameters(ServiceCode.APP_CONFIG_DASHBOARD));
  return get && uri ? { get: String(get), id } : undefined;
}

/** The address comes from outside, so the request is none of the session's and has to see to its token itself. */
async function askForList(url: string): Promise<Reply<string>> {
  const ask = () =>
    sendOutside({ url, headers: mayCarryToken(url) ? { Authorization: `Bearer ${AppSession.userToken}` } : {} });
  if (isTokenExpired()) await refreshSession();
  const reply = await ask();
  return reply.status === 401 && (await refreshSession()).outcome === 'renewed' ? ask() : reply;
}

function readDashboards({ get }: DashboardSetting): Promise<Reply<readonly ReportDashboard[]>> {
  const url = get.replace('{0}', String(AppSession.userInfo.companyId));
  return shared(url, async () =>
    readReply(await askForList(url), (text) => {
      const list = sentList(JsonUtil.parseJsonString(text));
      return list && JsonUtil.recordsIn<ReportDashboard>(list);
    }),
  );
}

const ready = <T>(data: T): Reply<T> => ({ ok: true, status: 200, data });

/** The company's dashboard; nothing where none is meant to be shown. A missing one is made, once for all who ask. */
export function openDashboard(): Promise<Reply<{ dashboard?: ReportDashboard }>> {
  const { companyId } = AppSession.userInfo;
  const { PRODUCT_NAME: name } = AppEnvironment;
  return shared(`dashboard ${companyId}`, async () => {
    const setting = settingNow();
    if (!setting) return ready({});
    const list = await readDashboards(setting);
    if (!list.ok) return list;
    const dashboard = list.data.find((one) => one.id === setting.id || one.name === name);
    if (dashboard) return ready({ dashboard });
    return readReply(await KWBReport.setDashboard({ companyId, name, position: 1 }), (made) => ({ dashboard: made }));
  });
}

const chartIn = (dashboard: ReportDashboard | undefined, type: number, kind: ChartKind) =>
  JsonUtil.recordsIn<ReportChart>(dashboard?.Charts).find((chart) => chart.type === type && chart.chart_type === kind);

/** The service may have made it before, and only its answer got lost: a second request would make a second one. */
async function addChart(dashboard: ReportDashboard, type: number, kind: ChartKind): Promise<Reply<ReportChart>> {
  const { companyId } = AppSession.userInfo;
  const setting = settingNow();
  const list = setting ? await readDashboards(setting) : ready([]);
  if (!list.ok) return list;
  const known = chartIn(
    list.data.find(({ id }) => id === dashboard.id),
    type,
    kind,
  );
  if (known) return ready(known);
  const layout = { x: 0, y: 0, w: 10, h: 10 };
  const chart = { dashboard_id: dashboard.id, name: parseTypeOfChart(type), type, status: 1, chart_type: kind, layout };
  return KWBReport.setChart({ companyId, ...chart }, quiet);
}

const keepChart = keeper<ReportChart>();

/** The chart of a dashboard that shows figures of one type in one way. A missing one is made once. */
export function openChart(dashboard: ReportDashboard, type: number, kind: ChartKind): Promise<Reply<ReportChart>> {
  const known = chartIn(dashboard, type, kind);
  if (known) return Promise.resolve(ready(known));
  return keepChart([dashboard.id, type, kind].join(), () => addChart(dashboard, type, kind));
}

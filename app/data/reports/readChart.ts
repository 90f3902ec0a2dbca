import { DateUtil } from '@/core/dates';
import { quiet, readReply, together, type Reply } from '@/core/http';
import { JsonUtil } from '@/core/json';
import { KWBReport, type ChartData, type ChartInfo, type ReportDashboard } from '@/core/services';
import { AppSession } from '@/core/session';
import type { DateRange } from '@/domain/dates';
import { daysBeforeRange, unitOf, type ChartRows } from '@/domain/reports';
import { openChart, type ChartKind } from './dashboards';
import { keeper } from './keeper';

export interface ChartQuestion {
  dashboard: ReportDashboard;
  type: number;
  kind: ChartKind;
  /** The column of its values */
  metric?: string;
  /** Whether it is compared with as many days right before. */
  isCompared?: boolean;
  /** A template of the report service, read in place of the dashboard's own chart. */
  template?: string | number;
}

export interface ChartAnswer {
  info: ChartInfo;
  now: ChartRows;
  before: ChartRows;
}

type ReadRows = (range: DateRange) => Promise<Reply<ChartRows>>;

/** A template lists its columns by themselves, a chart among other things. */
function rowsOf({ data, metadata }: ChartData): ChartRows {
  const { units = metadata } = (metadata ?? {}) as { units?: unknown };
  return { rows: JsonUtil.recordsIn(data), units: JsonUtil.recordsIn(units) };
}

const none: ChartRows = { rows: [], units: [] };

const keepInfo = keeper<ChartInfo>();

/** Reads a chart over a range, of which both ends are set. */
export async function readChart(question: ChartQuestion, range: DateRange): Promise<Reply<ChartAnswer>> {
  const { dashboard, type, kind, metric, isCompared, template } = question;
  const { companyId } = AppSession.userInfo;
  const daysOf = ({ fromDate, toDate }: DateRange) => ({
    company_id: companyId,
    from_date: DateUtil.millisecond(fromDate),
    to_date: DateUtil.millisecond(toDate),
  });
  const compared = (read: ReadRows) =>
    isCompared ? read(daysBeforeRange(range)) : Promise.resolve({ ok: true, status: 200, data: none } as const);

  if (template !== undefined) {
    const read: ReadRows = async (days) =>
      readReply(await KWBReport.getDataV2({ template_id: template, ...daysOf(days) }, quiet), rowsOf);
    return readReply(await together(read(range), compared(read)), ([now, before]) => ({
      info: unitOf(now, metric) ?? {},
      now,
      before,
    }));
  }
  const chart = await openChart(dashboard, type, kind);
  if (!chart.ok) return chart;
  const read: ReadRows = async (days) =>
    readReply(await KWBReport.getData({ id: chart.data.id, ...daysOf(days) }, quiet), rowsOf);
  const info = keepInfo(String(type), () => KWBReport.getInfo({ type }, quiet));
  return readReply(await together(info, read(range), compared(read)), ([known, now, before]) => ({
    info: known,
    now,
    before,
  }));
}

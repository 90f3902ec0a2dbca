import { quiet, readReply, type Reply } from '@/core/http';
import { JsonUtil } from '@/core/json';
import { KWBReport } from '@/core/services';
import { AppSession } from '@/core/session';
import type { ReportRow } from '@/domain/reports';

/** Both ends of a day as reports take them, or of several. */
export const wholeDays = (fromDate: string, toDate = fromDate) => [
  `${fromDate} 00:00:00.000`,
  `${toDate} 23:59:59.999`,
];

/**
 * What a report, which has a number for its name, says of the user's company. A report without rows is an empty one.
 * Some want to be told more than their filters.
 */
export async function readReport(id: string, filters: object, more?: object): Promise<Reply<readonly ReportRow[]>> {
  const where = { company_id: AppSession.userInfo.companyId, ...filters };
  return readReply(await KWBReport.getReport({ id, ...more, where, request_id: 12345 }, quiet), ({ records }) =>
    JsonUtil.recordsIn<ReportRow>(records),
  );
}

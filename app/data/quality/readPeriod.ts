import { readReply, together, type Reply } from '@/core/http';
import { shared } from '@/core/latest/shared';
import { AppSession } from '@/core/session';
import { KWBConverter } from '@/data/records';
import { readReport, wholeDays } from '@/data/reports';
import { getPeriod } from '@/domain/dates';
import { filterFunc, scoreOf, type Incident, type PeriodScore } from '@/domain/quality';

const ask = (id: string, filters: object) => readReport(id, filters, { companyId: AppSession.userInfo.companyId });

/** The incidents between two days, both included, that count against the company. */
export const readIncidents = async (fromDate: string, toDate: string): Promise<Reply<Incident[]>> =>
  readReply(await ask('8617', { filter_14545: [`${fromDate}T00:00:00+07:00`, `${toDate}T23:59:59+07:00`] }), (rows) =>
    KWBConverter.convertIncident(rows)?.filter(filterFunc),
  );

/** How many bookings the company got through the maker's channel. */
const readBookings = async (fromDate: string, toDate: string) =>
  readReply(await ask('9278', { filter_18940: wholeDays(fromDate, toDate), filter_18942: ['KWB'] }), (rows) =>
    KWBConverter.totalBooking(rows),
  );

/**
 * The score of the half month that holds a day. Without both of its reports there is none: that is a failure, not 0.
 * Several parts of a screen need the same one.
 */
export function readPeriod(date: string): Promise<Reply<PeriodScore>> {
  const { fromDate, toDate } = getPeriod(date);
  return shared(`score ${AppSession.userInfo.companyId} ${fromDate}`, async () =>
    readReply(
      await together(readBookings(fromDate, toDate), readIncidents(fromDate, toDate)),
      ([bookings, incidents]) => scoreOf(incidents, bookings),
    ),
  );
}

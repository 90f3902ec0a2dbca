import { quiet, readReply, together, type Reply } from '@/core/http';
import { KWBReport } from '@/core/services';
import { AppSession } from '@/core/session';
import { KWBConverter } from '@/data/records';
import { getPeriod } from '@/domain/dates';
import { filterFunc, scoreOf, type Incident, type PeriodScore } from '@/domain/quality';

const BOOKINGS = '9278';
const INCIDENTS = '8617';

function askReport(id: string, filters: object) {
  const { companyId } = AppSession.userInfo;
  return KWBReport.getReport({ id, companyId, where: { company_id: companyId, ...filters }, request_id: 12345 }, quiet);
}

/** The incidents between two days, both included, that count against the company. */
export const readIncidents = async (fromDate: string, toDate: string): Promise<Reply<Incident[]>> =>
  readReply(
    await askReport(INCIDENTS, { filter_14545: [`${fromDate}T00:00:00+07:00`, `${toDate}T23:59:59+07:00`] }),
    ({ records }) => KWBConverter.convertIncident(records)?.filter(filterFunc),
  );

/** How many bookings the company got through the maker's channel. */
const readBookings = async (fromDate: string, toDate: string) =>
  readReply(
    await askReport(BOOKINGS, {
      filter_18940: [`${fromDate} 00:00:00.000`, `${toDate} 23:59:59.999`],
      filter_18942: ['KWB'],
    }),
    ({ records }) => KWBConverter.totalBooking(records),
  );

const running = new Map<string, Promise<Reply<PeriodScore>>>();

/**
 * The score of the half month that holds a day. Without both of its reports there is none: that is a failure, not 0.
 * Several parts of a screen need the same one; whoever asks while it is being read waits for that answer.
 */
export function readPeriod(date: string): Promise<Reply<PeriodScore>> {
  const { fromDate, toDate } = getPeriod(date);
  const key = `${AppSession.userInfo.companyId} ${fromDate}`;
  const known = running.get(key);
  if (known) return known;
  const read = (async () =>
    readReply(
      await together(readBookings(fromDate, toDate), readIncidents(fromDate, toDate)),
      ([bookings, incidents]) => scoreOf(incidents, bookings),
    ))().finally(() => running.delete(key));
  running.set(key, read);
  return read;
}

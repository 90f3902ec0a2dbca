/*
 * Reads three reports on seats, by day, by route and by trip, and turns their rows into figures.
 * All go through one helper that also notes when the answer was handled.
 */
import { DateUtil, TimeUtil } from '@/core/dates';
import { readReply, type Reply } from '@/core/http';
import { readReport, wholeDays } from '@/data/reports';
import { routeSales, seatSales, tripSales, type ReportRow } from '@/domain/reports';

/** With the moment at which the service answered, "YYYY-MM-DD HH:mm". */
export interface Answered<Data> {
  data: Data;
  /**
   * Set by the app's own clock, not taken from the reply. The fixed form lets the page find the
   * newest by sorting text.
   */
  at: string;
}

const answered = async <Data>(
  report: Promise<Reply<readonly ReportRow[]>>,
  read: (rows: readonly ReportRow[]) => Data,
) =>
  readReply(await report, (rows): Answered<Data> => ({
    data: read(rows),
    at: `${DateUtil.getCurrent()} ${TimeUtil.getCurrent()}`,
  }));

export const readSeats = (date: string) => answered(readReport('6436', { filter_2732: wholeDays(date) }), seatSales);

export const readRoutes = (date: string) => answered(readReport('4266', { filter_65: date }), routeSales);

export const readTrips = (date: string, routeId: string) =>
  answered(readReport('4267', { filter_67: date, filter_68: routeId }), tripSales);

import { DateUtil } from '@/core/dates';
import type { Keyword } from '@/core/text';
import type { DateRange, DateWindow } from '@/domain/dates';
import { defaultRange, receiptStatuses, type DateField } from './statuses';

export interface Named {
  id: string;
  name: string;
}

/** Which online bookings are listed. */
export interface ReceiptQuery extends DateRange {
  /** The status, by its place among the tabs. */
  index: number;
  condition: DateField;
  routes: readonly Named[];
  /** Times of departure. */
  trips: readonly Named[];
  keyword?: Keyword;
  /** Only those whose passengers nobody has reached yet. */
  isUncalled: boolean;
}

const blank = { routes: [], trips: [], isUncalled: false };

/** What a tab shows when it is opened: its own dates, and whatever the list was narrowed to before. */
export const queryOf = (
  index: number,
  today: string,
  window?: DateWindow,
  before: Partial<ReceiptQuery> = {},
): ReceiptQuery => ({
  ...blank,
  ...before,
  index,
  condition: receiptStatuses[index]?.condition ?? 'created_date',
  ...defaultRange(index, today, window),
});

/** Where passengers book for themselves. */
const sources = [[200, 210], ...[220, 230, 310, 320, 330, 340, 350, 360, 370, 380, 410, 420, 500, 700, 800, 900]].map(
  (ticket_source) => ({ ticket_source }),
);

const idsOf = (records: readonly Named[]) => records.map(({ id }) => id);

/** What the search service is told of every question about online bookings. */
export const searchBase = (companyId: string | undefined) => ({
  page: 1,
  type: '2,3,4',
  company_id: companyId,
  sort: 'asc',
  source_filter: JSON.stringify(sources),
  group_conditions: 'BookingCode,TripId',
});

/** The query as the search service reads it. */
export function searchParameters(query: ReceiptQuery, companyId: string | undefined) {
  const { fromDate, toDate, condition, routes, trips, keyword, isUncalled, index } = query;
  const typed = (kind: Keyword['kind']) => (keyword?.kind === kind ? keyword.text : '');
  return {
    ...searchBase(companyId),
    from_date: DateUtil.convertServer(fromDate),
    to_date: DateUtil.convertServer(toDate || fromDate),
    trip_id: idsOf(routes),
    time: idsOf(trips),
    phone: typed('phone'),
    name: typed('name'),
    code: typed('code'),
    sort_by: condition,
    condition,
    ...receiptStatuses[index]?.filter,
    customer_status: isUncalled ? 1 : 0,
  };
}

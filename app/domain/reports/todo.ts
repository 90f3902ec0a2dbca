import { DateUtil } from '@/core/dates';
import { searchBase, type DateField } from '@/domain/onlineBookings';

/** Online bookings that wait for the office, by what has to be done about them. */
export type Todo = 'WAIT_TO_CONFIRM' | 'CUSTOMER_STATUS' | 'CANCELED';

interface TodoRow {
  /** Around the day that the page shows */
  days: readonly [from: number, to: number];
  condition: DateField;
  filter: Readonly<Record<string, number>>;
}

const rows: Readonly<Record<Todo, TodoRow>> = {
  WAIT_TO_CONFIRM: {
    days: [-7, 0],
    condition: 'created_date',
    filter: { has_sold_date: 0, status: -3, is_opx_confirmed: 0 },
  },
  CUSTOMER_STATUS: {
    days: [0, 30],
    condition: 'trip_date',
    filter: { has_sold_date: 1, is_opx_confirmed: 0, customer_status: 0 },
  },
  CANCELED: { days: [-7, 0], condition: 'canceled_date', filter: { has_sold_date: 0, status: 3 } },
};

/** What the search service is asked to count them. */
export function todoParameters(todo: Todo, date: string, companyId: string | undefined) {
  const { days, condition, filter } = rows[todo];
  const [from, to] = days.map((shift) => DateUtil.convertServer(DateUtil.add(date, shift, 'days')));
  return {
    ...searchBase(companyId),
    num_of_row: 1,
    from_date: from,
    to_date: to,
    sort_by: 'created_date',
    condition,
    ...filter,
  };
}

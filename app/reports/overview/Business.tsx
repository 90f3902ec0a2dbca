/*
 * Compares the day's revenue and tickets with those of the same weekday a week before. Four
 * reports are read side by side and paired into two rows by their position. A report that is
 * missing costs only its own part of a row, so the table can be filled in part.
 */
import { DateUtil } from '@/core/dates';
import { apart } from '@/core/http';
import { changeOf, FormatUtil } from '@/core/numbers';
import { readReport, wholeDays } from '@/data/reports';
import { sumOf } from '@/domain/reports';
import { Card, type FigureRow, FigureTable, Tip, useFigures } from '@/ui/figures';
import type { OfDay } from '../dayPage';
import { openBoard } from './ways';

const WEEK = 7;

/** The maker's own channel, through which passengers book online. */
const channel = ['KWB'];

const readRevenue = (date: string) => readReport('4536', { filter_226: wholeDays(date), filter_228: channel });
const readTickets = (date: string) => readReport('4119', { filter_31: wholeDays(date) });

/**
 * The order counts: read finds the reports of a row by its index here. These rows also fill the
 * table, without values, until there is data.
 */
const figures = [
  {
    column: 'Ticket.total_revenue',
    title: 'Tổng doanh thu',
    description: 'Tổng doanh thu vé online từ Tolvan trong ngày được chọn',
  },
  {
    column: 'Ticket.count',
    title: 'Vé bán của Tolvan',
    description: 'Tổng số vé bán từ Tolvan trong ngày được chọn',
  },
];

async function read(date: string) {
  const before = DateUtil.subtract(date, WEEK, 'days');
  // Row 0 takes replies 0 and 1, row 1 takes 2 and 3, each time the day first and then the week
  // before. A new figure needs its pair at the same place.
  const { data } = await apart(readRevenue(date), readRevenue(before), readTickets(date), readTickets(before));
  const rows = figures.map(({ column, ...row }, index): FigureRow => {
    const [now, then] = [data[2 * index], data[2 * index + 1]].map((found) => found && sumOf(found, column));
    // Without the day's report the row keeps just its title and description; without the earlier
    // one it has a value but no change.
    if (now === undefined) return row;
    const value = FormatUtil.formatNumberShortCurrency(now);
    if (then === undefined) return { ...row, value };
    const than = `So với ${DateUtil.getWeekday(before)} tuần trước`;
    // An equal result counts as neither up nor good, since both ask for more than before.
    return { ...row, value, change: { change: changeOf(now, then), isUp: now > then, isGood: now > then, than } };
  });
  // The date goes along with the rows, so the link opens the board on the day whose figures are
  // shown.
  return { ok: true, status: 200, data: { date, rows } } as const;
}

/** What the maker's channel has sold on the day, beside the same weekday before. */
export function Business({ date }: OfDay) {
  const { isLoading, data } = useFigures(date, () => read(date));
  return (
    <Card title="Tổng quan kinh doanh">
      <Tip link={{ title: 'Đến kho vé', onPress: () => openBoard(data?.date ?? date) }}>
        {'Chỉ số kinh doanh đang rất tốt, mở rộng kho vé thêm 50% có thể thúc đẩy tăng doanh thu lên đến 5 tỷ 💰 '}
      </Tip>
      <FigureTable isLoading={isLoading} rows={data?.rows ?? figures} />
    </Card>
  );
}

/*
 * Fills the operations card of a day page with two rows: the company's rating and its penalty
 * score compared with the period before. One combined read fetches the profile and both periods,
 * useFigures holds the result for the date, and the rows are built from whatever parts of it are
 * there. A missing part leaves its row without a value rather than removing the row.
 */
import { apart } from '@/core/http';
import { changeOf, toPercent } from '@/core/numbers';
import { readPeriod } from '@/data/quality';
import { readProfile } from '@/data/reports';
import { getPreviousPeriod } from '@/domain/dates';
import { bandOf, type PeriodScore, type ScoreBand } from '@/domain/quality';
import { KWBImage, KWBText } from '@/ui';
import { Card, type FigureRow, FigureTable, Tip, useFigures } from '@/ui/figures';
import { percentText } from '../score/ScoreBox';
import type { OfDay } from '../dayPage';
import { openEfficiency, openProblem, openRanking } from './ways';

const pictures: Readonly<Record<ScoreBand, string>> = {
  danger: 'ic_warning',
  warning: 'ic_dislike',
  good: 'ic_like',
};

async function read(date: string) {
  // The names taken from reply.data follow the order of these arguments, so change both together.
  // The earlier period is asked for by its first day.
  const reply = await apart(readProfile(), readPeriod(date), readPeriod(getPreviousPeriod(date).fromDate));
  const [profile, current, past] = reply.data;
  return { ...reply, data: { rating: profile?.rating, current, past } };
}

function scoreOf(current: PeriodScore, past: PeriodScore | undefined): Partial<FigureRow> {
  const now = toPercent(current.total_penalty_score);
  // Penalties count against the company, so a rise is the bad direction and isGood is its
  // opposite. An unchanged score is not up and therefore counts as good. Without an earlier period
  // there is no change to show.
  const isUp = past !== undefined && now > toPercent(past.total_penalty_score);
  return {
    value: percentText(now),
    mark: <KWBImage source={pictures[bandOf(now)]} style={{ width: 20, height: 20 }} />,
    change: past && {
      isUp,
      isGood: !isUp,
      than: 'So với kỳ trước',
      change: changeOf(current.total_penalty_score, past.total_penalty_score),
    },
    action: now > 0 ? { title: 'Cải thiện', onPress: openEfficiency } : undefined,
  };
}

/** How well the company runs: what passengers think, and what went wrong. */
export function Operation({ date }: OfDay) {
  const { isLoading, data } = useFigures(date, () => read(date));
  // A rating of 0 would still be shown, as "0/5", because the check is for undefined alone.
  // Spreading a missing score adds nothing, so that row keeps its title and description.
  const rows: FigureRow[] = [
    {
      title: 'Điểm đánh giá',
      description: 'Điểm đánh giá Nhà xe',
      value: data?.rating === undefined ? undefined : `${data.rating}/5`,
      action: { title: 'Chi tiết', onPress: () => openRanking(0) },
    },
    {
      title: 'Điểm sự cố',
      description: 'Điểm sự cố = Điểm phạt / Số booking',
      ...(data?.current && scoreOf(data.current, data.past)),
    },
  ];
  return (
    <Card title="Tổng quan vận hành">
      <KWBText as="subtext">Thống kê tăng giảm của chỉ số được so với kỳ trước</KWBText>
      <Tip link={{ title: 'Chi tiết sự cố', onPress: () => openProblem(date) }}>
        {'Giảm điểm sự cố giúp cải thiện điểm đánh giá.\n'}
      </Tip>
      <FigureTable isLoading={isLoading} rows={rows} />
    </Card>
  );
}

/*
 * Shows the incidents in the half month of a day, the score they add up to and the penalty that
 * follows from the half month before. Both periods are read together and handed on with the day
 * they belong to, so that tiles, score, penalty and links speak of the same day. The current score
 * is also passed to the marketing store, but only when it is that of the present period.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { apart } from '@/core/http';
import { toPercent } from '@/core/numbers';
import { AppEnvironment } from '@/core/settings';
import { readPeriod } from '@/data/quality';
import { MarketingStore } from '@/data/stores';
import { getPeriod, getPreviousPeriod } from '@/domain/dates';
import type { PeriodScore } from '@/domain/quality';
import { KWBAction, KWBIcon, KWBText, KWBView } from '@/ui';
import { Card, Kept, Tile, Tiles, Tip, useFigures } from '@/ui/figures';
import { appStyles, colors, metrics, useColors } from '@/ui/theme';
import { penaltyAfter, PenaltyTable, type PenaltyTableProps } from '../score/PenaltyTable';
import { ScoreBox } from '../score/ScoreBox';
import type { DayPageProps } from '../dayPage';
import { openEfficiency, openPage, openProblem } from './ways';

/**
 * The default makes a missing date today, and the answer carries the day that was really read. The
 * parts below use that day, not the prop.
 */
async function read(date = DateUtil.getCurrent()) {
  // The day before the current period would do as well as its first: any day of a period stands
  // for the whole of it, so the start of the previous one is enough.
  const reply = await apart(readPeriod(date), readPeriod(getPreviousPeriod(date).fromDate));
  const [current, past] = reply.data;
  return { ...reply, data: { date, current, past } };
}

/** Campaigns judge the company by how it stands now, whatever day the page shows. */
function useHandOver(date: string | undefined, current: PeriodScore | undefined) {
  useEffect(() => {
    // With today on 14 May, a page on 3 May hands its score over and one on 20 April does not.
    // Before the first answer there is no date or score, and the store is left as it is.
    if (!date || !current || getPeriod(date).fromDate !== getPeriod(DateUtil.getCurrent()).fromDate) return;
    // Date and score come from the same answer, so the score of one day is not judged by the date
    // of another while the page changes days.
    MarketingStore.setTotalPenaltyScore(toPercent(current.total_penalty_score));
  }, [date, current]);
}

interface IncidentsProps {
  current: PeriodScore;
  date: string;
}

/** What went wrong, by its kind. */
function Incidents({ current, date }: IncidentsProps) {
  // The details hold a list of incidents under each kind. The length of the list is the number on
  // the tile, and its first incident lends the title.
  const kinds = Object.entries(current.details);
  // An empty period names its first and last day, so that the user sees which days were free of
  // incidents.
  if (kinds.length === 0) {
    const { fromDate, toDate } = getPeriod(date);
    return (
      <KWBText as="heading" style={styles.none}>
        {`Chưa phát sinh sự cố trong kỳ này\n(${[fromDate, toDate].map(DateUtil.convertLocal).join(' - ')})`}
      </KWBText>
    );
  }
  return (
    <Tiles>
      {kinds.map(([type, incidents]) => (
        <Tile
          key={type}
          title={incidents[0]?.path ?? ''}
          value={incidents.length}
          color={colors.cherry}
          onPress={() => openProblem(date, type)}
        />
      ))}
    </Tiles>
  );
}

/** What the half month before costs the company now. */
function Penalty(held: PenaltyTableProps) {
  const { link } = useColors();
  return (
    <>
      <KWBView define="separator" style={appStyles.separator} />
      <View style={styles.head}>
        <KWBText as="title" style={styles.title}>
          Việc cần làm
        </KWBText>
        <KWBAction
          title="Tìm hiểu thêm"
          titleStyle={{ fontSize: metrics.normalText }}
          style={styles.action}
          iconLeft={<KWBIcon name="help-circle-outline" size={18} color={link} />}
          onPress={() => openPage(AppEnvironment.INCIDENT_SCORE_URL)}
        />
      </View>
      <PenaltyTable {...held} />
    </>
  );
}

/** What went wrong in the half month of the day, what it comes to, and what it costs. */
export function Issues({ date }: DayPageProps) {
  // The key follows the prop, so another day is read when the page changes it.
  const { isLoading, data } = useFigures(date ?? '', () => read(date));
  useHandOver(data?.date, data?.current);
  // The penalty is worked out from the past period alone. When there is none to show, the whole
  // block goes, with its separator and heading.
  const penalty = penaltyAfter(data?.past);
  // The blocks wait for their own data: incidents need the current period, the penalty the past
  // one. Kept is told of the loading, while ScoreBox takes it directly and is there from the
  // start.
  return (
    <Card title="Sự cố nhà xe" action={{ title: 'Hiệu quả vận hành', onPress: openEfficiency }}>
      <Tip>Giảm điểm sự cố giúp cải thiện điểm đánh giá.</Tip>
      {data?.current && (
        <Kept isLoading={isLoading}>
          <Incidents current={data.current} date={data.date} />
        </Kept>
      )}
      <ScoreBox isLoading={isLoading} current={data?.current} past={data?.past} />
      {penalty && data && (
        <Kept isLoading={isLoading}>
          <Penalty penalty={penalty} date={data.date} />
        </Kept>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  none: { textAlign: 'center', lineHeight: 22 },
  head: { ...appStyles.row, gap: 10 },
  title: { flex: 1 },
  action: { gap: 4 },
});

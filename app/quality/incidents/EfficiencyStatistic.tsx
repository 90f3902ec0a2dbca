/*
 * Shows the figures of one half month: the score with its place among the limits, the totals
 * behind it and a card for each type of incident, all compared with the half month before. The
 * date and the scores come from the parent, and a change of period goes back to it. Only what the
 * two sheets show is kept here: a press first stores the figures and then opens the sheet. From
 * the card's title or the details sheet the way leads on to the list of incidents.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RootNavigation } from '@/core/navigation';
import { toPercent } from '@/core/numbers';
import type { Scores } from '@/data/quality';
import { bandOf, incidentTypes } from '@/domain/quality';
import { ScoreBox, scoreColors } from '@/reports';
import { failureText, KWBIcon, KWBText, KWBView, useSheet } from '@/ui';
import { Card } from '@/ui/figures';
import { StaleNotice, type Loaded } from '@/ui/load';
import { appStyles } from '@/ui/theme';
import { BandBar } from './BandBar';
import { scoreDescription, typeDescriptions } from './descriptions';
import { CountTable } from './CountTable';
import { MetricDetailSheet, type Metric } from './MetricDetailSheet';
import { movementOf } from './movement';
import { chartPictures } from './pictures';
import { PeriodBar } from './PeriodBar';
import { ScoreChartSheet, type ChartEnd } from './ScoreChartSheet';
import { TypeCard } from './TypeCard';

interface EfficiencyStatisticProps {
  /** The first day of the half month that is shown. */
  date: string;
  scores: Loaded<Scores>;
  onChangeDate: (date: string) => void;
  onRetry: () => void;
}

const AFTER_SHEET = 250;

/**
 * Called without a metric from the card's title, and with the type from the details sheet; the
 * date goes along both times.
 */
const openProblems = (date: string, metric?: string) => RootNavigation.navigate('Problem', { date, metric });

/** The incidents of half a month in figures, against the one before. */
export function EfficiencyStatistic({ date, scores, onChangeDate, onRetry }: EfficiencyStatisticProps) {
  const chart = useSheet();
  const details = useSheet({ delay: AFTER_SHEET });
  const [end, setEnd] = useState<ChartEnd>();
  const [metric, setMetric] = useState<Metric>();

  // A reload counts as loading too, so the figures from before give way to the spinners and the
  // notice of a failure disappears meanwhile.
  const isLoading = scores.state === 'loading' || scores.isReloading;
  const replies = scores.data;
  // The two half months are answered separately. If only the past fails, the figures still appear,
  // just without a comparison; if only the current one fails, there is nothing to compare.
  const current = replies?.current.ok ? replies.current.data : undefined;
  const past = replies?.past.ok ? replies.past.data : undefined;
  // The current half month comes first, so when both fail there is one notice, with the text of
  // its failure.
  const failure = [replies?.current, replies?.past].find((reply) => reply?.ok === false);
  // The 0 only stands in so that a band and a colour can be found. The bar itself is not drawn
  // without current figures.
  const percent = toPercent(current?.total_penalty_score ?? 0);
  const { line } = scoreColors[bandOf(percent)];

  const showChart = () => {
    // Taken over at the moment of the press, so the sheet keeps these figures even if the scores
    // change while it is open. Without a past half month before is undefined, which differs from a
    // past score of 0.
    setEnd({ date, now: percent, before: past && toPercent(past.total_penalty_score), color: line });
    chart.show();
  };
  return (
    <Card title="Sự cố nhà xe" action={{ title: 'Xem danh sách sự cố', onPress: () => openProblems(date) }}>
      <PeriodBar date={date} onChange={onChangeDate} />
      {failure && !failure.ok && !isLoading && <StaleNotice text={failureText(failure)} isInCard onPress={onRetry} />}
      <ScoreBox isLoading={isLoading} current={current} past={past} pictures={chartPictures} onPress={showChart} />
      {!isLoading && current && <BandBar percent={percent} color={line} />}
      <KWBText as="subtext">Thống kê tăng giảm của chỉ số được so với kỳ trước</KWBText>
      <CountTable isLoading={isLoading} current={current} past={past} />
      <KWBView define="search" style={styles.note}>
        <KWBIcon name="information-circle-outline" size={18} />
        <KWBText as="subtext" style={styles.text}>
          {scoreDescription}
        </KWBText>
      </KWBView>
      <View style={styles.types}>
        {incidentTypes.map(({ id, title }) => {
          const movement = current && movementOf(current[id], past?.[id]);
          // Shared by the card and the sheet, so both show the same title, description and
          // movement.
          const shown = { title, description: typeDescriptions[id], movement };
          return (
            <TypeCard
              key={id}
              {...shown}
              isLoading={isLoading}
              percent={current && toPercent(current[id])}
              onPress={() => {
                // The cards are there before the figures are, so a press may come too early or
                // after a failure. Then no sheet opens.
                if (!current) return;
                const { totalBooking, details: groups } = current;
                // A type for which no groups were sent gets an empty list. The metric is stored
                // before the sheet is shown, so that it does not open with the type that was
                // pressed before.
                setMetric({ ...shown, id, percent: toPercent(current[id]), totalBooking, details: groups[id] ?? [] });
                details.show();
              }}
            />
          );
        })}
      </View>
      <ScoreChartSheet sheet={chart} end={end} />
      <MetricDetailSheet sheet={details} metric={metric} onOpenProblem={(type) => openProblems(date, type)} />
    </Card>
  );
}

const styles = StyleSheet.create({
  text: { flex: 1 },
  note: { flexDirection: 'row', gap: 8, padding: 10, borderRadius: 8 },
  types: { ...appStyles.wrap, gap: 10 },
});

/*
 * Shows in a sheet how a score developed. The last two scores come with `end`, and the earlier
 * ones are read side by side. A period that cannot be read becomes a gap in the line instead of
 * failing the whole chart, and is asked for again when the sheet is next shown. Periods and values
 * are matched by their index, so both lists need the same length and order.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { toPercent } from '@/core/numbers';
import { readPeriod } from '@/data/quality';
import { percentText } from '@/reports';
import { KWBText, KWBView, type SheetState } from '@/ui';
import { useLoad } from '@/ui/load';
import { useFrame } from '@/ui/overlay';
import { Sheet } from '@/ui/sheets';
import { appStyles, fonts, metrics, readableOn, useColors } from '@/ui/theme';
import { useStable } from '@/ui/useStable';
import { CloseLink } from './CloseLink';
import { scoreDescription } from './descriptions';
import { ScoreChart } from './ScoreChart';
import { chartPeriods } from './scoreLine';

/** What is known of the half month that the chart ends with. */
export interface ChartEnd {
  /** Its first day */
  date: string;
  /** Scores in per cent */
  now: number;
  /**
   * Undefined leaves a gap in the last place but one, and with it no coloured step to the end.
   */
  before: number | undefined;
  /**
   * Taken as it is for the dot and the last step; the large number gets a variant readable on the
   * background.
   */
  color: string;
}

interface ScoreChartSheetProps {
  sheet: SheetState;
  end: ChartEnd | undefined;
}

/** Beside the chart: the edges of the sheet and of the card in it. */
const EDGES = 56;

/** How the score has come to where it is, over six half months. */
export function ScoreChartSheet({ sheet, end }: ScoreChartSheetProps) {
  // The chart needs its width in figures: a frame of 360 leaves it 304.
  const { width } = useFrame();
  const { background } = useColors();
  // Without an `end` there are no periods, so the load below has nothing to ask for.
  const periods = end ? chartPeriods(end.date) : [];
  // `end` already brings the scores of the last two, so six periods leave four to read.
  const earlier = periods.slice(0, -2);
  // Counts as a success even if single replies fail, which become undefined. `Promise.all` keeps
  // the order of `earlier`, so each score stays at the index of its period.
  const loaded = useLoad(end?.date ?? '', async () => ({
    ok: true,
    status: 200,
    data: await Promise.all(
      earlier.map(async (date) => {
        const reply = await readPeriod(date);
        return reply.ok ? toPercent(reply.data.total_penalty_score) : undefined;
      }),
    ),
  }));
  // Until the scores are there, as many gaps hold their places: four of them and the two from
  // `end` still make six.
  const known = loaded.data ?? earlier.map(() => undefined);

  // What could not be read the last time may be there by now.
  const complete = useStable(() => {
    // A hidden sheet reads nothing, a load under way is not started twice, and a list without gaps
    // is left alone.
    if (sheet.isVisible && loaded.state === 'ready' && known.includes(undefined)) void loaded.reload();
  });
  // Hangs on the visibility and not on the data, so a period that keeps failing is tried once per
  // opening instead of in a loop. This needs `complete` to keep its identity.
  useEffect(() => complete(), [complete, sheet.isVisible]);

  return (
    <Sheet
      sheet={sheet}
      title="Điểm sự cố theo kỳ"
      hasCloseButton={false}
      headerRight={<CloseLink onPress={() => sheet.hide()} />}
    >
      {end && (
        <View style={styles.body}>
          <KWBView define="search" style={styles.description}>
            <KWBText as="heading">{scoreDescription}</KWBText>
          </KWBView>
          <KWBView define="outline" style={styles.card}>
            <View style={styles.head}>
              <KWBText as="heading" style={styles.title}>
                Thống kê điểm sự cố
              </KWBText>
              <View style={[styles.dot, { backgroundColor: end.color }]} />
              <KWBText as="blockquote"> Điểm sự cố</KWBText>
            </View>
            <KWBText style={[styles.score, { color: readableOn(background, end.color, true) }]}>
              {percentText(end.now)}
            </KWBText>
            <ScoreChart
              periods={periods}
              values={[...known, end.before, end.now]}
              color={end.color}
              width={width - EDGES}
            />
          </KWBView>
        </View>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  body: { padding: 15, paddingTop: 5, gap: 15 },
  description: { padding: 12, borderRadius: 8 },
  card: { ...appStyles.outline, padding: 12, gap: 6 },
  head: appStyles.row,
  title: { flex: 1, fontFamily: fonts.medium },
  dot: { width: 10, height: 10, borderRadius: 5 },
  score: { alignSelf: 'flex-end', fontFamily: fonts.bold, fontSize: metrics.largeText },
});

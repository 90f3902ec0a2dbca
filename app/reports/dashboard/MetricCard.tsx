/*
 * Reads one chart for a card and hands the answer to the drawing that fits the card's kind. The
 * frame is the same while waiting, with an answer and without one, so the page keeps its layout. A
 * card loads by itself, so one that fails shows the sign for an unknown value and leaves its
 * neighbours as they are.
 */
import { memo, type ComponentType, type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { UNKNOWN } from '@/core/numbers';
import type { ReportDashboard } from '@/core/services';
import { readChart, type ChartKind } from '@/data/reports';
import { parseTypeOfChart } from '@/domain/company';
import { KWBShadow, KWBText } from '@/ui';
import { Help, useHeaderReload } from '@/ui/figures';
import { useLoad } from '@/ui/load';
import { appStyles, useColors } from '@/ui/theme';
import { BarFigure } from './BarFigure';
import type { CardRow } from './cards';
import { NumberFigure } from './NumberFigure';
import type { DrawingProps } from './drawing';
import { PieFigure } from './PieFigure';
import { StackFigure } from './StackFigure';

/**
 * Being a Record over ChartKind, this does not compile until a new kind has its drawing.
 */
const drawings: Readonly<Record<ChartKind, ComponentType<DrawingProps>>> = {
  number: NumberFigure,
  pie: PieFigure,
  bar: BarFigure,
  'stacked-bar': StackFigure,
};

/** The room of a card, kept also while there is nothing to show. */
export function CardFrame({ card, children }: { card: CardRow; children?: ReactNode }) {
  const { background } = useColors();
  return (
    <KWBShadow style={[styles.card, card.isHalf ? styles.half : styles.whole, { backgroundColor: background }]}>
      {children}
    </KWBShadow>
  );
}

interface MetricCardProps {
  card: CardRow;
  dashboard: ReportDashboard;
  fromDate: string;
  toDate: string;
}

/** One chart of the dashboard over the chosen days. */
export const MetricCard = memo(function MetricCard({ card, dashboard, fromDate, toDate }: MetricCardProps) {
  const { link } = useColors();
  // The key names all that changes between reads: another dashboard or other days make another
  // key. The days before are asked for only with numbers, since NumberFigure alone draws them.
  const loaded = useLoad([dashboard.id, fromDate, toDate].join(), () =>
    readChart({ ...card, dashboard, isCompared: card.kind === 'number' }, { fromDate, toDate }),
  );
  useHeaderReload(loaded.reload);
  // A reload hides the old figures as well, so a number never stands there while its successor is
  // on the way.
  if (loaded.state === 'loading' || loaded.isReloading) {
    return (
      <CardFrame card={card}>
        <ActivityIndicator color={link} style={styles.wait} />
      </CardFrame>
    );
  }
  // After a failed read this is undefined: the title falls back to the name of the card's type,
  // and UNKNOWN takes the place of the drawing.
  const answer = loaded.data;
  const Drawing = drawings[card.kind];
  return (
    <CardFrame card={card}>
      <View style={styles.title}>
        <KWBText as="heading" style={styles.name}>
          {answer?.info.label || parseTypeOfChart(card.type)}
        </KWBText>
        {answer?.info.description ? <Help text={answer.info.description} /> : null}
      </View>
      {answer ? <Drawing card={card} answer={answer} /> : <KWBText as="subtext">{UNKNOWN}</KWBText>}
    </CardFrame>
  );
});

const styles = StyleSheet.create({
  card: { flexGrow: 1, minHeight: 104, padding: 10, justifyContent: 'space-between', gap: 8 },
  half: { flexBasis: '45%' },
  whole: { flexBasis: '100%' },
  wait: { flex: 1 },
  title: { ...appStyles.row, gap: 4 },
  name: { flexShrink: 1 },
});

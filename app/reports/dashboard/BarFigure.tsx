/*
 * Turns a chart's rows into bars with labels, and draws nothing when there are none.
 */
import { FormatUtil } from '@/core/numbers';
import { strings } from '@/core/texts';
import { barsOfChart, unitOf } from '@/domain/reports';
import { Bars } from '@/ui/charts/Bars';
import { colors } from '@/ui/theme';
import type { DrawingProps } from './drawing';

/** A ranking. */
export function BarFigure({ card, answer: { info, now } }: DrawingProps) {
  const { unit } = unitOf(now, card.metric) ?? info;
  // Without a unit the template ends in a space, which trimEnd takes off, so the label is the bare
  // number.
  const bars = barsOfChart(now, card, strings('text_other')).map((point) => ({
    ...point,
    label: `${FormatUtil.formatNumber(point.value)} ${unit ?? ''}`.trimEnd(),
  }));
  return bars.length > 0 ? <Bars bars={bars} color={colors.rankColor} /> : null;
}

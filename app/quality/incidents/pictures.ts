import type { ScoreBand } from '@/domain/quality';

/** How severe an incident was, from 1 on. */
const severities = ['very_low', 'low', 'medium', 'high', 'critical'] as const;

/** One that nobody has judged gets the picture for whatever is not known. */
export const severityPicture = (level: number) => `ic_priority_${severities[level - 1] ?? ''}`;

export const chartPictures: Readonly<Record<ScoreBand, string>> = {
  danger: 'ic_chart_warning',
  warning: 'ic_chart_dislike',
  good: 'ic_chart_like',
};

/** Where a score stands on a line. */
export const dotPictures: Readonly<Record<ScoreBand, string>> = {
  danger: 'ic_dot_warning',
  warning: 'ic_dot_dislike',
  good: 'ic_dot_like',
};

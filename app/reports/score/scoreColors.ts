import type { ScoreBand } from '@/domain/quality';
import { colors } from '@/ui/theme';

/** Frame and figure of an incident score, and what they stand on. */
export const scoreColors: Readonly<Record<ScoreBand, { line: string; ground: string }>> = {
  danger: { line: colors.cherry, ground: colors.redHint },
  warning: { line: colors.reminderColor, ground: colors.yellowHint },
  good: { line: colors.grass, ground: colors.greenHint },
};

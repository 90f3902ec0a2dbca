import type { ShownTrip, TimeTone } from '@/domain/trips';
import { colors, helpers } from '@/ui/theme';

const light = helpers('elements', 'light').colors;

/** The bar is light in both schemes, and so whatever stands on it is dark. */
export const barGround = light.gray;

/** What tells the state of a trip beside its time. */
export const toneColors: Readonly<Record<TimeTone, string>> = {
  departed: colors.bergamot,
  past: colors.cherry,
  online: colors.primaryColor,
  plain: 'transparent',
};

export function fillColor({ progress, isEnhanced }: Pick<ShownTrip, 'progress' | 'isEnhanced'>): string {
  if (progress >= 1) return colors.leaf;
  return isEnhanced ? colors.tang : colors.sky;
}

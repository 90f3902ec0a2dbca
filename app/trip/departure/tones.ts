import type { ShownTrip } from '@/domain/trips';
import { colors, helpers } from '@/ui/theme';

const { primary, grey0, gray } = helpers('elements', 'light').colors;

/** The bar is light in both schemes: the colours of the times tell the state of a trip, and have to stay readable. */
export const barGround = gray;

export const timeColors = { departed: colors.bergamot, past: colors.cherry, online: primary, plain: grey0 } as const;

export function fillColor({ progress, isEnhanced }: Pick<ShownTrip, 'progress' | 'isEnhanced'>): string {
  if (progress >= 1) return colors.leaf;
  return isEnhanced ? colors.tang : colors.sky;
}

import type { ShownTrip } from '@/domain/trips';
import { colors, helpers } from '@/ui/theme';

/** What the time of a trip is written in, on the ground of a scheme. */
export const timeColorsIn = ({ link, grey0 }: { link: string; grey0: string }) =>
  ({ departed: colors.bergamot, past: colors.cherry, online: link, plain: grey0 }) as const;

const light = helpers('elements', 'light').colors;

/** The bar is light in both schemes: the colours of the times tell the state of a trip, and have to stay readable. */
export const barGround = light.gray;
export const timeColors = timeColorsIn(light);

export function fillColor({ progress, isEnhanced }: Pick<ShownTrip, 'progress' | 'isEnhanced'>): string {
  if (progress >= 1) return colors.leaf;
  return isEnhanced ? colors.tang : colors.sky;
}

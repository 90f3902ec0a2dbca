import type { CardLook } from '@/domain/tickets';
import { colors, helpers, type Scheme } from '@/ui/theme';

/** The colours of one card. */
export interface Ink {
  ground: string;
  /** The trip, the phone and whatever can be touched. */
  title: string;
  body: string;
}

/** Blue is not readable on a dark ground. */
const ON_DARK = colors.sky;

/** A ground of its own stays as it is in the dark scheme, and its texts stay dark. */
export function inkOf({ ground, white }: CardLook, scheme: Scheme): Ink {
  const theme = helpers('elements', scheme).colors;
  if (!ground) return { ground: theme.background, title: theme.primary, body: theme.grey0 };
  return {
    ground: ground === 'white' ? colors.white : colors[ground],
    title: white === 'title' ? colors.white : white === 'body' ? ON_DARK : colors.primaryColor,
    body: white === 'body' ? colors.white : colors.primaryTextColor,
  };
}

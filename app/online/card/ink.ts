import type { CardLook } from '@/domain/tickets';
import { colors, contrast, helpers, inkOn, readableOn, type Scheme } from '@/ui/theme';

/** The colours of one card. */
export interface Ink {
  ground: string;
  /** The trip, the phone and whatever can be touched. */
  title: string;
  body: string;
}

/** What the eye needs to read a text that stands out by itself. */
const LEAST = 3;

/** A ground of its own stays as it is in the dark scheme, and its texts stay those of the light one. */
export function inkOf({ ground: own, white }: CardLook, scheme: Scheme): Ink {
  const theme = helpers('elements', scheme).colors;
  if (!own) return { ground: theme.background, title: theme.primary, body: theme.grey0 };
  const ground = own === 'white' ? colors.white : colors[own];
  const title = white === 'title' ? colors.white : colors.primaryColor;
  return {
    ground,
    title: contrast(title, ground) < LEAST ? inkOn(ground) : title,
    body: readableOn(ground, white === 'body' ? colors.white : colors.primaryTextColor),
  };
}

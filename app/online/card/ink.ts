import type { CardLook } from '@/domain/tickets';
import { colors, helpers, readableOn, type Scheme } from '@/ui/theme';

/** The colours of one card. */
export interface Ink {
  ground: string;
  /** The trip, the phone and whatever can be touched. */
  title: string;
  body: string;
}

/** A ground of its own stays as it is in the dark scheme, and its texts stay those of the light one. */
export function inkOf({ ground: own, white }: CardLook, scheme: Scheme): Ink {
  const theme = helpers('elements', scheme).colors;
  if (!own) {
    const { background, link, grey0 } = theme;
    return { ground: background, title: readableOn(background, link), body: grey0 };
  }
  const ground = own === 'white' ? colors.white : colors[own];
  return {
    ground,
    title: readableOn(ground, white === 'title' ? colors.white : colors.primaryColor),
    body: readableOn(ground, white === 'body' ? colors.white : colors.primaryTextColor),
  };
}

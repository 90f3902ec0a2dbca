import type { SeatStyle } from '@/domain/tickets';
import { colors } from '@/ui/theme';

/** Colours of the texts on a ticket. They stand on the seat's own ground, which is the same in both schemes. */
export interface Tones {
  text: string;
  caption: string;
  phone: string;
}

/** White texts mean a dark ground, where grey captions and blue numbers could not be read. */
export function tonesOf(look?: SeatStyle): Tones {
  const isDark = Boolean(look?.eTextStyle.color);
  return {
    text: look?.eTextStyle.color ?? colors.primaryTextColor,
    caption: look?.eInternalStyle.color ?? (isDark ? '#CCCCCC' : '#666666'),
    phone: look?.ePhoneStyle.color ?? (isDark ? '#64FFFF' : '#0061C5'),
  };
}

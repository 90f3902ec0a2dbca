import type { SeatStyle } from '@/domain/tickets';
import { colors } from '@/ui/theme';

/** Colours of the texts on a ticket. They stand on the seat's own ground, which is the same in both schemes. */
export interface Tones {
  text: string;
  caption: string;
  phone: string;
  /** Where the passenger gets off */
  exit: string;
  shuttle: string;
  /** A shuttle of which neither the car nor the driver is known */
  unnamedShuttle: string;
}

/** Light texts or captions mean a dark ground, where black, grey, blue and red could not be read. */
export function tonesOf(look?: SeatStyle): Tones {
  const isDark = Boolean(look?.eTextStyle.color ?? look?.eInternalStyle.color);
  return {
    text: isDark ? colors.white : colors.primaryTextColor,
    caption: look?.eInternalStyle.color ?? (isDark ? '#CCCCCC' : '#666666'),
    phone: look?.ePhoneStyle.color ?? (isDark ? '#64FFFF' : '#0061C5'),
    exit: isDark ? colors.cherryHint : colors.cherry,
    shuttle: isDark ? '#64FFFF' : '#1890FF',
    unnamedShuttle: isDark ? '#CCCCCC' : '#333333',
  };
}

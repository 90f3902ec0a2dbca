import type { SeatStyle } from '@/domain/tickets';
import { colors } from '@/ui/theme';

/** Colours of the texts on a ticket. They stand on the seat's own ground, which is the same in both schemes. */
export interface Tones {
  text: string;
  caption: string;
  phone: string;
  /** How many seats the passenger has */
  count: string;
  /** Where the passenger gets off */
  exit: string;
  shuttle: string;
  /** A shuttle of which neither the car nor the driver is known */
  unnamedShuttle: string;
}

const onLight: Tones = {
  text: colors.primaryTextColor,
  caption: '#666666',
  phone: '#0061C5',
  count: '#EB5757',
  exit: colors.cherry,
  shuttle: '#1890FF',
  unnamedShuttle: '#333333',
};

const onDark: Tones = {
  text: colors.white,
  caption: '#CCCCCC',
  phone: '#64FFFF',
  count: colors.cherryHint,
  exit: colors.cherryHint,
  shuttle: '#64FFFF',
  unnamedShuttle: '#CCCCCC',
};

/** A dark ground asks for light texts, or for light captions at least. */
export const tonesOf = (look?: SeatStyle): Tones =>
  look?.eTextStyle.color || look?.eInternalStyle.color ? onDark : onLight;

import { colors, inkOn, isFaint, readableOn } from '@/ui/theme';

/** Colours of the texts on a ticket, each readable on the ticket's own ground. */
export interface Tones {
  text: string;
  caption: string;
  phone: string;
  /** How many seats the passenger has */
  count: string;
  shuttle: string;
  /** A shuttle of which neither the car nor the driver is known */
  unnamedShuttle: string;
  /** Where a shuttle brings the passenger; nothing where it needs a box of its own. */
  shuttleStop?: string;
  /** The chip that says where it was sold */
  source: string;
  sourceGround: string;
}

type Wanted = Readonly<Record<'caption' | 'phone' | 'count' | 'shuttle' | 'unnamedShuttle', string>>;

const onLight: Wanted = {
  caption: '#666666',
  phone: '#0061C5',
  count: '#EB5757',
  shuttle: '#1890FF',
  unnamedShuttle: '#333333',
};

const onDark: Wanted = {
  caption: '#CCCCCC',
  phone: '#64FFFF',
  count: '#EB5757',
  shuttle: '#64FFFF',
  unnamedShuttle: '#CCCCCC',
};

function mix(ground: string): Tones {
  const text = inkOn(ground);
  const isDark = text === '#FFFFFF';
  const wanted = isDark ? onDark : onLight;
  return {
    text,
    caption: readableOn(ground, wanted.caption),
    phone: readableOn(ground, wanted.phone),
    count: readableOn(ground, wanted.count),
    shuttle: readableOn(ground, wanted.shuttle),
    unnamedShuttle: readableOn(ground, wanted.unnamedShuttle),
    shuttleStop: isFaint(wanted.phone, ground) ? undefined : wanted.phone,
    source: isDark ? colors.sea : colors.white,
    sourceGround: isDark ? colors.white : colors.sea,
  };
}

const known = new Map<string, Tones>();

/** Worked out once for each of the few grounds. */
export function tonesOn(ground: string): Tones {
  const tones = known.get(ground) ?? mix(ground);
  known.set(ground, tones);
  return tones;
}

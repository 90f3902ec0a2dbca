import { CloseStatus, InfoStatus, type TripRecord } from '@/domain/records';

/** Where a trip stands. A cancelled one counts as cancelled whatever else its record says. */
type Phase = 'open' | 'departed' | 'confirmed' | 'cancelled';

type TripState = Pick<TripRecord, 'closeStatus' | 'infoStatus' | 'isCustomerTrip'>;

const phases: Readonly<Record<number, Phase | undefined>> = {
  [CloseStatus.NOT_DEPARTED]: 'open',
  [CloseStatus.DEPARTED]: 'departed',
  [CloseStatus.CONFIRMED]: 'confirmed',
};

const phaseOf = ({ closeStatus, infoStatus }: TripState) =>
  infoStatus === InfoStatus.CANCELLED ? 'cancelled' : phases[closeStatus];

interface Rule {
  phases: readonly Phase[];
  /** One of these rights is enough; left out, everybody may do it. */
  rights?: readonly string[];
  /** Leads to the seats: a trip for goods alone has none to sell. */
  isSale?: boolean;
  /** What it writes on the trip. */
  changes?: Readonly<{ closed_status: number } | { status_info: number }>;
}

const rules = {
  update: { phases: ['open', 'departed', 'confirmed', 'cancelled'], rights: ['11055'] },
  restore: { phases: ['cancelled'], changes: { status_info: InfoStatus.PLANNED } },
  contract: { phases: ['open', 'departed', 'confirmed'], rights: ['11046'], isSale: true },
  book: { phases: ['open', 'departed'], isSale: true },
  updateTime: { phases: ['open'], rights: ['11059'] },
  cancel: { phases: ['open'], rights: ['11057'], changes: { status_info: InfoStatus.CANCELLED } },
  /** For screens that also cancel what has left already. */
  cancelDeparted: {
    phases: ['departed', 'confirmed'],
    rights: ['11057'],
    changes: { status_info: InfoStatus.CANCELLED },
  },
  export: { phases: ['open'], rights: ['5009', '11056'], changes: { closed_status: CloseStatus.DEPARTED } },
  import: { phases: ['departed'], rights: ['11027'], changes: { closed_status: CloseStatus.NOT_DEPARTED } },
  confirm: { phases: ['departed'], rights: ['50058', '11085'], changes: { closed_status: CloseStatus.CONFIRMED } },
  refute: { phases: ['confirmed'], rights: ['50059', '11069'], changes: { closed_status: CloseStatus.DEPARTED } },
} as const satisfies Readonly<Record<string, Rule>>;

/** What can be done with a trip: "export" sends it off, "import" takes that back, "refute" opens a confirmed one. */
export type TripAction = keyof typeof rules;

const ruleOf = (action: TripAction): Rule => rules[action];

type IsGranted = (right: string) => boolean;

export function isTripActionGranted(action: TripAction, isGranted: IsGranted): boolean {
  const { rights } = ruleOf(action);
  return !rights || rights.some(isGranted);
}

/** Whether the trip, as it is, can have this done to it. */
export function isTripOpenTo(action: TripAction, trip: TripState): boolean {
  const phase = phaseOf(trip);
  const { phases: open, isSale } = ruleOf(action);
  return phase !== undefined && open.includes(phase) && (!isSale || trip.isCustomerTrip);
}

/** Of the actions that a screen offers, in its order, those that the trip's state and the user's rights allow. */
export const allowedTripActions = (offered: readonly TripAction[], trip: TripState, isGranted: IsGranted) =>
  offered.filter((action) => isTripOpenTo(action, trip) && isTripActionGranted(action, isGranted));

/** What an action writes on the trip; nothing for those that open a screen. */
export const changesOf = (action: TripAction) => ruleOf(action).changes;

import { Right } from '@/core/rights';
import { CloseStatus, InfoStatus, type TripRecord } from '@/domain/records';

/** What can be done with a trip: "export" sends it off, "import" takes that back, "refute" opens a confirmed one. */
export type TripAction =
  | 'update'
  | 'restore'
  | 'contract'
  | 'book'
  | 'updateTime'
  | 'cancel'
  | 'cancelDeparted'
  | 'export'
  | 'import'
  | 'confirm'
  | 'refute';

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

/** It has left or is done with: type, seats, bus, crew and contract stay as they are. */
export const isTripLocked = (trip: TripState) => ['departed', 'confirmed'].includes(phaseOf(trip) ?? '');

interface Rule {
  phases: readonly Phase[];
  /** One of these rights is enough; left out, everybody may do it. */
  rights?: readonly Right[];
  /** Leads to the seats: a trip for goods alone has none to sell. */
  isSale?: boolean;
  /** What it writes on the trip. */
  changes?: Readonly<{ closed_status: number } | { status_info: number }>;
}

const rules: Readonly<Record<TripAction, Rule>> = {
  update: { phases: ['open', 'departed', 'confirmed', 'cancelled'], rights: [Right.OPEN_TRIP_UNIT] },
  restore: { phases: ['cancelled'], changes: { status_info: InfoStatus.PLANNED } },
  contract: { phases: ['open', 'departed', 'confirmed'], rights: [Right.MAKE_CONTRACT], isSale: true },
  book: { phases: ['open', 'departed'], isSale: true },
  updateTime: { phases: ['open'], rights: [Right.CHANGE_TRIP_TIME] },
  cancel: { phases: ['open'], rights: [Right.CANCEL_TRIP], changes: { status_info: InfoStatus.CANCELLED } },
  /** Beside "cancel", for screens that also cancel what has left. */
  cancelDeparted: {
    phases: ['departed', 'confirmed'],
    rights: [Right.CANCEL_TRIP],
    changes: { status_info: InfoStatus.CANCELLED },
  },
  export: {
    phases: ['open'],
    rights: [Right.DEPART_TRIP, Right.DEPART_TRIP_AS_DISPATCHER],
    changes: { closed_status: CloseStatus.DEPARTED },
  },
  import: {
    phases: ['departed'],
    rights: [Right.UNDO_DEPARTURE],
    changes: { closed_status: CloseStatus.NOT_DEPARTED },
  },
  confirm: {
    phases: ['departed'],
    rights: [Right.CONFIRM_TRIP_AS_ACCOUNTANT, Right.CONFIRM_TRIP],
    changes: { closed_status: CloseStatus.CONFIRMED },
  },
  refute: {
    phases: ['confirmed'],
    rights: [Right.UNDO_CONFIRMATION_AS_ACCOUNTANT, Right.UNDO_CONFIRMATION],
    changes: { closed_status: CloseStatus.DEPARTED },
  },
};

type IsGranted = (right: Right) => boolean;

export function isTripActionGranted(action: TripAction, isGranted: IsGranted): boolean {
  const { rights } = rules[action];
  return !rights || rights.some(isGranted);
}

/** Whether the trip, as it is, can have this done to it. */
export function isTripOpenTo(action: TripAction, trip: TripState): boolean {
  const phase = phaseOf(trip);
  const { phases: open, isSale } = rules[action];
  return phase !== undefined && open.includes(phase) && (!isSale || trip.isCustomerTrip);
}

/** Of the actions that a screen offers, in its order, those that the trip's state and the user's rights allow. */
export const allowedTripActions = (offered: readonly TripAction[], trip: TripState, isGranted: IsGranted) =>
  offered.filter((action) => isTripOpenTo(action, trip) && isTripActionGranted(action, isGranted));

/** What an action writes on the trip; nothing for those that open a screen. */
export const changesOf = (action: TripAction) => rules[action].changes;

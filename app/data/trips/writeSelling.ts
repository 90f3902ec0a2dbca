import { overlayOnly, readReply, sendOutside, unexpected } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import type { TripRecord } from '@/domain/records';
import {
  auditForm,
  auditMessage,
  onlineSeats,
  readSummary,
  seatLockOffer,
  wallClock,
  type OnlineChange,
  type OnlineSeats,
} from '@/domain/trips';
import { tripNow } from './lists';
import { readTripSummary } from './tripSummary';
import { changeTrip, type TripOutcome } from './writeTrip';

/** The product under which passengers book. */
const product = 'plq';

interface Selling {
  note?: string;
  is_sell_online?: boolean;
  sell_online_seats?: OnlineSeats;
}

/** Unlike the other writes of a trip, this one names the date as the app does. */
const send = ({ baseId, date, time }: TripRecord, changes: Selling) =>
  KWBOpx.setTripV3({ trip_id: baseId, date, time, ...changes }, { ...overlayOnly, product });

const change = (trip: TripRecord, changes: Selling, isDone: (now: TripRecord) => boolean) =>
  changeTrip(trip, JSON.stringify(changes), (now) => send(now, changes), { isDone });

/**
 * Writes a note in place of the one that the user saw. Where a colleague has written another one meanwhile nothing is
 * sent, and `other` is what stands there now.
 */
export async function writeNote(trip: TripRecord, note: string, seen: string) {
  let other: string | undefined;
  const outcome = await changeTrip(trip, JSON.stringify({ note }), (now) => send(now, { note }), {
    isBuiltOn: true,
    isStillDue: (now) => now.note === seen || now.note === note,
    tellOutdated: (now) => (other = now.note),
    isDone: (now) => now.note === note,
  });
  return { outcome, other };
}

/** Puts a trip on sale to online customers, or takes it off. */
export const sellOnline = (trip: TripRecord, isOn: boolean) =>
  change(trip, { is_sell_online: isOn }, (now) => now.isSellOnline === isOn);

const readSeats = async (trip: TripRecord) => readReply(await readTripSummary(trip, true, overlayOnly), readSummary);

/**
 * Closes seats to online customers, or opens them. The lists of all seats are written, so they are read when it is this
 * write's turn: the lock just before it, or a colleague's, stays. Without them nothing is written.
 */
export async function lockSeats(trip: TripRecord, seats: readonly string[], action: 'lock' | 'unlock') {
  let written: OnlineSeats | undefined;
  const write = async (now: TripRecord) => {
    const summary = await readSeats(now);
    if (!summary.ok) return summary;
    written = onlineSeats(summary.data.seats, seats, action);
    return written.include.length + written.exclude.length > 0
      ? send(now, { sell_online_seats: written })
      : unexpected(200);
  };
  const isDone = async (now: TripRecord) => {
    const summary = written && (await readSeats(now));
    if (!summary?.ok) return false;
    const states = new Map(summary.data.seats.map((seat) => [seat.fullCode, seat]));
    const next = seatLockOffer(seats.map((key) => states.get(key)));
    return next !== undefined && next !== action;
  };
  const outcome: TripOutcome = await changeTrip(trip, `${action} ${seats.join()}`, write, { isDone });
  return outcome === 'written' ? written : undefined;
}

/** An address outside the company's services that keeps a note of changes. */
interface Endpoint {
  url: string;
  headers?: Record<string, string>;
}

/** Notes a change of online selling for people outside the app. Nobody waits for it, or hears of its failure. */
export function reportOnline(
  change: OnlineChange,
  asked: TripRecord,
  endpoints: { webhook?: Endpoint; sheet?: Endpoint },
) {
  const { webhook, sheet } = endpoints;
  const { name, fullName } = AppSession.companyInfo;
  const source = {
    company: name || (fullName ?? ''),
    user: AppSession.userUsername,
    trip: tripNow(asked),
    ...wallClock(Date.now()),
  };
  if (webhook) void sendOutside({ ...webhook, json: { text: auditMessage(change, source) } });
  if (sheet) void sendOutside({ ...sheet, form: auditForm(change, source) });
}

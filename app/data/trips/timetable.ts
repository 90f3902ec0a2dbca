import { runInAction } from 'mobx';
import { isInDoubt, overlayOnly, tellFailure } from '@/core/http';
import { inTurn } from '@/core/latest/inTurn';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { readDay, SessionStore, TripStore } from '@/data/stores';
import { CloseStatus, type TripRecord } from '@/domain/records';
import { buildParamTrip, isFixed, isSameTrip, tripKey, type TripIdentity } from '@/domain/trips';
import { listsOn } from './lists';
import { changeTrip, hasTaken, tellState, type Conditions, type TripOutcome } from './writeTrip';

/** Whether a departure stands in its day as it was to be added. The lists may show other days. */
const isAdded = async (added: TripIdentity, body: Readonly<Record<string, unknown>>) => {
  const day = await readDay(added.date, {});
  return day.ok && day.data.tripsOf([added.baseId]).some((trip) => isSameTrip(trip, added) && hasTaken(trip, body));
};

/** Adds an extra departure. Where no answer came, the day tells whether it is there. */
export async function addTrip(added: TripIdentity, fields: Readonly<Record<string, unknown>>): Promise<TripOutcome> {
  const body = {
    ...buildParamTrip({ ...added, id: '', isVirtual: true }, AppSession.userInfo.companyId ?? ''),
    ...fields,
    is_enhanced: 1,
    closed_status: CloseStatus.NOT_DEPARTED,
  };
  const outcome = await inTurn('trips', `${tripKey(added)} add`, async (): Promise<TripOutcome> => {
    const reply = await KWBOpx.setTrip(body, overlayOnly);
    if (!reply.ok && !isInDoubt(reply)) {
      tellFailure(reply);
      return 'refused';
    }
    await Promise.all(listsOn(added.date).map(({ reload }) => reload()));
    if (reply.ok || (await isAdded(added, body))) return 'written';
    tellFailure(reply);
    return 'unanswered';
  });
  return outcome ?? 'joined';
}

/** A planned trip has no id to be known by at its new time: there one leaves now, and none at the old time any more. */
function movedTo(time: string, from: TripRecord): TripRecord | undefined {
  const days = listsOn(from.date).map(({ store }) => store.trips);
  const after = days.find((trips) => !trips.some((trip) => isSameTrip(trip, from)));
  return after?.find((trip) => isSameTrip(trip, { ...from, time }));
}

/**
 * A trip that is being looked at stays in sight at its new time, unless the user has gone on to another one. What looks at
 * it is asked before the move: word of it may come before its answer, and the lists have then gone on by themselves, as if
 * a colleague had moved it.
 */
function followerOf(from: TripRecord) {
  const wasTarget = isSameTrip(TripStore.target, from);
  const wasSold = isSameTrip(SessionStore.trip, from);
  const isLeft = (shown?: TripRecord, replacement?: { trip?: TripRecord }) =>
    !isSameTrip(shown, from) && !isSameTrip(shown, replacement?.trip);
  return (moved: TripRecord) => {
    const isTarget = wasTarget && !isLeft(TripStore.target, TripStore.replacement);
    const isSold = wasSold && !isLeft(SessionStore.trip, SessionStore.replacement);
    runInAction(() => {
      if (isTarget) TripStore.setTarget(moved);
      if (isSold) SessionStore.setTrip(moved);
    });
  };
}

/**
 * Moves a trip with all its tickets to another time of its day; bus and crew only where they are asked along. One that
 * has left meanwhile stays.
 */
export function moveTrip(
  trip: TripRecord,
  time: string,
  isStaffed: boolean,
  { isStillDue = () => true, tellOutdated = tellState }: Pick<Conditions, 'isStillDue' | 'tellOutdated'> = {},
): Promise<TripOutcome> {
  let follow: (moved: TripRecord) => void = () => undefined;
  const send = async (now: TripRecord) => {
    follow = followerOf(now);
    const reply = await KWBOpx.putTripTime(
      {
        trip_id: now.baseId,
        old_date: now.date,
        old_time: now.time,
        new_date: now.date,
        new_time: time,
        include_trip_info: isStaffed ? 1 : 0,
        enhance: 1,
        remove_old: 1,
        confirmed: 0,
        allow_duplicate: 1,
      },
      overlayOnly,
    );
    if (reply.ok) follow({ ...now, time });
    return reply;
  };
  return changeTrip(trip, `move to ${time}`, send, {
    isStillDue: (now) => !isFixed(now) && isStillDue(now),
    tellOutdated: (now) => (isFixed(now) ? tellState(now) : tellOutdated(now)),
    isDone(now) {
      const moved = now.time === time ? now : movedTo(time, now);
      if (moved) follow(moved);
      return moved !== undefined;
    },
  });
}

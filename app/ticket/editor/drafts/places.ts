import { JsonUtil } from '@/core/json';
import { placeOf, type JourneyEnd } from '@/domain/customers';
import { CustomerInfoUtil, placeInfo, RouteInfoUtil } from '@/domain/packed';
import type { CustomerRecord, PickUpPoint, TripRecord, TripTicket } from '@/domain/records';
import { wallClock } from '@/domain/trips';
import { DateUtil } from '@/core/dates';
import { ends, type ChosenPoint, type KnownPlace, type StoredPoint, type TicketDraft } from './draft';

export type TripPoints = Readonly<Record<JourneyEnd, readonly PickUpPoint[]>>;

export const noPoints: TripPoints = { pickUp: [], dropOff: [] };

/** Where the passenger gets on or off by the ticket as it is stored; empty at the stop itself. */
export function storedPlace(ticket: TripTicket, end: JourneyEnd): Omit<KnownPlace, 'point'> {
  const [place, transitPlace] = ends[end].stored;
  const name = CustomerInfoUtil.getTransitPickUp(ticket[transitPlace]) || CustomerInfoUtil.getPickUp(ticket[place]);
  return { name, isTransit: placeOf(ticket, end).isTransit };
}

/** The point that a ticket was stored with, where its place names one. */
export function storedPoint(ticket: TripTicket, end: JourneyEnd): StoredPoint | undefined {
  const { pointId, transitPointId } = placeInfo.read(ticket[ends[end].stored[0]]);
  const id = pointId || transitPointId;
  return Number(id) > 0 ? { id, isStored: true } : undefined;
}

/** When the trip is at a point; past midnight that is the next date. */
export function pointTime({ date, time }: Pick<TripRecord, 'date' | 'time'>, duration: number) {
  const departure = DateUtil.millisecond(`${date} ${time}`, 'YYYY-MM-DD HH:mm');
  return wallClock(departure + duration * 60_000);
}

export function chosenPoint(trip: Pick<TripRecord, 'date' | 'time'>, { id, duration }: PickUpPoint): ChosenPoint {
  const { date, time } = pointTime(trip, duration);
  return { id, time: `${date} ${time}` };
}

/** The stop is another one than the ticket has. */
export const isNewStop = (draft: TicketDraft, end: JourneyEnd) => {
  const { stop } = ends[end];
  return draft[stop]?.id !== RouteInfoUtil.getId(draft.ticket[stop]);
};

/** A point that was chosen at another stop: the points of this one tell whether it stays. */
export const followsPoints = (draft: TicketDraft) =>
  (['pickUp', 'dropOff'] as const).some((end) => draft[ends[end].point] && isNewStop(draft, end));

/**
 * A place at its stop, whose points are known now. One that was chosen among those of another stop goes, unless this
 * stop has it too; what was typed by hand stays.
 */
export function placeAmong(draft: TicketDraft, end: JourneyEnd, points: readonly PickUpPoint[]): TicketDraft {
  const { point: field } = ends[end];
  const { [field]: point, [end]: name } = draft;
  const offered = points.find(({ id, name: other }) => id === point?.id || other === name);
  if (isNewStop(draft, end) || (point && !('isStored' in point))) {
    return point && !offered ? { ...draft, [end]: '', [field]: undefined } : draft;
  }
  // Of some stored places only the name tells that they are points.
  return offered && !point ? { ...draft, [field]: { id: offered.id, isStored: true } } : draft;
}

interface EarlierPlaces {
  PickupInfo?: string | null;
  DropOffInfo?: string | null;
  DropOffTransferInfo?: string | null;
}

type EarlierPlace = Omit<KnownPlace, 'point'> & { pointId: string };

function journeyOf({ PickupInfo, DropOffInfo, DropOffTransferInfo }: EarlierPlaces): Record<JourneyEnd, EarlierPlace> {
  const pickUp = placeInfo.read(PickupInfo);
  const dropOff = placeInfo.read(DropOffInfo);
  const transit = placeInfo.read(DropOffTransferInfo);
  return {
    pickUp: {
      name: pickUp.transitPlace || pickUp.place,
      pointId: pickUp.pointId,
      isTransit: pickUp.transitPlace !== '',
    },
    dropOff: {
      name: transit.transitPlace || transit.place || dropOff.place || dropOff.transitPlace,
      pointId: dropOff.pointId,
      isTransit: Boolean(DropOffTransferInfo),
    },
  };
}

const findPoint = (points: readonly PickUpPoint[], { name, pointId }: EarlierPlace) =>
  points.find((point) => (name && point.name === name) || (pointId && point.id === pointId));

/** The passenger got on where this trip sets down, or the other way round. */
const isWayBack = ({ pickUp, dropOff }: Record<JourneyEnd, EarlierPlace>, offered: TripPoints) =>
  (!findPoint(offered.pickUp, pickUp) && findPoint(offered.dropOff, pickUp) !== undefined) ||
  (!findPoint(offered.dropOff, dropOff) && findPoint(offered.pickUp, dropOff) !== undefined);

/**
 * Where a known passenger got on and off the last time that they went this way. A place that this trip does not offer is
 * filled in as a text without a point, so that the two never name different places.
 */
export function earlierPlaces(
  { points }: Pick<CustomerRecord, 'points'>,
  trip: Pick<TripRecord, 'date' | 'time'>,
  offered: TripPoints,
): Record<JourneyEnd, KnownPlace> | undefined {
  const journeys = JsonUtil.recordsIn<EarlierPlaces>(points).map(journeyOf);
  const last = journeys.find((journey) => !isWayBack(journey, offered));
  if (!last) return undefined;

  const place = (end: JourneyEnd): KnownPlace => {
    const { name, isTransit } = last[end];
    const found = findPoint(offered[end], last[end]);
    return { name, isTransit, point: found && chosenPoint(trip, found) };
  };
  return { pickUp: place('pickUp'), dropOff: place('dropOff') };
}

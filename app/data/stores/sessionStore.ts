import { DateUtil } from '@/core/dates';
import { quiet, readReply, together, type CallFlags, type Reply } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { KWBConverter } from '@/data/records';
import { RouteInfoUtil, SeatTemplateInfoUtil, VehicleInfoUtil, type Area } from '@/domain/packed';
import {
  CloseStatus,
  type StageRecord,
  type TemplateRecord,
  type TripRecord,
  type VehicleRecord,
} from '@/domain/records';
import { isCancelledTrip } from '@/domain/tickets';
import { findAgain, isSameBus, isSameTrip, soldFrom, tripKey, type Day } from '@/domain/trips';
import { readDay, seesDepartedTrips } from './day';
import { chooseTrip, departuresBetween, departuresOn, nextFirst, routesSoldWith } from './departures';
import { load, loadFlags } from './load';
import { chosenFor, dateNow } from './presence';
import { TemplateStore, VehicleStore } from './references';
import { stopPointsIn } from './stopPoints';
import { createStore } from './store';
import { keepUnchanged } from './unchanged';

interface Stretch {
  fromArea?: Area;
  toArea?: Area;
}

/** Date, route and trip, and in stage selling the two stops. */
interface Choice extends Stretch {
  date: string;
  route?: TripRecord;
  trip?: TripRecord;
}

/** A choice that is put aside, with what its date becomes as the days pass. */
interface Parked extends Choice {
  chosenOn: string;
  isNamed: boolean;
}

/** What a screen chooses. What is left out is none. */
export interface SessionChoice extends Choice {
  refreshing: boolean;
  /** A notice or a search has named the date, which may lie past those that are open to the user. */
  isNamed?: boolean;
}

/** What nobody here has chosen. */
export type Replacement = Readonly<{
  /** It took the place of the departure on sale, which was no longer on offer. */
  trip?: TripRecord;
  /** It is the same bus, which leaves at another time now. */
  isMoved?: boolean;
  /** The company has changed between routes and stages. */
  isStageMode?: boolean;
}>;

interface Offer extends Stretch {
  isStageMode: boolean;
  day: Day;
  groups: unknown;
  stages: readonly StageRecord[];
}

const fields = () => ({
  ...loadFlags(),
  /** The company sells stretches of a trip instead of routes. */
  isStageMode: Boolean(AppSession.systemConfig.stageMode),
  date: DateUtil.getCurrent(),
  /** The day on which that was chosen. */
  chosenOn: DateUtil.getCurrent(),
  /** It may be looked at, whatever the company's limits are. */
  isNamed: false,
  /** What was on sale has gone by itself: whoever looks at the map again will hear of the departure that comes. */
  isMovedOn: false,
  /** The trip stays though it is cancelled: it was by the time that the user opened it, to look after its passengers. */
  mayBeCancelled: false,
  /** The user reads or writes about the trip on another screen: it stays until they look at the map again. */
  isAway: false,
  /** Whether only tickets from `fromArea`, or to `toArea`, are shown. */
  isFromArea: true,
  fromArea: undefined as Area | undefined,
  isToArea: true,
  toArea: undefined as Area | undefined,
  routes: [] as readonly TripRecord[],
  route: undefined as TripRecord | undefined,
  trips: [] as readonly TripRecord[],
  trip: undefined as TripRecord | undefined,
  /** Until the user has been told of it, or chooses something else; a new object each time. */
  replacement: undefined as Replacement | undefined,
  /** The choice that a return trip interrupted. */
  parked: undefined as Parked | undefined,
  /**
   * Somebody works on one trip from end to end: the chosen stops do not count, and no reload puts another departure in
   * its place.
   */
  isWholeTrip: false,
});

const defaultRoute = (routes: readonly TripRecord[]) =>
  routes.find(({ id }) => id === AppSession.userInfo.defaultRouteId) ?? routes[0];

/** A trip of another route changes the route too, where one is chosen. */
const routeWith = (trip: TripRecord | undefined, route: TripRecord | undefined, routes: readonly TripRecord[]) =>
  trip && route && route.id !== trip.baseId ? routes.find(({ id }) => id === trip.baseId) : route;

/**
 * A trip that was cancelled or has left, as it is by now; nothing where `next` is the same bus at another time. Who is
 * not shown departed trips knows them by their absence, and may not be allowed to see who is on board.
 */
function goneFrom(trips: readonly TripRecord[], trip: TripRecord | undefined, next: TripRecord | undefined) {
  const again = trip && findAgain(trips, trip);
  if (again) return again === next ? undefined : again;
  return trip && !seesDepartedTrips() ? { ...trip, closeStatus: CloseStatus.DEPARTED } : trip;
}

/** The chosen stop as the company has it now; without a choice, the end of a route. */
function stopAgain(points: readonly Area[], chosen: Area | undefined, end: string | undefined) {
  if (!chosen) return end ? RouteInfoUtil.getArea(end) : undefined;
  return points.find(({ id }) => id === chosen.id);
}

async function readStops(flags: CallFlags): Promise<Reply<Area[]>> {
  const reply = await KWBOpx.getPoint({ companyId: AppSession.userInfo.companyId }, flags);
  return readReply(reply, ({ data }) =>
    stopPointsIn(data).map(({ id, code, name }) => ({
      id: String(id),
      code: String(code || name),
      name: String(name),
    })),
  );
}

async function readStages(date: string, from: Area, to: Area, flags: CallFlags): Promise<Reply<StageRecord[]>> {
  const { companyId: company_id } = AppSession.userInfo;
  const reply = await KWBOpx.getTrip({ company_id, date, from_id: from.id, to_id: to.id }, flags);
  return readReply(reply, ({ data }) => KWBConverter.convertStage(data?.stages) ?? []);
}

/** What stage selling needs beside the day, asked for as soon as it can be. The chosen route leads from end to end. */
function askForStages({ date, route, fromArea, toArea }: Choice, flags: CallFlags) {
  const stops = readStops(flags);
  const stages = fromArea && toArea && readStages(date, fromArea, toArea, flags);
  return async (day: Day): Promise<Reply<Stretch & Pick<Offer, 'stages'>>> => {
    const listed = await stops;
    if (!listed.ok) return listed;
    const whole = day.routes.find(({ id }) => id === route?.id) ?? defaultRoute(day.routes);
    const from = stopAgain(listed.data, fromArea, whole?.fromArea);
    const to = stopAgain(listed.data, toArea, whole?.toArea);
    if (!from || !to) return { ...listed, data: { fromArea: from, toArea: to, stages: [] } };
    const found = await (stages || readStages(date, from, to, flags));
    return readReply(found, (records) => ({ fromArea: from, toArea: to, stages: records }));
  };
}

/** `isByStage` is how the company sold until now: on a slow line nobody waits to hear it again. */
async function readOffer(choice: Choice, isByStage: boolean, flags: CallFlags): Promise<Reply<Offer>> {
  const { companyId: company_id } = AppSession.userInfo;
  const { date, fromArea, toArea } = choice;
  const asked = isByStage ? askForStages(choice, flags) : undefined;
  const replies = await together(
    KWBOpx.getSystemConfig({ company_id, userId: AppSession.userId, groups: ['BOOKING_SHEET'] }, quiet),
    KWBOpx.getAreaGroup({ company_id }, flags),
    readDay(date, flags),
  );
  if (!replies.ok) return replies;
  const [settings, groups, day] = replies.data;
  const sheet = settings.data?.BOOKING_SHEET;
  // An answer without these settings says nothing of how the company sells.
  const isStageMode = sheet ? Number(sheet.stage_bks_mode) > 0 : isByStage;
  const offer = { isStageMode, day, groups: groups.data?.result, stages: [] };
  // Stops that were chosen while it sold by stage are nobody's choice any more.
  if (!isStageMode) return { ...replies, data: isByStage ? offer : { ...offer, fromArea, toArea } };
  const readStretch = asked ?? askForStages(choice, flags);
  return readReply(await readStretch(day), (found) => ({ ...offer, ...found }));
}

/** The date, route and trip that seats are sold on. */
export const SessionStore = createStore(fields, {
  /** The trip's seat template, with the seats that are closed on this trip. */
  get template(): Partial<TemplateRecord> {
    const id = SeatTemplateInfoUtil.getId(this.trip?.templateInfo ?? '');
    const template = TemplateStore.templates.find((one) => one.id === id);
    return { ...template, lockPositions: SeatTemplateInfoUtil.getLockedPositions(template, this.vehicle) };
  },
  get vehicle(): Partial<VehicleRecord> {
    const id = VehicleInfoUtil.getId(this.trip?.vehicleInfo ?? '');
    return VehicleStore.vehicles.find((one) => one.id === id) ?? {};
  },

  /** The date that the day has made of the chosen one. */
  get dateDue(): string {
    return dateNow(this.date, this.chosenOn, !this.isNamed);
  },
  get choice(): Choice {
    const { date, route, trip, fromArea, toArea } = this;
    return { date, route, trip, fromArea, toArea };
  },

  setTrip(trip: TripRecord | undefined) {
    const mayBeCancelled = isCancelledTrip(trip ?? {});
    const route = routeWith(trip, this.route, this.routes);
    this.assign({ trip, route, mayBeCancelled, replacement: undefined, isMovedOn: false });
  },
  setSession({ refreshing, isNamed = false, date, route, trip, fromArea, toArea }: SessionChoice) {
    this.choose({ date, route, trip, fromArea, toArea });
    const mayBeCancelled = isNamed || this.mayBeCancelled;
    this.assign({ refreshing, isNamed, mayBeCancelled, replacement: undefined, isMovedOn: false });
  },
  /** Goes on with the day. A user who sold something on the former one will hear of the departure that comes. */
  keepUp() {
    const isMovedOn = this.trip !== undefined;
    this.choose({ date: this.dateDue, trip: undefined });
    this.assign({ isMovedOn, refreshing: true });
  },
  /**
   * Another day, route or stretch has departures of its own: until they are read, none is on offer, and what is known of
   * the chosen one follows.
   */
  choose(choice: Partial<Choice>) {
    const chosen = () => [this.date, this.route?.id, this.fromArea?.id, this.toArea?.id].join();
    const [before, { date, trip: former }] = [chosen(), this];
    this.assign(choice);
    const isOpened = this.mayBeCancelled || !isSameBus(former, this.trip);
    this.mayBeCancelled = isOpened && isCancelledTrip(this.trip ?? {});
    if (this.date !== date) this.assign({ chosenOn: chosenFor(this.date), isNamed: false });
    if (chosen() !== before) this.assign({ trips: [], failure: undefined, isMovedOn: false });
    const { trip, fromArea } = this;
    if (trip?.pickUpTime && trip.pickUpStopId !== fromArea?.id) this.trip = soldFrom(trip, fromArea?.id ?? '');
  },
  setDate(date: string) {
    this.choose({ date });
  },
  setRoute(route: TripRecord | undefined) {
    this.choose({ route });
  },
  setFromArea(fromArea: Area | undefined) {
    this.choose({ fromArea });
  },
  setToArea(toArea: Area | undefined) {
    this.choose({ toArea });
  },

  /** Chooses for a return trip; `regain` brings the present choice back. */
  renew(date: string, route?: TripRecord, trip?: TripRecord) {
    this.parked = { ...this.choice, chosenOn: this.chosenOn, isNamed: this.isNamed };
    this.choose({ date, route, trip });
  },
  regain() {
    if (!this.parked) return;
    const { chosenOn, isNamed, ...choice } = this.parked;
    this.choose(choice);
    this.assign({ chosenOn, isNamed, parked: undefined });
  },

  /** Loads the departures on offer, and keeps what is chosen as long as it is among them. */
  fetchSession(flags: CallFlags = quiet) {
    return load('session', {
      subject: () => [this.date, this.fromArea?.id, this.toArea?.id].join(),
      read: () => readOffer(this.choice, this.isStageMode, flags),
      write: (offer) => this.takeOffer(offer),
      main: this,
    });
  },
  /** Reads the departures again for somebody who waits for them. */
  reload() {
    this.refreshing = true;
    return this.fetchSession();
  },
  takeOffer({ isStageMode, day, groups, fromArea, toArea, stages }: Offer) {
    const { routes } = day;
    const again = routes.find(({ id }) => id === (this.isWholeTrip ? this.trip?.baseId : this.route?.id));
    // Where no route leads back, the user chooses one: the usual one would sell the way out again.
    const isOpen = isStageMode || this.parked !== undefined;
    const other = isOpen ? undefined : this.route ? routes[0] : defaultRoute(routes);
    // A day may come without any record: it takes away no chosen route.
    const route = again ?? (routes.length === 0 ? this.route : other);
    const stretch = isStageMode && fromArea && toArea ? departuresBetween(day, fromArea, toArea, stages) : [];
    const offered = isStageMode ? stretch : route ? departuresOn(day, routesSoldWith(route.id, groups)) : [];
    const now = Date.now();
    const trips = keepUnchanged(nextFirst(offered, now), this.trips, tripKey);
    const next = this.isWholeTrip ? this.trip : chooseTrip(trips, this.trip, now, this.mayBeCancelled);
    const wasOffered = this.isMovedOn || this.trips.some((one) => isSameTrip(one, this.trip));
    const isGone = wasOffered && !isSameTrip(this.trip, next);
    const kept = isGone && this.isAway ? goneFrom(trips, this.trip, next) : undefined;
    const trip = kept ?? next;
    const isReplaced = isGone && !kept && trip !== undefined;
    const isMovedOn = kept !== undefined || (isGone && trip === undefined);
    const isMoved = (this.replacement?.isMoved ?? true) && isSameBus(this.trip, next);
    const hasTurned = this.loaded && isStageMode !== this.isStageMode;
    // Before the trip itself, so that whoever listens knows what was being done on the former one.
    if (isReplaced || hasTurned) {
      this.replacement = {
        ...this.replacement,
        ...(isReplaced && { trip, isMoved }),
        ...(hasTurned && { isStageMode }),
      };
    }
    const mayBeCancelled = this.mayBeCancelled && isCancelledTrip(trip ?? {});
    const shown = isReplaced ? routeWith(trip, route, routes) : route;
    this.assign({ isStageMode, routes, route: shown, fromArea, toArea, trips, trip, isMovedOn, mayBeCancelled });
  },
});

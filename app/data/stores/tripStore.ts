import { observe } from 'mobx';
import { DateUtil } from '@/core/dates';
import { quiet, readReply, type CallFlags, type Reply } from '@/core/http';
import { JsonUtil } from '@/core/json';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { fareTable, seatFares, type FareConfig, type SeatFare } from '@/domain/fares';
import { RouteInfoUtil, type Fare } from '@/domain/packed';
import type { TripRecord } from '@/domain/records';
import { findAgain, isSameTrip, tripKey, type RouteGroup } from '@/domain/trips';
import { readDay, seesAllRoutes, seesDepartedTrips } from './day';
import { nextOnRoute } from './departures';
import { load, loadFlags } from './load';
import { chosenFor, dateNow } from './presence';
import { readFares } from './readFares';
import { createStore } from './store';
import { keepUnchanged } from './unchanged';

const ofTarget = () => ({
  seatTemplateId: undefined as FareConfig['seat_template'],
  fares: [] as readonly Fare[],
  /** Fares by stretch, after the promotion in force. */
  seatFares: [] as readonly SeatFare[],
});

const fields = () => ({
  ...loadFlags(),
  /** The date of the trip board. */
  fromDate: DateUtil.getCurrent(),
  /** The day on which that was chosen. */
  chosenOn: DateUtil.getCurrent(),
  /** The end of the chosen period, where there is one. */
  toDate: '',
  routes: [] as readonly TripRecord[],
  trips: [] as readonly TripRecord[],
  /** The trip acted on. */
  target: undefined as TripRecord | undefined,
  /** The departure that took the place of the target when that was no longer shown; a new object each time. */
  replacement: undefined as Readonly<{ trip: TripRecord }> | undefined,
  ...ofTarget(),
  groupRoutes: [] as readonly RouteGroup[],
});

const noGroups: Reply<{ data?: unknown }> = { ok: true, status: 200, data: {} };

/** The trips of the trip board and of the trip forms. */
export const TripStore = createStore(fields, {
  /** The date that the day has made of the chosen one. */
  get dateDue(): string {
    return dateNow(this.fromDate, this.chosenOn);
  },
  /** The trips of one day never stand under the date of another. */
  setTrip(refreshing: boolean, fromDate: string, toDate = '') {
    if (fromDate !== this.fromDate) this.assign({ ...loadFlags(), trips: [], chosenOn: chosenFor(fromDate) });
    this.assign({ refreshing, fromDate, toDate });
  },
  /** Goes on with the day. What was acted on belongs to the former one. */
  keepUp() {
    this.target = undefined;
    this.setTrip(true, this.dateDue);
  },
  setFromDate(fromDate: string) {
    this.setTrip(this.refreshing, fromDate, this.toDate);
  },

  fetchTrip(flags: CallFlags = quiet) {
    return load('board', {
      subject: () => this.fromDate,
      read: async () =>
        readReply(await readDay(this.fromDate, flags), (day) => ({ routes: day.routes, trips: day.tripsOf() })),
      write: ({ routes, trips }) => {
        this.routes = routes;
        this.trips = keepUnchanged(trips, this.trips, tripKey);
        const target = this.target && this.followTarget(this.target);
        // Before the target itself, so that whoever listens knows what was being done on the former one.
        if (target && !findAgain([target], this.target as TripRecord)) this.replacement = { trip: target };
        this.target = target;
      },
      main: this,
    });
  },
  /** Reads the day again for somebody who waits for it. */
  reload() {
    this.refreshing = true;
    return this.fetchTrip();
  },
  /** The target after a reload. Users who do not see departed trips go on with the next one of the route. */
  followTarget(target: TripRecord): TripRecord {
    const next = seesDepartedTrips() ? undefined : nextOnRoute(this.trips, target.baseId, Date.now());
    return findAgain(this.trips, target) ?? next ?? target;
  },

  fetchFare(flags: CallFlags = quiet) {
    return load('board fares', {
      subject: () => this.target && tripKey(this.target),
      read: async () => {
        const trip = this.target as TripRecord;
        return readReply(await readFares(trip, 'prices and promotions', flags), ({ data }) => {
          const table = fareTable(data, trip, { now: Date.now() });
          return {
            seatTemplateId: table.base?.seat_template,
            fares: table.fares,
            seatFares: seatFares(table, RouteInfoUtil.getStages(trip.routeInfo)),
          };
        });
      },
      write: (fares) => this.assign(fares),
      part: this,
    });
  },

  fetchGroupRoute(flags: CallFlags = quiet) {
    return load('route groups', {
      read: async () => {
        const { companyId: company_id } = AppSession.userInfo;
        const reply = seesAllRoutes() ? await KWBOpx.getGroupRoute({ company_id }, flags) : noGroups;
        return readReply(reply, ({ data }) =>
          JsonUtil.recordsIn<RouteGroup>(data).filter(({ status }) => status === 1),
        );
      },
      write: (groupRoutes) => {
        this.groupRoutes = groupRoutes;
      },
    });
  },
});

// In the same action as the change: no screen sees the fares of one trip under the name of another.
observe(TripStore, 'target', ({ oldValue, newValue }) => {
  if (!isSameTrip(oldValue, newValue)) TripStore.assign(ofTarget());
});

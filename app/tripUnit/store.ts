import { observe } from 'mobx';
import { DateUtil } from '@/core/dates';
import { quiet, readReply, type Reply } from '@/core/http';
import { JsonUtil } from '@/core/json';
import type { ParamOf } from '@/core/navigation';
import { KWBOpx } from '@/core/services';
import { Clock, createStore, load, SessionStore, TicketStore, TripStore, unlessEqual } from '@/data/stores';
import { readTripSummary } from '@/data/trips';
import { isSoldOnline, type SellingConfig } from '@/domain/fares';
import { RouteInfoUtil } from '@/domain/packed';
import type { TripRecord, TripTicket } from '@/domain/records';
import { nothingPicked, tickedTickets, type UnitSelection } from '@/domain/seats';
import {
  hasPassed,
  isSameBus,
  isSameTrip,
  readSummary,
  tripKey,
  type SeatState,
  type TripSummary,
} from '@/domain/trips';

/** The way out, while the seats of the way back are chosen. */
interface Outward {
  trip: TripRecord;
  selection: UnitSelection;
  /** Whose journey it is. */
  customerInfo: string;
}

const ofTrip = () => ({
  selection: nothingPicked,
  /** The selection as the panel shows it: a frame later, so that the touched seat answers at once. */
  shown: nothingPicked,
  summary: undefined as TripSummary | undefined,
  /** The departure that was touched, until the workspace is there. */
  next: undefined as TripRecord | undefined,
  /** Online customers can buy it by the company's rules, whatever the trip's own record says; unknown until these are read. */
  isOnSale: undefined as boolean | undefined,
});

const fields = () => ({
  ...ofTrip(),
  parked: undefined as Outward | undefined,
  /** Seats are drawn small, with nothing but their names. */
  isCompact: false,
  /** Seats are drawn large enough to hit a phone number on them. */
  isLarge: false,
  /** What the screen was opened with. */
  param: {} as ParamOf<'TripUnit'>,
});

/** Loads something of the trip worked on; an answer for another trip is dropped. */
const loadOfTrip = <Data>(
  name: string,
  read: (trip: TripRecord) => Promise<Reply<Data>>,
  write: (data: Data) => void,
) =>
  load(name, {
    subject: () => TripStore.target && tripKey(TripStore.target),
    read: () => read(TripStore.target as TripRecord),
    write,
  });

async function readSale(trip: TripRecord) {
  const { baseId, date, time, isEnhanced, fromArea, toArea } = trip;
  const query = { route_id: baseId, date: DateUtil.convertServer(date), time, ...(isEnhanced && { is_enhance: 1 }) };
  return readReply(await KWBOpx.getSellOnlineConfig(query, quiet), ({ configs, sellingConfigType }) => {
    const stretch = { fromId: RouteInfoUtil.getId(fromArea), toId: RouteInfoUtil.getId(toArea) };
    const rules = JsonUtil.recordsIn<SellingConfig>(configs);
    return { isOnSale: sellingConfigType === 'ONLINE' || isSoldOnline(rules, { tripId: baseId, date, ...stretch }) };
  });
}

/** What is selected in the workspace of a trip, and what is known of the trip's sale there. */
export const UnitStore = createStore(fields, {
  /** The tickets that actions are for. */
  get tickets(): readonly TripTicket[] {
    return tickedTickets(this.selection, TicketStore.tickets);
  },
  get shownTickets(): readonly TripTicket[] {
    return tickedTickets(this.shown, TicketStore.tickets);
  },
  /** What the summary says of each seat. */
  get states(): ReadonlyMap<string, SeatState> {
    return new Map(this.summary?.seats.map((seat) => [seat.fullCode, seat]));
  },
  /** Nobody buys a seat online on a trip that has left. */
  get isOnline(): boolean {
    const { target } = TripStore;
    return this.isOnSale === true && target !== undefined && !hasPassed(target, Clock.now);
  },

  fetchSummary() {
    return loadOfTrip(
      'unit summary',
      async (trip) => readReply(await readTripSummary(trip, true), readSummary),
      (summary) => {
        this.summary = unlessEqual(summary, this.summary);
      },
    );
  },
  async fetchSale() {
    const outcome = await loadOfTrip('unit sale', readSale, ({ isOnSale }) => {
      this.isOnSale = isOnSale;
    });
    if (outcome === 'failed') this.assign({ isOnSale: this.isOnSale ?? false });
    return outcome;
  },
});

// In the same action as the change: nothing of one trip is ever seen, or selected, on another.
observe(SessionStore, 'trip', ({ oldValue, newValue }) => {
  if (isSameTrip(oldValue, newValue)) return;
  const { selection, shown } = UnitStore;
  UnitStore.assign({ ...ofTrip(), ...(isSameBus(oldValue, newValue) && { selection, shown }) });
});

import { observe } from 'mobx';
import { quiet, readReply, type CallFlags, type Reply } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { KWBConverter } from '@/data/records';
import { applicableFares, type FareConfig } from '@/domain/fares';
import type { TripRecord, TripTicket } from '@/domain/records';
import type { SelectionMode } from '@/domain/seats';
import { tripQuery } from '@/domain/tickets';
import { isSameTrip, tripKey } from '@/domain/trips';
import { load, loadFlags, type Outcome } from './load';
import { placeTickets } from './placing';
import { readFares } from './readFares';
import { SessionStore } from './sessionStore';
import { createStore } from './store';
import { noPapers, paperReaders, type TicketPapers } from './ticketPapers';
import { keepUnchanged, unlessEqual } from './unchanged';

const ofTrip = () => ({
  ...loadFlags(),
  /** The price lists and promotions that apply to the trip, the one in force first. */
  fares: [] as readonly FareConfig[],
  tickets: [] as readonly TripTicket[],
  /** Cancelled tickets that the seat map still shows. */
  drafts: [] as readonly TripTicket[],
  ...noPapers(),
});

const selection = () => ({
  /** The ticket acted on. */
  target: undefined as TripTicket | undefined,
  /** The other selected tickets. */
  references: [] as readonly TripTicket[],
});

const fields = () => ({
  ...ofTrip(),
  ...selection(),
  mode: 'none' as SelectionMode,
  /** The selection that a return trip interrupted. */
  parked: undefined as ReturnType<typeof selection> | undefined,
});

/** Loads something of the session trip; an answer for another trip is dropped. */
const loadOfTrip = <Data>(
  name: string,
  read: (trip: TripRecord) => Promise<Reply<Data>>,
  write: (data: Data) => void,
  main?: ReturnType<typeof fields>,
): Promise<Outcome> =>
  load(name, {
    subject: () => SessionStore.trip && tripKey(SessionStore.trip),
    read: () => read(SessionStore.trip as TripRecord),
    write,
    main,
  });

const idOf = ({ id }: TripTicket) => id;

/** The tickets of the session trip, and what is being done with them. */
export const TicketStore = createStore(fields, {
  get adding() {
    return this.mode === 'adding';
  },
  get moving() {
    return this.mode === 'moving';
  },
  get rounding() {
    return this.mode === 'rounding';
  },
  /** The selected tickets, the one acted on first. */
  get selected(): readonly TripTicket[] {
    return this.target ? [this.target, ...this.references] : this.references;
  },
  select([target, ...references]: readonly TripTicket[]) {
    this.assign({ target, references });
  },

  fetchFare(flags: CallFlags = quiet) {
    return loadOfTrip(
      'fares',
      async (trip) =>
        readReply(await readFares(trip, 'prices', flags), ({ data }) => applicableFares(data, trip, Date.now())),
      (fares) => {
        this.fares = unlessEqual(fares, this.fares);
      },
    );
  },

  fetchTicket(flags: CallFlags = quiet) {
    return loadOfTrip(
      'tickets',
      async (trip) => {
        return readReply(await KWBOpx.getTicket(tripQuery(trip), flags), ({ data }) => {
          const records = KWBConverter.convertTicket(data?.tickets);
          return records && placeTickets(records, trip);
        });
      },
      ({ tickets, drafts }) => {
        this.tickets = keepUnchanged(tickets, this.tickets, idOf);
        this.drafts = keepUnchanged(drafts, this.drafts, idOf);
        if (this.mode === 'none') this.refreshSelection();
        this.fetchPapers();
      },
      this,
    );
  },
  /** Reads the tickets again for somebody who waits for them. Until they are there, no seat takes a tap. */
  reloadTicket(flags?: CallFlags) {
    this.refreshing = true;
    return this.fetchTicket(flags);
  },
  /** The same with the fares: everything that the seat map shows of its trip. */
  reload() {
    void this.fetchFare();
    return this.reloadTicket();
  },
  /** Selected tickets follow a reload; those that are gone stay selected as they were. */
  refreshSelection() {
    const chosen = new Set(this.references.map(idOf));
    const references = this.tickets.filter(({ id }) => chosen.has(id));
    this.target = this.tickets.find(({ id }) => id === this.target?.id) ?? this.target;
    if (references.length > 0) this.references = references;
  },

  /** Each service answers for itself, so a slow one holds up no other. */
  fetchPapers() {
    for (const name of Object.keys(paperReaders) as (keyof TicketPapers)[]) {
      void loadOfTrip<unknown>(
        name,
        (trip) => paperReaders[name](trip, this.tickets),
        (found) => this.assign({ [name]: unlessEqual(found, this[name]) }),
      );
    }
  },

  /** Puts the selection aside for a return trip; `regain` brings it back. */
  renew(tickets: readonly TripTicket[] = []) {
    this.parked = { target: this.target, references: this.references };
    this.select(tickets);
  },
  regain() {
    this.assign({ ...this.parked, parked: undefined });
  },
  /** Drops the selection and the mode; the tickets stay. */
  reset() {
    this.assign({ ...selection(), mode: 'none' });
  },
});

// In the same action as the change: no screen sees the tickets of one trip on the seats of another.
observe(SessionStore, 'trip', ({ oldValue, newValue }) => {
  if (!isSameTrip(oldValue, newValue)) TicketStore.assign(ofTrip());
});

import { observe } from 'mobx';
import { overlayOnly, quiet, readReply, type CallFlags, type Reply } from '@/core/http';
import { unasked } from '@/core/latest';
import { KWBConverter } from '@/data/records';
import { applicableFares, type FareConfig } from '@/domain/fares';
import { TicketStatus, type TripRecord, type TripTicket } from '@/domain/records';
import { withoutTickets, type SelectionMode, type TicketsOfTrip } from '@/domain/seats';
import { isSameTrip, tripKey, type TripIdentity } from '@/domain/trips';
import { load, loadFlags, type Outcome } from './load';
import { placeTickets } from './placing';
import { readFares } from './readFares';
import { readTickets } from './readTickets';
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
const isCancelled = ({ status }: TripTicket) => status === TicketStatus.CANCELLED;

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
      async (trip) =>
        readReply(await readTickets(trip, flags), (tickets) => {
          const records = KWBConverter.convertTicket(tickets);
          return records && placeTickets(records, trip);
        }),
      ({ tickets, drafts }) => {
        this.tickets = keepUnchanged(tickets, this.tickets, idOf);
        this.drafts = keepUnchanged(drafts, this.drafts, idOf);
        this.refreshSelection([...this.tickets, ...this.drafts]);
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
    const tickets = this.reloadTicket();
    // Nobody waits for the prices, and on a slow line they would hold up the seats.
    void tickets.then(() => this.fetchFare());
    return tickets;
  },
  /**
   * Which tickets are selected stays; what they hold follows each reload, so that nobody undoes a colleague's change.
   * One that has left its trip keeps the record of before.
   */
  refreshSelection(fresh: readonly TripTicket[]) {
    if (this.selected.length === 0) return;
    const byId = new Map(fresh.map((ticket) => [ticket.id, ticket]));
    const asItIsNow = (ticket: TripTicket) => {
      const now = byId.get(ticket.id);
      return now && isCancelled(now) === isCancelled(ticket) ? now : ticket;
    };
    this.references = keepUnchanged(this.references.map(asItIsNow), this.references, idOf);
    this.target = this.target && asItIsNow(this.target);
  },
  /** Selected tickets of another trip as they are there now; resolves to all that it has. */
  async followTrip(trip: TripIdentity): Promise<TicketsOfTrip | undefined> {
    const reply = readReply(await readTickets(trip, overlayOnly), KWBConverter.convertTicket);
    if (!reply.ok) return undefined;
    const onTrip = placeTickets(reply.data, {
      routeInfo: '',
      fromId: '',
      fromArea: '',
      toArea: '',
      date: trip.date,
      time: trip.time,
    });
    this.refreshSelection([...onTrip.tickets, ...onTrip.drafts]);
    return onTrip;
  },
  /** These tickets are selected no longer. */
  letGo(ids: ReadonlySet<string>) {
    if (!this.selected.some(({ id }) => ids.has(id))) return;
    const { mode, target, references } = withoutTickets(
      { mode: this.mode, target: this.target, references: this.references, codes: [] },
      ids,
    );
    this.assign({ mode, target, references });
  },

  /** Each service answers for itself, so a slow one holds up no other. */
  fetchPapers() {
    for (const name of Object.keys(paperReaders) as (keyof TicketPapers)[]) {
      void unasked(() =>
        loadOfTrip<unknown>(
          name,
          (trip) => paperReaders[name](trip, this.tickets),
          (found) => this.assign({ [name]: unlessEqual(found, this[name]) }),
        ),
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

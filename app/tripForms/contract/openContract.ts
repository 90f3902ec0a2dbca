import { autorun, reaction, runInAction } from 'mobx';
import { DateUtil } from '@/core/dates';
import { Toast } from '@/core/dialogs';
import type { Failure } from '@/core/http';
import { strings } from '@/core/texts';
import { displayArea, SessionStore, TicketStore } from '@/data/stores';
import { isClosedTicket, seatPassenger, sendChanges } from '@/data/tickets';
import { isInSession, tripNow } from '@/data/trips';
import type { TripRecord, TripTicket } from '@/domain/records';
import { SeatKeyUtil } from '@/domain/seats';
import { isCancelledTrip } from '@/domain/tickets';
import { failureText } from '@/ui';
import { createForm, type Form, type Outcome } from '@/ui/form';
import {
  nameField,
  noPassengers,
  openSeats,
  passengerChange,
  phoneField,
  phoneRules,
  seatedOn,
  type PassengerTexts,
  type Seated,
} from './passengers';
import { readAgain } from './readAgain';
import { collectedText, termRules, termsOf, type ContractTerms } from './terms';
import { termsWriter } from './writeTerms';

export type ContractValues = ContractTerms & PassengerTexts;

type Refusals = Record<string, string>;

/** The passengers that the form writes itself, each on the ticket that its row began with. */
function passengersOf(form: Form<ContractValues>, trip: TripRecord, seats: readonly string[]) {
  const seated = new Map<string, Seated>(seats.map((seat) => [seat, seatedOn(undefined)]));

  const typedOn = (seat: string) => ({
    phone: form.values[phoneField(seat)]?.trim() ?? '',
    name: form.values[nameField(seat)]?.trim() ?? '',
  });
  const isAs = (seat: string, { phone, name }: Seated) => {
    const typed = typedOn(seat);
    return typed.phone === phone && typed.name === name;
  };
  const isTouched = (seat: string) => form.changed.has(phoneField(seat)) || form.changed.has(nameField(seat));

  /**
   * What nobody has typed goes along with the tickets. A row that was typed in keeps the ticket that it began with, also
   * where the seat has another one by now.
   */
  const follow = (tickets: readonly TripTicket[], closed: readonly TripTicket[]) =>
    runInAction(() => {
      for (const seat of seats) {
        const ticket = tickets.find(({ seatInfo }) => seatInfo === seat);
        const now = seatedOn(ticket, ticket && closed.includes(ticket));
        const isOther = now.ticket?.id !== seated.get(seat)?.ticket?.id;
        if (isOther && isTouched(seat) && !isAs(seat, now)) continue;
        seated.set(seat, now);
        form.fill({ [phoneField(seat)]: now.phone, [nameField(seat)]: now.name });
      }
    });

  const changedSeats = () =>
    seats.flatMap((seat) => {
      const before = seated.get(seat);
      return before && !before.isClosed && !isAs(seat, before) ? [{ seat, before, ...typedOn(seat) }] : [];
    });

  /**
   * In the version that is on the trip now; one that was cancelled meanwhile leaves a free seat. While the tickets of
   * another trip are shown, the one that the row began with counts.
   */
  const ticketNow = ({ ticket }: Seated) =>
    isInSession(trip) ? ticket && TicketStore.tickets.find(({ id }) => id === ticket.id) : ticket;

  async function write(): Promise<Refusals> {
    const now = tripNow(trip);
    const refusals: Refusals = {};
    const settle = (seat: string, failure: Failure | undefined) => {
      if (failure) {
        refusals[phoneField(seat)] = failureText(failure);
        return;
      }
      const written = typedOn(seat);
      seated.set(seat, { ...written, ticket: seated.get(seat)?.ticket, isClosed: false });
      form.settle({ [phoneField(seat)]: written.phone, [nameField(seat)]: written.name });
    };
    const entries = changedSeats().map((entry) => ({ ...entry, ticket: ticketNow(entry.before) }));
    const changes = entries.flatMap(({ ticket, ...typed }) => (ticket ? passengerChange(ticket, typed) : []));
    if (changes.length > 0) {
      const reply = await sendChanges(changes, now, () => undefined);
      for (const { seat, ticket } of entries) if (ticket) settle(seat, reply.ok ? undefined : reply);
    }
    let broken: Failure | undefined;
    for (const { seat, ticket, phone, name } of entries) {
      if (ticket || (!phone && !name)) continue;
      // Once the line is broken, the others need not wait for it as well.
      const reply = broken ?? (await seatPassenger(now, seat, { phone, name }));
      if (!reply.ok && reply.kind !== 'refused') broken = reply;
      settle(seat, reply.ok ? undefined : reply);
    }
    if (entries.length > 0) await TicketStore.reload();
    return refusals;
  }
  const isClosed = (seat: string) => seated.get(seat)?.isClosed === true;
  return { follow, write, isClosed };
}

/** The contract of one trip, from its opening to its last passenger. */
export function openContract(trip: TripRecord) {
  const seats = openSeats(trip, SessionStore.template.lockPositions ?? '');
  const keys = seats.map(SeatKeyUtil.getPattern);
  const termsNow = () => termsOf(tripNow(trip), DateUtil.getCurrent(), displayArea);
  const form = createForm<ContractValues>({
    values: { ...noPassengers(keys), ...termsNow() },
    rules: { ...termRules(() => tripNow(trip)), ...phoneRules(keys, (seat) => passengers.isClosed(seat)) },
  });
  const terms = termsWriter(trip);
  const passengers = passengersOf(form, trip, keys);

  /**
   * Reads the trip's tickets and goes along with what colleagues write, until the function returned is called. What the
   * user has typed stays.
   */
  function follow() {
    void TicketStore.reload();
    const endings = [
      reaction(
        () => tripNow(trip),
        () => form.fill({ ...termsNow() }),
      ),
      autorun(() => {
        const { tickets } = TicketStore;
        if (isInSession(trip)) passengers.follow(tickets, tickets.filter(isClosedTicket));
      }),
    ];
    return () => endings.forEach((end) => end());
  }

  /** Money that was collected unheard is not collected again. Tells whether the form agrees with what was. */
  function settle(collected: number): boolean {
    const { prepaid } = form.values;
    if (prepaid > 0 && prepaid !== collected) {
      form.refuse({ prepaid: collectedText(collected) });
      return false;
    }
    form.change({ prepaid: 0, payment: undefined });
    return true;
  }

  /** Colleagues rent out, collect and cancel as well: the terms are checked again on the trip as it is by now. */
  async function checkAgain(): Promise<Outcome> {
    const shown = tripNow(trip);
    if (!(await readAgain(trip))) return 'failed';
    // The user has read it, and may save all the same.
    if (isCancelledTrip(tripNow(trip)) && !isCancelledTrip(shown) && form.values.prepaid > 0) {
      Toast.show(strings('text_cancelled_trip'));
      return 'refused';
    }
    const collected = terms.takeCollected();
    if (collected !== undefined) return settle(collected) && form.check() ? 'saved' : 'invalid';
    if (tripNow(trip).isContract !== shown.isContract) {
      Toast.show(strings(shown.isContract ? 'text_contract_cancelled' : 'text_trip_is_contract'));
      return 'refused';
    }
    return form.check() ? 'saved' : 'invalid';
  }

  /** The contract first, then its passengers: a refused one stays in the form, with the reason at its seat. */
  async function write(onKept: () => void): Promise<Outcome> {
    const older = terms.countHistory();
    const checked = await checkAgain();
    if (checked !== 'saved') return checked;
    const outcome = await terms.write({ ...form.values }, await older);
    // It has been collected: the next press must not do so again.
    if (outcome === 'saved' || outcome === 'cancelled') form.change({ prepaid: 0, payment: undefined });
    if (outcome !== 'saved') return outcome === 'cancelled' ? 'refused' : outcome;
    onKept();
    const refusals = await passengers.write();
    form.refuse(refusals as Partial<Record<keyof ContractValues, string>>);
    return Object.keys(refusals).length > 0 ? 'refused' : 'saved';
  }
  return { trip, seats, form, follow, write };
}

export type Contract = ReturnType<typeof openContract>;

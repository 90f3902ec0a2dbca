import { computed } from 'mobx';
import { MemberStore, TicketStore, VehicleStore, type TransferRequest } from '@/data/stores';
import { colors, isFaint } from '@/ui/theme';

/** What arrives after the tickets, ready to be looked up by the cells that show it. */
const ready = <Value>(read: () => Value) => computed(read, { keepAlive: true });

/** The first record of each key counts. */
function byKey<Item, Value>(items: readonly Item[], entriesOf: (item: Item) => readonly (readonly [string, Value])[]) {
  const found = new Map<string, Value>();
  for (const [key, value] of items.flatMap(entriesOf)) if (!found.has(key)) found.set(key, value);
  return found;
}

/** Of a seat without a price group of its own. */
export const PLAIN_CODE = '#1A1A1A';

/** A pale colour would not show on the white ground of the code. */
const readable = (color = PLAIN_CODE) => (isFaint(color, colors.white) ? colors.black : color);

const groupColours = ready(() =>
  byKey(TicketStore.fares[0]?.groups ?? [], ({ seats, color }) =>
    (seats ?? []).map((key) => [key, readable(color || undefined)] as const),
  ),
);

/** The colour of the seat's price group. */
export const codeColour = (seatKey: string) => groupColours.get().get(seatKey) ?? PLAIN_CODE;

const requestKey = (ticketId: unknown, isPickUp: boolean) => `${String(ticketId)} ${isPickUp}`;

const requests = ready(() =>
  byKey(TicketStore.requests, (request) => [[requestKey(request.ticket_id, request.is_pickup), request]]),
);
const vehicles = ready(() => byKey(VehicleStore.vehicles, (vehicle) => [[vehicle.id, vehicle]]));
const members = ready(() => byKey(MemberStore.members, (member) => [[member.id, member]]));

const lastWord = (name = '') => name.trim().split(/\s+/).at(-1) ?? '';

export interface ShuttleCrew {
  /** Nothing while neither the car nor its driver is known. */
  text?: string;
  phone: string;
}

function crewOf({ vehicle_id, driver_id, second_driver_id }: TransferRequest): ShuttleCrew {
  const member = (id: unknown) => members.get().get(String(id));
  const vehicle = vehicles.get().get(String(vehicle_id));
  const [driver, second] = [member(driver_id), member(second_driver_id)];
  if (!vehicle && !driver) return { phone: '' };
  const names = [lastWord(driver?.name), ...(second ? [lastWord(second.name)] : [])].join(', ');
  return { text: `${names} - ${vehicle?.license.split('-')[1] ?? ''}`, phone: driver?.phone ?? '' };
}

/** Who brings the ticket's passenger to the stop, or home from it. */
export function shuttleOf(ticketId: string, isPickUp: boolean): ShuttleCrew | undefined {
  const request = requests.get().get(requestKey(ticketId, isPickUp));
  return request && crewOf(request);
}

const customers = ready(() => byKey(TicketStore.customers, (customer) => [[customer.phone, customer]]));

export const customerWith = (phone: string) => customers.get().get(phone);

const invoices = ready(() =>
  byKey(TicketStore.invoices, (invoice) => [invoice.seatCode ?? []].flat().map((code) => [code, invoice] as const)),
);

export const invoiceOf = (seatCode: string) => invoices.get().get(seatCode);

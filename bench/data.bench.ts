import { database } from '@/platform/database';
import { KWBDatabase, VehicleHandler } from '@/data/database';
import { KWBConverter } from '@/data/records';
import { keepUnchanged, SessionStore, TicketStore } from '@/data/stores';
import { placeTickets } from '@/data/stores/placing';
import type { TripRecord } from '@/domain/records';
import { ticketRecord } from '../backend/operator/bookings';
import { createWorld } from '../backend/world';
import { compare, report } from './measure';

const ROWS = 1000;

/** A reply of 45 tickets as the local back end sends it, for a trip with four stops. */
function ticketReply() {
  const world = createWorld();
  const tickets = world.tickets.slice(0, 45).map((ticket) => ticketRecord(world, ticket));
  const route = world.routes[0];
  const trip = {
    baseId: String(route?.id),
    date: '2024-05-01',
    time: '07:00',
    routeInfo: '',
    fromId: '',
  } as TripRecord;
  return { trip, text: JSON.stringify({ data: { tickets } }) };
}

const { trip, text } = ticketReply();
SessionStore.setTrip(trip);

function takeReply() {
  const reply = JSON.parse(text) as { data: { tickets: unknown } };
  const { tickets } = placeTickets(KWBConverter.convertTicket(reply.data.tickets) ?? [], trip);
  TicketStore.setTickets(keepUnchanged(tickets, TicketStore.tickets, ({ id }) => id));
}

const vehicle = (index: number, round: number) => ({
  id: 10_000 + index + (index % 10 === 0 ? round * ROWS : 0),
  license_plate: `51B-${String(index * 7919).slice(0, 5)}`,
  phone: '0901234567',
  seat_template_info: `7~${'1|2|3|4|5~'.repeat(40)}`,
  un_lock_positions: '',
  driver_ids: '1,2',
  assistant_ids: `${round}`,
});

async function measure() {
  await KWBDatabase.open();
  const bare = await database.open('bare.db');
  const columns = ['id', 'phone', 'license', 'template', 'unlockPositions', 'driverIds', 'assistantIds'] as const;
  bare.run(`CREATE TABLE rows (id TEXT PRIMARY KEY, ${columns.slice(1).join(', ')})`);
  let round = 0;
  const rows = () => {
    round += 1;
    return Array.from({ length: ROWS }, (_, index) => vehicle(index, round));
  };

  // A trip's tickets are read all day long: what counts is the time once the engine knows the code.
  for (let warm = 0; warm < 200; warm += 1) takeReply();
  report('Data', [
    compare(
      '45 tickets from the text of the reply to the store, against reading the JSON alone',
      3,
      () => takeReply(),
      () => JSON.parse(text),
    ),
    compare(
      `${ROWS} vehicles converted and written, vanished ones removed, against one prepared insert`,
      1.6,
      () => KWBDatabase.replace('VehicleSchema', KWBConverter.convertVehicle(rows())),
      () => {
        const records = KWBConverter.convertVehicle(rows()) ?? [];
        bare.transaction(() => {
          bare.run('DELETE FROM rows');
          bare.runAll(
            `INSERT INTO rows VALUES (${columns.map(() => '?').join()})`,
            records.map((record) => columns.map((column) => record[column])),
          );
        });
      },
    ),
    compare(
      'the list of vehicles read, sorted and copied, against a plain SELECT',
      1.6,
      () => VehicleHandler.getVehicle(),
      () => bare.rows('SELECT * FROM rows'),
    ),
  ]);
}

void measure();

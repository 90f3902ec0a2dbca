import { Channels } from './channels';
import { Clock } from './clock';
import { seedCompanies, type Company } from './company/companies';
import type { Device } from './people/devices';
import type { Document, TransferRequest } from './tickets/documents';
import { seedMembers, seedVehicles, type Member, type Vehicle } from './company/fleet';
import type { Change } from './tickets/history';
import type { Notice } from './notices/notices';
import { seedOffices, type Office } from './company/offices';
import { RECEIVING_BANK, type Order } from './tickets/orders';
import { seedRemoteServices, type RemoteService } from './company/remoteServices';
import { seedRoutes, type Route } from './company/routes';
import { manyPlans, seedPlans, type SeatPlan } from './company/seatPlans';
import { seedBookings } from './seeds';
import { Sessions } from './people/sessions';
import { seedScripts, seedSettings, type ScriptFlags, type SettingGroups } from './company/settings';
import type { Ticket } from './tickets/tickets';
import type { Departure, Trip } from './trips/trips';
import { seedUsers, type User } from './people/users';

export type { Company, Device, Member, Office, Route, SeatPlan, Ticket, Trip, User, Vehicle };

export interface WorldOptions {
  /** The moment at which the world's clock stands still, as "YYYY-MM-DD HH:mm" in Vietnam or an instant with zone. */
  now?: string;
  /** How many further vehicles the first company has, each with a seat template of its own. */
  vehicles?: number;
}

/** A push token that the notification service holds. */
export interface PushToken {
  ownerId: string;
  token: string;
  channel: string;
  project: string;
}

/** The companies and all that happens in them. */
export interface World {
  clock: Clock;
  channels: Channels;
  sessions: Sessions;
  companies: Company[];
  offices: Office[];
  users: User[];
  devices: Device[];
  settings: Map<number, SettingGroups>;
  scripts: Map<number, ScriptFlags>;
  remoteServices: RemoteService[];
  plans: SeatPlan[];
  members: Member[];
  vehicles: Vehicle[];
  routes: Route[];
  /** Written departures; the others are in the timetables of the routes. */
  trips: Trip[];
  tickets: Ticket[];
  histories: Map<number, Change[]>;
  documents: Document[];
  transfers: TransferRequest[];
  notices: Notice[];
  orders: Order[];
  /** Where the next payment order wants its money. */
  nextBank: string;
  pushTokens: PushToken[];
  /** Departures that show something special, by what they show. */
  cases: Record<string, Departure>;
  nextId(): number;
  nextCodes(companyId: number): { code: string; bookingCode: string };
}

function instant(text: string): number {
  return Date.parse(/(Z|[+-]\d\d:\d\d)$/.test(text) ? text : `${text.replace(' ', 'T')}+07:00`);
}

/** A ticket code has at most six characters, a booking code more: clients tell them apart by that. */
function codes(companies: readonly Company[]) {
  let last = 10_000;
  return (companyId: number) => {
    last += 1;
    const company = companies.find(({ id }) => id === companyId);
    return { code: `V${last}`, bookingCode: `${company?.code ?? 'XE'}${last + 800_000}` };
  };
}

/** A company day around now, the same each time but for the date. */
export function createWorld({ now, vehicles = 0 }: WorldOptions = {}, channels = new Channels()): World {
  let lastId = 100_000;
  const companies = seedCompanies();
  const plans = [...seedPlans(), ...manyPlans(vehicles)];
  const members = seedMembers();
  const world: World = {
    clock: new Clock(now === undefined ? undefined : instant(now)),
    channels,
    sessions: new Sessions(),
    companies,
    offices: seedOffices(),
    users: seedUsers(),
    devices: [],
    settings: seedSettings(),
    scripts: seedScripts(),
    remoteServices: seedRemoteServices(),
    plans,
    members,
    vehicles: seedVehicles(plans, members),
    routes: seedRoutes(),
    trips: [],
    tickets: [],
    histories: new Map(),
    documents: [],
    transfers: [],
    notices: [],
    orders: [],
    nextBank: RECEIVING_BANK,
    pushTokens: [],
    cases: {},
    nextId: () => ++lastId,
    nextCodes: codes(companies),
  };
  seedBookings(world);
  return world;
}

import { Clock } from './clock';
import { seedCompanies, type Company } from './companies';
import type { Device } from './devices';
import { seedOffices, type Office } from './offices';
import { Sessions } from './sessions';
import { seedUsers, type User } from './users';

export type { Company, Device, Office, User };

export interface WorldOptions {
  /** The moment at which the world's clock stands still, as "YYYY-MM-DD HH:mm" in Vietnam or an instant with zone. */
  now?: string;
}

/** A push token that the notification service holds. */
export interface PushToken {
  ownerId: string;
  token: string;
  channel: string;
  project: string;
}

export interface World {
  clock: Clock;
  sessions: Sessions;
  companies: Company[];
  offices: Office[];
  users: User[];
  devices: Device[];
  pushTokens: PushToken[];
}

function instant(text: string): number {
  return Date.parse(/(Z|[+-]\d\d:\d\d)$/.test(text) ? text : `${text.replace(' ', 'T')}+07:00`);
}

export function createWorld({ now }: WorldOptions = {}): World {
  return {
    clock: new Clock(now === undefined ? undefined : instant(now)),
    sessions: new Sessions(),
    companies: seedCompanies(),
    offices: seedOffices(),
    users: seedUsers(),
    devices: [],
    pushTokens: [],
  };
}

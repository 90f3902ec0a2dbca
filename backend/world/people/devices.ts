import type { Clock } from '../clock';
import { HOANG_LAN } from '../company/companies';

export const WAITS = 0;
export const ALLOWED = 1;
export const BLOCKED = 2;

/** A phone or browser that asked to sign in with an account. */
export interface Device {
  id: number;
  companyId: number;
  username: string;
  /** How the device names itself; the same text is the same device. */
  finger: string;
  name: string;
  model: string;
  os: string;
  osVersion: string;
  browser: string;
  browserVersion: string;
  ip: string;
  product: string;
  status: number;
  requestedAt: string;
  createdUser: string;
  updatedUser: string;
}

export const blankDevice: Omit<Device, 'id' | 'companyId' | 'username'> = {
  finger: '',
  name: '',
  model: '',
  os: '',
  osVersion: '',
  browser: '',
  browserVersion: '',
  ip: '',
  product: 'orn',
  status: WAITS,
  requestedAt: '',
  createdUser: '',
  updatedUser: '',
};

type Seed = Pick<Device, 'username' | 'name' | 'os' | 'osVersion' | 'status'> & Partial<Device>;

const chrome = { product: 'opx', browser: 'Chrome', browserVersion: '126.0' };

const seeds: readonly Seed[] = [
  {
    username: 'dispatcher.demo',
    // Browsers send what they are called in an address, so it arrives encoded.
    name: 'M%C3%A1y%20t%C3%ADnh%20ph%C3%B2ng%20%C4%91i%E1%BB%81u%20h%C3%A0nh',
    os: 'Windows',
    osVersion: '11',
    status: WAITS,
    ...chrome,
  },
  { username: 'agent.demo', name: 'Pixel 8 - pin 100%', os: 'Android', osVersion: '15', status: WAITS },
  {
    username: 'seller.demo',
    name: 'iPhone của Châu',
    os: 'iOS',
    osVersion: '18.2',
    status: ALLOWED,
    updatedUser: 'manager.demo',
  },
  {
    username: 'seller.demo',
    name: 'Máy%20quầy%202',
    os: 'Windows',
    osVersion: '10',
    status: BLOCKED,
    updatedUser: 'manager.demo',
    ...chrome,
  },
];

const HOUR = 3_600_000;

export const seedDevices = (clock: Clock): Device[] =>
  seeds.map((seed, index) => ({
    ...blankDevice,
    id: 7001 + index,
    companyId: HOANG_LAN,
    finger: `seed-${index}`,
    ip: `113.161.72.${20 + index}`,
    requestedAt: new Date(clock.now() - (1 + 5 * index) * HOUR).toISOString(),
    createdUser: seed.username,
    ...seed,
  }));

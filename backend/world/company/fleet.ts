import { chance, type Chance } from '../chance';
import { HOANG_LAN, MIEN_DOI } from './companies';
import { phoneNumber } from '../people/names';
import { ASSISTANT, DRIVER, type Person } from '../people/people';
import { planText, retiredPlan, type SeatPlan } from './seatPlans';

export interface Vehicle {
  id: number;
  companyId: number;
  license: string;
  phone: string;
  /** The packed seat template that this bus has. */
  plan: string;
  unlockPositions: string;
  /** The line on which it goes to and fro; 0 for a bus that helps out. */
  line: number;
  driverIds: readonly number[];
  assistantIds: readonly number[];
}

const plates = { [HOANG_LAN]: ['51B', '50F', '49B'], [MIEN_DOI]: ['47B', '50H', '47F'] } as const;

const plate = (by: Chance, [first, ...rest]: readonly [string, ...string[]]) =>
  `${by.pick([first, ...rest])}-${String(by.below(1000)).padStart(3, '0')}.${String(by.below(100)).padStart(2, '0')}`;

interface Kind {
  /** How many buses work on each line: enough for one to be back when its turn comes. */
  lines: readonly [line: number, buses: number][];
  drivers: number;
  assistants: number;
}

/** The buses of each seat template, and who is on board. */
const kinds: Readonly<Record<number, Kind>> = {
  41: {
    lines: [
      [12, 8],
      [0, 3],
    ],
    drivers: 2,
    assistants: 1,
  },
  42: {
    lines: [
      [12, 4],
      [21, 6],
    ],
    drivers: 2,
    assistants: 1,
  },
  45: { lines: [[112, 6]], drivers: 1, assistants: 1 },
  46: {
    lines: [
      [30, 4],
      [0, 1],
    ],
    drivers: 1,
    assistants: 0,
  },
  61: { lines: [[501, 8]], drivers: 2, assistants: 1 },
};

/** Nobody drives it, for want of a route. */
const parked: Kind = { lines: [[0, 1]], drivers: 0, assistants: 0 };

export function seedVehicles(plans: readonly SeatPlan[], people: readonly Person[]): Vehicle[] {
  const by = chance(11);
  const vehicles = ([HOANG_LAN, MIEN_DOI] as const).flatMap((companyId) => {
    const crew = people.filter((person) => person.companyId === companyId && person.isWorking);
    const idsOf = (type: number) => crew.flatMap((person) => (person.type === type ? [person.id] : []));
    const [drivers, assistants] = [idsOf(DRIVER), idsOf(ASSISTANT)];
    return plans
      .filter((plan) => plan.companyId === companyId)
      .flatMap((plan) => {
        const { lines, ...aboard } = kinds[plan.id] ?? parked;
        return lines.flatMap(([line, buses]) => Array.from({ length: buses }, () => ({ plan, line, aboard })));
      })
      .map(({ plan, line, aboard }, index): Vehicle => ({
        id: companyId * 100_000 + index,
        companyId,
        license: plate(by, plates[companyId]),
        phone: phoneNumber(by),
        plan: planText(plan),
        unlockPositions: '',
        line,
        driverIds: drivers.splice(0, aboard.drivers),
        assistantIds: assistants.splice(0, aboard.assistants),
      }));
  });
  const [known, ...others] = vehicles;
  if (!known) return [];
  const old: Vehicle = {
    ...known,
    id: 10_199_999,
    license: '51B-998.76',
    plan: planText(retiredPlan),
    line: 0,
    driverIds: [],
    assistantIds: [],
  };
  const withoutLayout: Vehicle = { ...old, id: 10_199_998, license: '51B-998.77', plan: '' };
  return [{ ...known, license: '51B-123.45', unlockPositions: '1|1|1' }, ...others, old, withoutLayout];
}

/** Whether a bus has the seats of a template. */
export const isOfKind = ({ plan }: Vehicle, planId: number | string) => plan.startsWith(`${planId}~`);

/** The packed texts in which a trip names its bus and its crew. */
export const vehicleText = ({ id, license, phone }: Vehicle) => `1~${id}|1|${license}||${phone}|`;

export function teamText(people: readonly Pick<Person, 'type' | 'id' | 'name' | 'phone'>[]): string {
  const records = people.map(({ type, id, name, phone }) => `${type}|${id}|${name}|${phone}`);
  return records.length > 0 ? ['1', ...records].join('~') : '';
}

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

type Group = readonly [planId: number, line: number, buses: number, drivers: number, assistants: number];

/** How many buses of a kind work on each line, enough for one to be back when its turn comes, and who is on board. */
const groups: readonly Group[] = [
  [41, 12, 8, 2, 1],
  [41, 0, 3, 2, 1],
  [42, 12, 4, 2, 1],
  [42, 21, 6, 2, 1],
  [45, 112, 6, 1, 1],
  [46, 30, 4, 1, 0],
  [46, 0, 2, 1, 0],
  [61, 501, 8, 2, 1],
];

/** Of each other kind there is one that nobody drives. */
function groupsOf({ id }: SeatPlan): readonly Group[] {
  const own = groups.filter(([planId]) => planId === id);
  return own.length > 0 ? own : [[id, 0, 1, 0, 0]];
}

export function seedVehicles(plans: readonly SeatPlan[], people: readonly Person[]): Vehicle[] {
  const by = chance(11);
  const vehicles = ([HOANG_LAN, MIEN_DOI] as const).flatMap((companyId) => {
    const crew = people.filter((person) => person.companyId === companyId && person.isWorking);
    const idsOf = (type: number) => crew.flatMap((person) => (person.type === type ? [person.id] : []));
    const [drivers, assistants] = [idsOf(DRIVER), idsOf(ASSISTANT)];
    let lastId = companyId * 100_000 - 1;
    const busOf = (plan: SeatPlan, [, line, , driverCount, assistantCount]: Group): Vehicle => ({
      id: ++lastId,
      companyId,
      license: plate(by, plates[companyId]),
      phone: phoneNumber(by),
      plan: planText(plan),
      unlockPositions: '',
      line,
      driverIds: drivers.splice(0, driverCount),
      assistantIds: assistants.splice(0, assistantCount),
    });
    const own = plans.filter((plan) => plan.companyId === companyId);
    return own.flatMap((plan) =>
      groupsOf(plan).flatMap((group) => Array.from({ length: group[2] }, () => busOf(plan, group))),
    );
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

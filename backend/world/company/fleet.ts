import { chance, type Chance } from '../chance';
import { HOANG_LAN, MIEN_DOI } from './companies';
import { manName, phoneNumber } from '../people/names';
import { planText, retiredPlan, type SeatPlan } from './seatPlans';

const DRIVER = 2;
const ASSISTANT = 4;

export interface Member {
  id: number;
  companyId: number;
  type: typeof DRIVER | typeof ASSISTANT;
  name: string;
  phone: string;
  isWorking: boolean;
}

export interface Vehicle {
  id: number;
  companyId: number;
  license: string;
  phone: string;
  /** The packed seat template that this bus has. */
  plan: string;
  unlockPositions: string;
  driverIds: readonly number[];
  assistantIds: readonly number[];
}

export function seedMembers(): Member[] {
  const by = chance(7);
  const crew = (companyId: number, firstId: number, drivers: number, assistants: number): Member[] =>
    Array.from({ length: drivers + assistants }, (_, index) => ({
      id: firstId + index,
      companyId,
      type: index < drivers ? DRIVER : ASSISTANT,
      name: manName(by),
      phone: phoneNumber(by),
      isWorking: index % 9 !== 8,
    }));
  return [...crew(HOANG_LAN, 6001, 26, 18), ...crew(MIEN_DOI, 6201, 10, 8)];
}

const plates = { [HOANG_LAN]: ['51B', '50F', '49B'], [MIEN_DOI]: ['47B', '50H', '47F'] } as const;

const plate = (by: Chance, [first, ...rest]: readonly [string, ...string[]]) =>
  `${by.pick([first, ...rest])}-${String(by.below(1000)).padStart(3, '0')}.${String(by.below(100)).padStart(2, '0')}`;

export function seedVehicles(plans: readonly SeatPlan[], members: readonly Member[]): Vehicle[] {
  const by = chance(11);
  const vehicles = ([HOANG_LAN, MIEN_DOI] as const).flatMap((companyId) => {
    const ofCompany = <Item extends { companyId: number }>(items: readonly Item[]) =>
      items.filter((item) => item.companyId === companyId);
    const ids = (type: Member['type']) =>
      ofCompany(members).flatMap((member) => (member.type === type ? [member.id] : []));
    const [drivers, assistants] = [ids(DRIVER), ids(ASSISTANT)];
    return ofCompany(plans).flatMap((plan, index) =>
      Array.from({ length: plan.id < 1000 ? 5 : 1 }, (_, count): Vehicle => {
        const place = 5 * index + count;
        return {
          id: companyId * 100_000 + place,
          companyId,
          license: plate(by, plates[companyId]),
          phone: phoneNumber(by),
          plan: planText(plan),
          unlockPositions: '',
          driverIds: drivers.slice(place % drivers.length, (place % drivers.length) + 2),
          assistantIds: assistants.slice(place % assistants.length, (place % assistants.length) + 1),
        };
      }),
    );
  });
  const [known, ...others] = vehicles;
  if (!known) return [];
  const old: Vehicle = {
    ...known,
    id: 10_199_999,
    license: '51B-998.76',
    plan: planText(retiredPlan),
    driverIds: [],
    assistantIds: [],
  };
  const withoutLayout: Vehicle = { ...old, id: 10_199_998, license: '51B-998.77', plan: '' };
  return [{ ...known, license: '51B-123.45', unlockPositions: '1|1|1' }, ...others, old, withoutLayout];
}

/** The packed texts in which a trip names its bus and its crew. */
export const vehicleText = ({ id, license, phone }: Vehicle) => `1~${id}|1|${license}||${phone}|`;

export function teamText(members: readonly Member[]): string {
  const records = members.map(({ type, id, name, phone }) => `${type}|${id}|${name}|${phone}`);
  return records.length > 0 ? ['1', ...records].join('~') : '';
}

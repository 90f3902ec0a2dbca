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
  driverIds: readonly number[];
  assistantIds: readonly number[];
}

const plates = { [HOANG_LAN]: ['51B', '50F', '49B'], [MIEN_DOI]: ['47B', '50H', '47F'] } as const;

const plate = (by: Chance, [first, ...rest]: readonly [string, ...string[]]) =>
  `${by.pick([first, ...rest])}-${String(by.below(1000)).padStart(3, '0')}.${String(by.below(100)).padStart(2, '0')}`;

export function seedVehicles(plans: readonly SeatPlan[], people: readonly Person[]): Vehicle[] {
  const by = chance(11);
  const vehicles = ([HOANG_LAN, MIEN_DOI] as const).flatMap((companyId) => {
    const ofCompany = <Item extends { companyId: number }>(items: readonly Item[]) =>
      items.filter((item) => item.companyId === companyId);
    const ids = (type: number) => ofCompany(people).flatMap((person) => (person.type === type ? [person.id] : []));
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

export function teamText(people: readonly Pick<Person, 'type' | 'id' | 'name' | 'phone'>[]): string {
  const records = people.map(({ type, id, name, phone }) => `${type}|${id}|${name}|${phone}`);
  return records.length > 0 ? ['1', ...records].join('~') : '';
}

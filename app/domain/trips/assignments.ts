import { Right } from '@/core/rights';
import { SeatTemplateInfoUtil, vehicleInfo, VehicleInfoUtil } from '@/domain/packed';
import type { MemberRecord, TemplateRecord, TripRecord, VehicleRecord } from '@/domain/records';
import { byId } from './byId';
import { crewFields, TeamInfoUtil, type CrewMember } from './crew';

/** What a trip is given before it leaves. */
export type Assignment = 'template' | 'vehicle' | 'drivers' | 'assistants';

/** A kind of bus, by its seats. */
export type SeatPlan = Pick<TemplateRecord, 'id' | 'name' | 'info'>;

export type Bus = Pick<VehicleRecord, 'id' | 'license' | 'phone' | 'template' | 'driverIds' | 'assistantIds'>;

export interface Crew {
  drivers: readonly CrewMember[];
  assistants: readonly CrewMember[];
}

export interface Staffing {
  templates: readonly SeatPlan[];
  members: readonly MemberRecord[];
}

/** How each is picked: who may do it, and the texts of the refusal and of the list. */
export const assignments = {
  template: {
    right: Right.ASSIGN_TEMPLATE,
    refusal: 'error_assign_template',
    title: 'text_select_template',
    placeholder: 'text_placeholder_template',
  },
  vehicle: {
    right: Right.ASSIGN_VEHICLE,
    refusal: 'error_assign_vehicle',
    title: 'text_select_vehicle',
    placeholder: 'text_placeholder_vehicle',
  },
  drivers: {
    right: Right.ASSIGN_DRIVERS,
    refusal: 'error_assign_driver',
    title: 'text_select_driver',
    placeholder: 'text_placeholder_driver',
  },
  assistants: {
    right: Right.ASSIGN_ASSISTANTS,
    refusal: 'error_assign_assistant',
    title: 'text_select_assistant',
    placeholder: 'text_placeholder_assistant',
  },
} as const;

const roles = { drivers: 2, assistants: 4 } as const;

export type CrewRole = keyof typeof roles;

type Packed = Pick<TripRecord, 'templateInfo' | 'vehicleInfo' | 'teamInfo'>;

/** Seats as the company has them; a kind that it no longer has is known by the packed text alone, if that has any. */
export function planIn(templateInfo: string, templates: readonly SeatPlan[] = []): SeatPlan | undefined {
  const id = SeatTemplateInfoUtil.getId(templateInfo);
  if (!id) return undefined;
  const known = byId(templates, id);
  if (known?.info) return known;
  const info = templateInfo.slice(id.length + 1);
  return info ? { id, name: SeatTemplateInfoUtil.getName(templateInfo), info } : undefined;
}

/** The bus of a trip. One that the company no longer has is known by the trip's own texts. */
export function busOn({ vehicleInfo: packed, templateInfo }: Packed, buses: readonly Bus[]): Bus | undefined {
  const id = VehicleInfoUtil.getId(packed);
  if (!id) return undefined;
  const [license, phone] = [VehicleInfoUtil.getLicense(packed), VehicleInfoUtil.getPhone(packed)];
  return byId(buses, id) ?? { id, license, phone, template: templateInfo, driverIds: '', assistantIds: '' };
}

export const crewOn = (role: CrewRole, { teamInfo }: Pick<TripRecord, 'teamInfo'>): CrewMember[] =>
  role === 'drivers' ? TeamInfoUtil.getDrivers(teamInfo) : TeamInfoUtil.getAssistants(teamInfo);

/** What a trip has stands among the choices even when the company no longer has it, so that it can be taken off. */
export function withOwn<Item extends { id: string }>(items: readonly Item[], own: readonly (Item | undefined)[]) {
  const gone = own.filter((item) => item !== undefined && !byId(items, item.id)) as Item[];
  return gone.length > 0 ? [...gone, ...items] : items;
}

export const staffFor = (role: CrewRole, members: readonly MemberRecord[]): readonly CrewMember[] =>
  members.filter(({ type }) => type === roles[role]);

/** Devices may still hold plans of single buses that begin with their number: it is written once all the same. */
const planText = ({ id, info }: SeatPlan) => (info.startsWith(`${id}~`) ? info : `${id}~${info}`);

export const templateFields = (plan: SeatPlan | undefined) => ({
  seat_template_id: plan?.id ?? 0,
  seat_template: plan ? planText(plan) : '',
});

export const busFields = (bus: Bus | undefined) => ({
  vehicle_id: bus?.id ?? 0,
  vehicle: bus ? vehicleInfo.write({ vehicle: { id: bus.id, license: bus.license, phone: bus.phone, type: '' } }) : '',
});

/** What somebody ticked and unticked on the crew that was shown, done to the crew of now. */
export function changedCrew(
  shown: readonly CrewMember[],
  picked: readonly CrewMember[],
  now: readonly CrewMember[],
): readonly CrewMember[] {
  const isUnticked = ({ id }: CrewMember) => byId(shown, id) !== undefined && !byId(picked, id);
  const ticked = picked.filter(({ id }) => !byId(shown, id) && !byId(now, id));
  return [...now.filter((member) => !isUnticked(member)), ...ticked];
}

/** One kind of crew is replaced; the other stays as the trip has it. */
export const crewChange = (role: CrewRole, picked: readonly CrewMember[], trip: Pick<TripRecord, 'teamInfo'>) =>
  role === 'drivers' ? crewFields(picked, crewOn('assistants', trip)) : crewFields(crewOn('drivers', trip), picked);

const idsIn = (packed: string) => new Set(packed.match(/\d+/g));

/** A bus comes with its seats, if it has a plan of them, and with its usual crew where there is none yet. */
export function broughtBy(bus: Bus, { drivers, assistants }: Crew, { templates, members }: Staffing) {
  const usual = (role: CrewRole, packed: string) => {
    const ids = idsIn(packed);
    return staffFor(role, members).filter(({ id }) => ids.has(id));
  };
  return {
    template: planIn(bus.template, templates),
    drivers: drivers.length > 0 ? drivers : usual('drivers', bus.driverIds),
    assistants: assistants.length > 0 ? assistants : usual('assistants', bus.assistantIds),
  };
}

/**
 * What a trip is given with a bus. The one that it has already is taken off by picking it again. The seats of the trip
 * stay with a bus that has no plan of its own: its passengers sit there.
 */
export function vehicleFields(bus: Bus, trip: Packed, staffing: Staffing) {
  const crew = { drivers: crewOn('drivers', trip), assistants: crewOn('assistants', trip) };
  const { template, drivers, assistants } = broughtBy(bus, crew, staffing);
  const seats = template && templateFields(template);
  if (VehicleInfoUtil.getId(trip.vehicleInfo) === bus.id) return { ...seats, ...busFields(undefined) };
  return { ...seats, ...busFields(bus), ...crewFields(drivers, assistants) };
}

/** All that a trip has been given so far. */
export interface Given extends Crew {
  template?: SeatPlan;
  vehicle?: Bus;
}

export const givenTo = (trip: Packed, templates: readonly SeatPlan[], vehicles: readonly Bus[]): Given => ({
  template: planIn(trip.templateInfo, templates),
  vehicle: busOn(trip, vehicles),
  drivers: crewOn('drivers', trip),
  assistants: crewOn('assistants', trip),
});

/** What a trip write says of all this. */
export type GivenFields = Partial<
  ReturnType<typeof templateFields> & ReturnType<typeof busFields> & ReturnType<typeof crewFields>
>;

/** Whether a trip has by now what a write gave it, or took from it. */
export function isGiven({ seat_template_id: plan, vehicle_id: bus, team }: GivenFields, now: Packed): boolean {
  const isSame = (id: string | number | undefined, own: string) => id === undefined || String(id || '') === own;
  const idsOf = (packed: string) =>
    [TeamInfoUtil.getIdDrivers(packed), TeamInfoUtil.getIdAssistants(packed)].map((ids) => ids.join()).join('|');
  return (
    isSame(plan, SeatTemplateInfoUtil.getId(now.templateInfo)) &&
    isSame(bus, VehicleInfoUtil.getId(now.vehicleInfo)) &&
    (team === undefined || idsOf(team) === idsOf(now.teamInfo))
  );
}

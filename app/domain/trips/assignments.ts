import { Right } from '@/core/rights';
import { SeatTemplateInfoUtil, vehicleInfo, VehicleInfoUtil } from '@/domain/packed';
import type { MemberRecord, TemplateRecord, TripRecord, VehicleRecord } from '@/domain/records';
import { byId } from './byId';
import { crewFields, TeamInfoUtil, type CrewMember } from './crew';

/** What a trip is given before it leaves. */
export type Assignment = 'template' | 'vehicle' | 'drivers' | 'assistants';

export interface Staffing {
  templates: readonly TemplateRecord[];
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

export const crewOn = (role: CrewRole, { teamInfo }: Pick<TripRecord, 'teamInfo'>): CrewMember[] =>
  role === 'drivers' ? TeamInfoUtil.getDrivers(teamInfo) : TeamInfoUtil.getAssistants(teamInfo);

/** Who can be picked: the company's staff, and those on the trip who have left it since, so that they can be taken off. */
export function crewToPick(role: CrewRole, trip: Pick<TripRecord, 'teamInfo'>, members: readonly MemberRecord[]) {
  const staff: CrewMember[] = members.filter(({ type }) => type === roles[role]);
  const known = new Set(staff.map(({ id }) => id));
  return [...crewOn(role, trip).filter(({ id }) => !known.has(id)), ...staff];
}

const templateText = (template: TemplateRecord | undefined) => (template ? `${template.id}~${template.info}` : '');

export const templateFields = (template: TemplateRecord | undefined) => ({
  seat_template_id: template?.id ?? 0,
  seat_template: templateText(template),
});

/** One kind of crew is replaced; the other stays as the trip has it. */
export const crewChange = (role: CrewRole, picked: readonly CrewMember[], trip: Pick<TripRecord, 'teamInfo'>) =>
  role === 'drivers' ? crewFields(picked, crewOn('assistants', trip)) : crewFields(crewOn('drivers', trip), picked);

const idsIn = (packed: string) => new Set(packed.match(/\d+/g));

/** The crew that the trip has; without any, the usual one of the vehicle. */
function crewWith(role: CrewRole, trip: TripRecord, usual: string, members: readonly MemberRecord[]) {
  const own = crewOn(role, trip);
  const ids = idsIn(usual);
  return own.length > 0 ? own : members.filter(({ id, type }) => type === roles[role] && ids.has(id));
}

/** A vehicle brings its seats and its crew. The one that the trip has already is taken off by picking it again. */
export function vehicleFields(vehicle: VehicleRecord, trip: TripRecord, { templates, members }: Staffing) {
  const { id, license, phone, template: ownTemplate, driverIds, assistantIds } = vehicle;
  const templateId = SeatTemplateInfoUtil.getId(ownTemplate);
  const template = byId(templates, templateId);
  const seats = {
    seat_template_id: template?.id ?? templateId,
    seat_template: template ? templateText(template) : ownTemplate,
  };
  if (VehicleInfoUtil.getId(trip.vehicleInfo) === id) return { ...seats, vehicle_id: 0, vehicle: '' };
  return {
    ...seats,
    vehicle_id: id,
    vehicle: vehicleInfo.write({ vehicle: { id, license, phone, type: '' } }),
    ...crewFields(crewWith('drivers', trip, driverIds, members), crewWith('assistants', trip, assistantIds, members)),
  };
}

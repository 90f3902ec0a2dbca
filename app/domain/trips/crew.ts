/*
 * Turns the packed crew text of a trip into drivers and assistants, and chosen members back into
 * that text and the id fields of a trip write. One codec, `crew`, serves both directions, so a
 * change to its field order changes what is read and what is written alike. Members are told apart
 * by their role number alone.
 */
import { list, number, record, text } from '@/core/packed';

export interface CrewMember {
  id: string;
  name?: string;
  phone?: string;
}

const crew = list(
  '~',
  record('|', { role: [0, number], id: [1, text], name: [2, text], phone: [3, text] }, '|||'),
  '1',
);

const DRIVER = 2;
const ASSISTANT = 4;

/**
 * The role is fixed first and the crew text comes later, so one filter makes both readers. The
 * role is left out of the members returned.
 */
const membersWith = (role: number) => (teamInfo: string) =>
  crew
    .read(teamInfo)
    .filter((member) => member.role === role)
    .map(({ id, name, phone }) => ({ id, name, phone }));

const getDrivers = membersWith(DRIVER);
const getAssistants = membersWith(ASSISTANT);

/** The drivers and assistants of a trip, as its crew text names them. */
export const TeamInfoUtil = {
  getDrivers,
  getAssistants,
  getIdDrivers: (teamInfo: string) => getDrivers(teamInfo).map(({ id }) => id),
  getIdAssistants: (teamInfo: string) => getAssistants(teamInfo).map(({ id }) => id),
  getNameDrivers: (teamInfo: string) => getDrivers(teamInfo).map(({ name }) => name),
  getNameAssistants: (teamInfo: string) => getAssistants(teamInfo).map(({ name }) => name),
  getPhoneDrivers: (teamInfo: string) => getDrivers(teamInfo).map(({ phone }) => phone),
  getPhoneAssistants: (teamInfo: string) => getAssistants(teamInfo).map(({ phone }) => phone),
};

const withRole = (role: number, members: readonly CrewMember[]) =>
  members.map(({ id, name = '', phone = '' }) => ({ role, id, name, phone }));

/**
 * Drivers stand before assistants, each in the order given. The codec is called only if there is
 * at least one member.
 */
function buildTeamInfo(drivers: readonly CrewMember[], assistants: readonly CrewMember[]): string {
  const members = [...withRole(DRIVER, drivers), ...withRole(ASSISTANT, assistants)];
  return members.length > 0 ? crew.write(members) : '';
}

/** What a trip write says of its crew. */
export function crewFields(drivers: readonly CrewMember[], assistants: readonly CrewMember[]) {
  // A place that nobody fills, or an empty id, becomes 0. A fourth driver has no id field and
  // stands only in `team`.
  const idOf = (members: readonly CrewMember[], place: number) => members[place]?.id || 0;
  return {
    team: buildTeamInfo(drivers, assistants),
    first_driver_id: idOf(drivers, 0),
    second_driver_id: idOf(drivers, 1),
    third_driver_id: idOf(drivers, 2),
    first_assistant_id: idOf(assistants, 0),
    second_assistant_id: idOf(assistants, 1),
    third_assistant_id: idOf(assistants, 2),
  };
}

/*
 * Turns packed text, whose fields are joined by "|", ":" or "~", into plain objects. The record
 * layouts and the imported utilities do the splitting, while the functions here rename fields,
 * make numbers of ids and leave out or replace empty values. The stops of a route also serve to
 * measure a stretch, and a seat diagram is regrouped by floor. The functions share no changing
 * state and can be called in any order.
 */
import { number, record, text } from '@/core/packed';
import { removeAlias } from '@/core/text';
import { customerInfo, placeInfo, RouteInfoUtil, SeatTemplateInfoUtil } from '@/domain/packed';
import { TeamInfoUtil, type CrewMember } from '@/domain/trips';

const agent = record('|', { id: [0, number], type: [1, number], code: [2, text], name: [3, text] });
/**
 * The agent is the second part, behind the first "~", and is itself packed with "|".
 */
const area = record('~', { area: [1, agent] });
const vehicle = record('|', { id: [0, number], type: [1, number], licencePlate: [2, text], phone: [4, text] });

/** An empty field says that there is none. */
type Present<T> = { [K in keyof T]?: T[K] };
/**
 * Every falsy value is dropped, so an id of 0 disappears just like an empty name.
 */
const present = <T extends object>(fields: T): Present<T> =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value)) as Present<T>;

export const parseAgentInfo = (packed: string) => present(agent.read(packed));

export const parseTicketArea = (packed: string) => (packed.includes('~') ? area.read(packed).area : {});

/**
 * The text before the first "~" is the version and the next part the vehicle. Without a "~" there
 * is no vehicle, and the result is empty even if a version was given.
 */
export function parseVehicleInfo(packed: string) {
  const [version = '', part] = packed.split('~');
  return part === undefined ? {} : present({ version, ...vehicle.read(part) });
}

const contactOf = ({ name, phone }: CrewMember) => ({ name, phone });

export const parseTeamInfo = (packed: string) => ({
  drivers: TeamInfoUtil.getDrivers(packed).map(contactOf),
  assistants: TeamInfoUtil.getAssistants(packed).map(contactOf),
});

export function parseCustomerInfo(packed: string) {
  const { id, identityNumber: idNumber, ...person } = customerInfo.read(packed);
  return { ...person, idNumber, id: id || undefined };
}

/**
 * Ids that are empty, zero or not numeric become undefined, while the names are passed on as they
 * are.
 */
export function parsePickupInfo(packed: string) {
  const { place, transitPlace, pointId, transitPointId, areaId } = placeInfo.read(packed);
  return {
    pickupName: place,
    transferName: transitPlace,
    pickupId: Number(pointId) || undefined,
    transferId: Number(transitPointId) || undefined,
    areaId: Number(areaId) || undefined,
  };
}

/** Agents pay as type 6, online payments carry a remark as type 7. */
export function parseOperatorPaymentInfo(packed: string) {
  const whole = packed.trim();
  if (!whole) return {};
  const parts = whole.split(':');
  const type = Number(parts[0]);
  if (type === 6) {
    const { id, type: kind, code, name } = agent.read(parts[2]);
    return { type, agent_id: id || undefined, agent_type: kind || undefined, agent_code: code, agent_name: name };
  }
  // An online payment with fewer than four parts has no details to read, so only its type is
  // returned.
  if (type !== 7 || parts.length < 4) return { type };
  const subType = Number(parts[2]) || undefined;
  // The remark is found by counting "|" over the whole text, not within one ":" part. It is field
  // 7 for sub type 2 and field 9 otherwise, counted from 0.
  return { type, sub_type: subType, transaction_info: { remark: whole.split('|')[subType === 2 ? 7 : 9] ?? '' } };
}

/**
 * Hours and minutes are joined without padding, so 1 and 0 become "1:0".
 */
export const parseRouteInfo = (packed: string) =>
  RouteInfoUtil.getRoutes(packed).map(({ id, hours, minutes, isPickUp, isDropOff, type, code, name, distance }) => ({
    id: Number(id),
    type,
    code,
    name,
    distance,
    time: `${hours}:${minutes}`,
    isPickup: isPickUp,
    isDropOff,
  }));

/**
 * Longer distances are cut to this value: 20000 and 15000 add up to 35000 but are reported as
 * 30000.
 */
const FARTHEST = 30_000;

/** Distance, and minutes on the way, from one stop to another; backwards the time is negative. */
export function getMeasureBetweenTwoLegs(routeInfo: string, fromId: string | number, toId: string | number) {
  const stops = RouteInfoUtil.getRoutes(routeInfo);
  if (stops.length === 0) return {};
  const from = stops.findIndex(({ id }) => id === String(fromId));
  const to = stops.findIndex(({ id }) => id === String(toId));
  if (from < 0 && to < 0) return { distance: 0, duration: 0 };
  const ends = [from, to].filter((index) => index >= 0);
  // When only one end is on the route, the stretch runs from that stop to the last one.
  const last = ends.length === 2 ? Math.max(...ends) : stops.length - 1;
  // A stop carries the distance and time from the stop before it, so the first stop of the stretch
  // is left out of the sums.
  const legs = stops.slice(Math.min(...ends) + 1, last + 1);
  const minutes = legs.reduce((sum, leg) => sum + leg.hours * 60 + leg.minutes, 0);
  // If only the destination is known, the stretch counts as backwards and its time is negative.
  const isForward = from >= 0 && (to < 0 || from <= to);
  const distance = legs.reduce((sum, leg) => sum + leg.distance, 0);
  return { distance: Math.min(distance, FARTHEST), duration: isForward ? minutes : -minutes };
}

/** Vietnamese letters without their accents; other letters stay as they are. */
export const removeAccents = (given: string) =>
  given
    .trim()
    .normalize('NFC')
    .replace(/[^ -~]/g, (letter) => removeAlias(letter) || letter);

/**
 * Only places of these types add to totalBookableSeats. The driver's place and the door go through
 * the same test as the seats.
 */
const BOOKABLE: readonly number[] = [1, 2, 3, 7];

/** A seat layout by floors, with the driver's place and the door among the seats. */
export function parseSeatTemplateInfo(packed: string) {
  const { id, info, driver, door, seats } = SeatTemplateInfoUtil.getDiagram(packed);
  // A diagram without floors yields no places at all, though totalSeats still comes from its
  // header.
  const places = info.totalFloors ? [driver, door, ...seats] : [];
  const floors: Record<number, object[]> = {};
  for (const { type, floor: coach, row, column: col, name } of places) {
    const fullCode = [name, coach, row, col].join('|');
    const group = { group: 0, groupName: 'Ghế thường', groupEnglishName: 'Normal' };
    // A floor gets its list with its first place, so floors without places have no key.
    (floors[coach] ??= []).push({ type, coach, row, col, name, ...group, fullCode });
  }
  return {
    id,
    name: info.name,
    seatType: info.type,
    totalSeats: String(info.totalSeats),
    vehicleQuality: info.state,
    resourceId: id,
    physicalTemplateInfo: packed.split('~')[1] ?? '',
    totalBookableSeats: places.filter(({ type }) => BOOKABLE.includes(type)).length,
    seats: floors,
  };
}

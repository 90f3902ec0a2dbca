/*
 * Reads a packed seat layout into a diagram and does the arithmetic on lists of locked and opened
 * places. Layout parts are found by counting from the header's number of floors. Seats and list
 * entries meet as texts of floor, row and column, which lets the counting functions check a list
 * against the layout's seats.
 */
import { number, packedIn, partsOf, record, remembered, text, type Packed } from '@/core/packed';
import type { TemplateRecord, VehicleRecord } from '@/domain/records';

/**
 * Each number is the field's position between the bars, so changing one changes how stored layouts
 * are read.
 */
const header = record('|', {
  state: [0, number],
  totalFloors: [1, number],
  totalSeats: [2, number],
  type: [3, number],
  code: [4, text],
  name: [5, text],
  note: [6, text],
  style: [7, text],
});

const floor = record('|', {
  state: [0, number],
  nRow: [1, number],
  nColumn: [2, number],
  totalSeats: [3, number],
  index: [4, number],
  type: [5, number],
  code: [6, text],
  name: [7, text],
  note: [8, text],
  style: [9, text],
});

const seat = record('|', {
  state: [0, number],
  index: [1, number],
  type: [2, number],
  code: [3, text],
  name: [4, text],
  floor: [5, number],
  row: [6, number],
  column: [7, number],
  dRow: [8, number],
  dColumn: [9, number],
  location: [10, number],
  note: [11, text],
  style: [12, text],
});

/**
 * These types follow the descriptors above: a field added there appears here as well.
 */
export type DiagramHeader = ReturnType<typeof header.read>;
export type DiagramFloor = ReturnType<typeof floor.read>;
/** Floors, rows and columns count from 1. */
export type DiagramSeat = ReturnType<typeof seat.read>;

export interface Diagram {
  readonly id: string;
  readonly info: DiagramHeader;
  readonly floors: readonly DiagramFloor[];
  readonly driver: DiagramSeat;
  readonly door: DiagramSeat;
  readonly seats: readonly DiagramSeat[];
}

/**
 * The driver's place and the door stand between the floors and the seats. Some stored trips have the number of their
 * plan twice in front of it.
 */
const getDiagram = remembered((templateInfo): Diagram => {
  const [id = '', ...rest] = templateInfo.split('~');
  // Without dropping the repeated id, it would be read as the header and every later part would be
  // off by one.
  const [first, ...parts] = rest[0] === id ? rest.slice(1) : rest;
  const info = header.read(first);
  // A negative count becomes 0, as it also serves as an offset below: with 2 floors, parts 0 and 1
  // are floors, 2 is the driver, 3 the door, and seats start at 4.
  const floors = Math.max(info.totalFloors, 0);
  // The seat total only switches the seats on or off: above 0, all remaining parts are read,
  // however many there are.
  return {
    id,
    info,
    floors: Array.from({ length: floors }, (_, index) => floor.read(parts[index])),
    driver: seat.read(parts[floors]),
    door: seat.read(parts[floors + 1]),
    seats: info.totalSeats > 0 ? parts.slice(floors + 2).map((part) => seat.read(part)) : [],
  };
});

/**
 * Must keep the exact form of the entries in the lock lists, since both are compared as text:
 * floor 2, row 1, column 10 is "2|1|10".
 */
const positionOf = ({ floor: level, row, column }: Pick<DiagramSeat, 'floor' | 'row' | 'column'>) =>
  `${level}|${row}|${column}`;

const seatPositions = remembered(
  (templateInfo) => new Set(getDiagram(templateInfo).seats.map((place) => positionOf(place))),
);

/**
 * Blank entries are dropped, so an empty list counts 0 and not 1.
 */
const positions = (packed: Packed) => partsOf(packed, '~').filter(Boolean);

const countOn = (templateInfo: Packed, entries: readonly string[]) => {
  // With no layout to check against, every entry counts, repeated ones too.
  if (!templateInfo) return entries.length;
  const seats = seatPositions(templateInfo);
  return entries.filter((entry) => seats.has(entry)).length;
};

const getTotalLockSeats = (lockPositions: Packed, templateInfo?: Packed) =>
  countOn(templateInfo, positions(lockPositions));

/**
 * With a layout, an opened place counts only if it is also locked and is a seat there. Without
 * one, the lock list plays no part and all opened places count.
 */
function getTotalUnlockSeats(
  { unlockPositions, lockPositions }: Pick<TemplateRecord, 'unlockPositions' | 'lockPositions'>,
  templateInfo?: Packed,
) {
  const locked = new Set(positions(lockPositions));
  const unlocked = positions(unlockPositions);
  return countOn(templateInfo, templateInfo ? unlocked.filter((entry) => locked.has(entry)) : unlocked);
}

/**
 * Entries are compared whole, and what remains keeps its order: "2|1|1~2|1|10" less "2|1|1" leaves
 * "2|1|10".
 */
function pullLockPositions(lockPositions: Packed, pulled: Packed) {
  const without = new Set(positions(pulled));
  return positions(lockPositions)
    .filter((entry) => !without.has(entry))
    .join('~');
}

const uniqUnlockPositions = (first: Packed, second: Packed) =>
  [...new Set([...positions(first), ...positions(second)])].join('~');

/** The places closed for sale on this trip: a template's locks, less what it or the vehicle opens again. */
function getLockedPositions(template?: Partial<TemplateRecord>, vehicle?: Partial<VehicleRecord>) {
  // Both lists of opened places are joined before the locks are reduced: locks
  // "1|1|1~1|1|2~2|1|10", with "1|1|1" opened by the template and "2|1|10" by the vehicle, leave
  // "1|1|2".
  const opened = uniqUnlockPositions(template?.unlockPositions, vehicle?.unlockPositions);
  return pullLockPositions(template?.lockPositions, opened);
}

/** Position lists hold whole entries of floor, row and column: "1|2|1" is not "1|2|10". */
export const SeatTemplateInfoUtil = {
  // Takes the text up to the first "~" without building the diagram.
  getId: (templateInfo: Packed) => packedIn(templateInfo).split('~', 1)[0] ?? '',
  getName: (templateInfo: Packed) => getDiagram(templateInfo).info.name,
  getTotalFloors: (templateInfo: Packed) => getDiagram(templateInfo).info.totalFloors,
  getTotalSeats: (templateInfo: Packed) => getDiagram(templateInfo).info.totalSeats,
  getDiagram,
  getTotalLockSeats,
  getTotalUnlockSeats,
  pullLockPositions,
  uniqUnlockPositions,
  getLockedPositions,
};

/** A seat template: where the seats of a kind of bus are. */
export interface SeatPlan {
  id: number;
  companyId: number;
  name: string;
  label: string;
  note: string;
  seats: readonly Seat[];
  /** The packed text after the id. */
  info: string;
  /** Places that are never sold, and those of them that are sold all the same. */
  lockPositions: string;
  unlockPositions: string;
}

export interface Seat {
  code: string;
  floor: number;
  row: number;
  column: number;
}

/** One floor drawn row by row: a letter or digit is a seat, "." an empty place. */
type Drawing = readonly string[];

interface Layout {
  id: number;
  companyId: number;
  name: string;
  /** The badge of its kind of bus: text and colour. */
  label?: string;
  note?: string;
  floors: readonly Drawing[];
  /** Seat codes begin with this letter on each floor. */
  letters: string;
  lockPositions?: string;
  unlockPositions?: string;
}

const sleeper: Drawing = ['o.o.o', 'o.o.o', 'o.o.o', 'o.o.o', 'o.o.o', 'ooooo'];
const cabin: Drawing = ['o.o', 'o.o', 'o.o', 'o.o', 'o.o', 'o..'];
const coach: Drawing = [...Array.from({ length: 10 }, () => 'oo.oo'), 'ooooo'];
const van: Drawing = ['o.o', 'o.o', 'o.o', 'ooo'];

const layouts: readonly Layout[] = [
  { id: 41, companyId: 101, name: 'Giường nằm 40 chỗ', floors: [sleeper, sleeper], letters: 'AB' },
  { id: 42, companyId: 101, name: 'Phòng VIP 22 chỗ', label: 'VIP|#9F4BDA', floors: [cabin, cabin], letters: 'AB' },
  { id: 45, companyId: 101, name: 'Ghế ngồi 45 chỗ', floors: [coach], letters: 'C' },
  { id: 46, companyId: 101, name: 'Limousine 9 chỗ', label: 'LIMO|#AD4E00', floors: [van], letters: 'L' },
  {
    id: 47,
    companyId: 101,
    name: 'Giường nằm 40 chỗ, khóa ghế tài xế',
    note: 'Hai giường đầu dành cho tài xế nghỉ',
    floors: [sleeper, sleeper],
    letters: 'AB',
    lockPositions: '1|1|1~1|1|3',
    unlockPositions: '1|1|3',
  },
  { id: 61, companyId: 202, name: 'Giường nằm 40 chỗ', floors: [sleeper, sleeper], letters: 'AB' },
  { id: 62, companyId: 202, name: 'Ghế ngồi 45 chỗ', floors: [coach], letters: 'C' },
];

function seatsOf(drawing: Drawing, floor: number, letter: string): Seat[] {
  const places = drawing.flatMap((line, row) =>
    Array.from(line).flatMap((sign, column) => (sign === '.' ? [] : [{ floor, row: row + 1, column: column + 1 }])),
  );
  return places.map((place, index) => ({ code: `${letter}${String(index + 1).padStart(2, '0')}`, ...place }));
}

const SEAT = '1';

const seatRecord = ({ code, floor, row, column }: Seat, index: number) =>
  `1|${index}|${SEAT}|${code}|${code}|${floor}|${row}|${column}|1|1|0||`;

function planOf({ floors, letters, ...layout }: Layout): SeatPlan {
  const perFloor = floors.map((drawing, index) => seatsOf(drawing, index + 1, letters.charAt(index)));
  const seats = perFloor.flat();
  const floorRecords = floors.map(
    (drawing, index) =>
      `1|${drawing.length}|${drawing[0]?.length ?? 0}|${perFloor[index]?.length ?? 0}|${index}|1|T${index + 1}|Tầng ${index + 1}||`,
  );
  const info = [
    `1|${floors.length}|${seats.length}|1|M${layout.id}|${layout.name}|${layout.note ?? ''}|`,
    ...floorRecords,
    '1|0|4|TX|Tài xế|1|0|1|1|1|0||',
    '1|0|5|CUA|Cửa|1|0|3|1|1|0||',
    ...seats.map(seatRecord),
  ].join('~');
  return { label: '', note: '', lockPositions: '', unlockPositions: '', ...layout, seats, info };
}

export const seedPlans = (): SeatPlan[] => layouts.map(planOf);

/** A plan of the company's older days: only a vehicle still carries it. */
export const retiredPlan = planOf({
  id: 48,
  companyId: 101,
  name: 'Phòng nằm 22 chỗ đời cũ',
  floors: [cabin, cabin],
  letters: 'XY',
});

/** A large company's templates, to see how lists bear them. */
export const manyPlans = (count: number): SeatPlan[] =>
  Array.from({ length: count }, (_, index) =>
    planOf({
      id: 1000 + index,
      companyId: 101,
      name: `Giường nằm mẫu ${index + 1}`,
      floors: [sleeper, sleeper],
      letters: 'AB',
    }),
  );

export const planText = ({ id, info }: Pick<SeatPlan, 'id' | 'info'>) => `${id}~${info}`;

export const seatKey = ({ code, floor, row, column }: Seat) => [code, floor, row, column].join('|');

/** What a trip's packed plan says about its size. */
export const seatsIn = (text: string) => Number(text.split('~')[1]?.split('|')[2] ?? 0);

/** The keys of the seats in a trip's packed plan. Before them stand the plan itself and its floors. */
export function seatKeysIn(text: string): string[] {
  const [, head = '', ...records] = text.split('~');
  const floors = Number(head.split('|')[1] ?? 0);
  return records.slice(floors).flatMap((record) => {
    const [, , kind, code, , ...place] = record.split('|');
    return kind === SEAT ? [[code, ...place.slice(0, 3)].join('|')] : [];
  });
}

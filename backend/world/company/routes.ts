import { areaText, placeOf } from './places';

export interface Stop {
  placeId: number;
  /** From the stop before. */
  minutes: number;
  kilometres: number;
}

export interface Route {
  id: number;
  companyId: number;
  code: string;
  name: string;
  order: number;
  /** The first of the two routes between the same towns, on which the same buses go to and fro; 0 for none. */
  line: number;
  stops: readonly Stop[];
  /** Scheduled departures, "HH:mm". */
  times: readonly string[];
  planId: number;
  /** The night's last buses may be of another kind. */
  nightPlanId?: number;
  /** Full way, one seat, đồng. */
  fare: number;
  /** Messages for some of the times. */
  description?: string;
  /** 2 where passengers get bills instead of e-tickets. */
  businessType?: number;
}

const clock = (minutes: number) =>
  [Math.floor(minutes / 60) % 24, minutes % 60].map((part) => String(part).padStart(2, '0')).join(':');

export const minutesOf = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3, 5));

const every = (minutes: number, first: string, last: string) => {
  const times: string[] = [];
  for (let time = minutesOf(first); time <= minutesOf(last); time += minutes) times.push(clock(time));
  return times;
};

type StopRow = [placeId: number, minutes: number, kilometres: number];

interface Pair {
  ids: [there: number, back: number];
  companyId: number;
  names: [from: string, to: string];
  codes: [there: string, back: string];
  stops: StopRow[];
  times: readonly string[];
  planId: number;
  nightPlanId?: number;
  fare: number;
  description?: string;
  businessType?: number;
}

const stop = ([placeId, minutes, kilometres]: StopRow): Stop => ({ placeId, minutes, kilometres });

/** The same stops the other way round: each leg now belongs to the stop at its other end. */
const reversed = (stops: StopRow[]): StopRow[] =>
  stops
    .map(([placeId], index) => [placeId, stops[index + 1]?.[1] ?? 0, stops[index + 1]?.[2] ?? 0] as StopRow)
    .reverse();

const pairs: readonly Pair[] = [
  {
    ids: [12, 13],
    companyId: 101,
    names: ['Sài Gòn', 'Đà Lạt'],
    codes: ['SG-DL', 'DL-SG'],
    stops: [
      [3001, 0, 0],
      [3011, 70, 62],
      [3021, 130, 118],
      [3022, 100, 92],
      [3023, 45, 30],
    ],
    times: every(90, '05:30', '23:45'),
    planId: 41,
    nightPlanId: 42,
    fare: 320_000,
    description: '07:00|Đón thêm ở cổng sau bến xe~19:00|Có bữa tối ở trạm dừng',
  },
  {
    ids: [112, 113],
    companyId: 101,
    names: ['Sài Gòn', 'Phan Thiết'],
    codes: ['SG-PT', 'PT-SG'],
    stops: [
      [3001, 0, 0],
      [3033, 120, 125],
      [3031, 75, 60],
      [3032, 35, 22],
    ],
    times: every(105, '05:00', '23:15'),
    planId: 45,
    fare: 180_000,
    businessType: 2,
  },
  {
    ids: [21, 22],
    companyId: 101,
    names: ['Sài Gòn', 'Nha Trang'],
    codes: ['SG-NT', 'NT-SG'],
    stops: [
      [3001, 0, 0],
      [3031, 210, 185],
      [3041, 180, 190],
      [3042, 60, 55],
    ],
    times: every(180, '07:00', '23:30'),
    planId: 42,
    fare: 420_000,
  },
  {
    ids: [30, 31],
    companyId: 101,
    names: ['Sài Gòn', 'Vũng Tàu'],
    codes: ['SG-VT', 'VT-SG'],
    stops: [
      [3003, 0, 0],
      [3051, 95, 75],
      [3052, 35, 22],
    ],
    times: every(120, '05:00', '21:00'),
    planId: 46,
    fare: 190_000,
  },
  {
    ids: [501, 502],
    companyId: 202,
    names: ['Buôn Ma Thuột', 'Sài Gòn'],
    codes: ['BMT-SG', 'SG-BMT'],
    stops: [
      [3061, 0, 0],
      [3062, 130, 120],
      [3063, 120, 110],
      [3001, 130, 105],
    ],
    times: every(120, '06:00', '22:00'),
    planId: 61,
    fare: 280_000,
  },
];

export const seedRoutes = (): Route[] =>
  pairs.flatMap(({ ids, names, codes, stops, ...rest }, index) => [
    {
      ...rest,
      id: ids[0],
      line: ids[0],
      code: codes[0],
      name: names.join(' - '),
      order: 2 * index + 1,
      stops: stops.map(stop),
    },
    {
      ...rest,
      id: ids[1],
      line: ids[0],
      code: codes[1],
      name: [...names].reverse().join(' - '),
      order: 2 * index + 2,
      stops: reversed(stops).map(stop),
    },
  ]);

/** So many further routes of the first company, each like the one to Vũng Tàu, but without buses. */
export const manyRoutes = (count: number): Route[] =>
  seedRoutes()
    .filter(({ id }) => id === 30)
    .flatMap((route) =>
      Array.from({ length: count }, (_, index) => ({
        ...route,
        id: 10_001 + index,
        line: 0,
        code: `${route.code}${index + 1}`,
        name: `${route.name} ${index + 1}`,
        order: 101 + index,
      })),
    );

export const endsOf = ({ stops }: Route) => ({ fromId: stops[0]?.placeId ?? 0, toId: stops.at(-1)?.placeId ?? 0 });

/** The packed stops: passengers board everywhere but at the last one and get off everywhere but at the first. */
export function routeText({ stops }: Route): string {
  const records = stops.map(({ placeId, minutes, kilometres }, index) => {
    const place = placeOf(placeId);
    const flags = `11${index > 0 ? 1 : 0}${index < stops.length - 1 ? 1 : 0}`;
    return [placeId, 1, place?.code, place?.name, '', kilometres, Math.floor(minutes / 60), minutes % 60, flags].join(
      '|',
    );
  });
  return ['1', ...records].join('~');
}

const NIGHT = '22:00';

export const planIdAt = ({ planId, nightPlanId = planId }: Route, time: string) =>
  time < NIGHT ? planId : nightPlanId;

/** Minutes after departure at which the bus reaches a stop. */
export function minutesTo({ stops }: Route, placeId: number): number {
  const position = stops.findIndex((one) => one.placeId === placeId);
  return stops.slice(0, position + 1).reduce((sum, { minutes }) => sum + minutes, 0);
}

export const routeEnds = (route: Route) => {
  const { fromId, toId } = endsOf(route);
  return { fromId, toId, fromArea: areaText(fromId), toArea: areaText(toId) };
};

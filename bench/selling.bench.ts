import { KWBConverter } from '@/data/records';
import type { TripRecord, TripTicket } from '@/domain/records';
import { occupancy, seatPlan, stageView, type Occupancy } from '@/domain/seats';
import type { TicketUser } from '@/domain/tickets';
import { buildDay } from '@/domain/trips';
import { compare, report } from './measure';

const RELOADS = 500;
const DATE = '2024-05-01';
const numbers = (count: number) => Array.from({ length: count }, (_, index) => index);

const times = numbers(40).map(
  (index) => `${String(4 + Math.floor(index / 2)).padStart(2, '0')}:${index % 2 ? 30 : 10}`,
);
const schedule = { TotalSeats: 45, SeatTemplateInfo: '8~1|2|45', VehicleInfo: '' };
const routes = KWBConverter.convertRouteAndTrip(
  numbers(60).map((index) => ({
    Id: index + 1,
    Type: 1,
    DefaultTeamInfo: JSON.stringify(Object.fromEntries(times.map((time) => [time, schedule]))),
    Info: times.join('~'),
  })),
) as TripRecord[];
const readDay = () =>
  buildDay(routes, { seesAllRoutes: true, allowedRoutes: '', seesDeparted: true }, DATE, Date.now()).tripsOf();
const day = readDay();

const layout = numbers(45).map((index) => {
  const floor = index < 23 ? 1 : 2;
  const place = index % 23;
  return `1|${index}|1|A${index}|A${index}|${floor}|${Math.floor(place / 3) + 1}|${(place % 3) + 1}`;
});
const plan = seatPlan(`8~1|2|45~1|8|3|23|1|1||Dưới~1|8|3|22|2|1||Trên~d~d~${layout.join('~')}`, '');
const keys = [...plan.seats.keys()];
const sold = KWBConverter.convertTicket(
  numbers(30).map((index) => ({
    id: index + 1,
    status: 2,
    code: `C${index >> 1}`,
    seatCode: keys[index],
    customerInfo: `1|1|${index}|Lan|09${index >> 1}||||`,
    paymentInfo: '1:Tại văn phòng:7|1|VP1|VP1||||||0||||',
  })),
) as TripTicket[];

const trip = { closeStatus: 0, isContract: false, routeInfo: '1~1|1|A|A~2|1|B|B' };
const view = stageView({ isStageMode: false, isFromArea: true, isToArea: true });
const user: TicketUser = {
  userName: 'lan',
  info: {},
  dates: {},
  isGranted: (code) => code === '5051',
  can: () => true,
};

/** A reload keeps the tickets that did not change; each time another one is new. */
const reloads = numbers(RELOADS).map((round) =>
  sold.map((ticket, index) => (index === round % sold.length ? { ...ticket } : ticket)),
);

let before: Occupancy | undefined;
const readSeats = (tickets: readonly TripTicket[]) => {
  before = occupancy({ plan, tickets, trip, view, user, areCustomersHidden: false, groupBy: 'phone' }, before);
  return before.cells.normal;
};

function bareSeats(tickets: readonly TripTicket[]) {
  const bySeat = new Map<string, TripTicket[]>();
  for (const ticket of tickets) {
    const others = bySeat.get(ticket.seatInfo);
    if (others) others.push(ticket);
    else bySeat.set(ticket.seatInfo, [ticket]);
  }
  return new Map(
    keys.map((seatKey) => {
      const on = bySeat.get(seatKey) ?? [];
      const flags = { isDisabled: false, isLocked: false, isContract: false };
      return [seatKey, { seatKey, ticket: on[0], count: on.length, quantity: 0, ...flags }];
    }),
  );
}

report('Selling', [
  compare(
    `${day.length} departures of 60 routes, against copying as many records`,
    1.5,
    readDay,
    () => day.map((record) => ({ ...record })),
    'The copies cost the same. What is over the goal looks up the time of each, for their order and for those that have a trip.',
  ),
  compare(
    `45 seats after ${RELOADS} reloads, against grouping the tickets and writing a record each`,
    5,
    () => reloads.map((tickets) => readSeats(tickets).size),
    () => reloads.map((tickets) => bareSeats(tickets).size),
  ),
]);

import { chance, type Chance } from '../chance';
import { personName, phoneNumber } from '../people/names';
import { cancelBooking, passenger } from '../tickets/online';
import { BOOKED, CANCELLED, customerText, PAID, type Ticket } from '../tickets/tickets';
import type { Departure } from '../trips/record';
import { routeOf, writeTrip } from '../trips/trips';
import type { World } from '../world';
import { seatsAt, sell } from './sell';

interface OnlineBooking {
  seats: number;
  minutesAgo: number;
  details?: Partial<Ticket>;
  /** Positions of the stops between which the passenger travels. */
  stretch?: { from: number; to: number };
}

const atOperator: Partial<Ticket> = { paymentInfo: '1:Tại văn phòng:', tolvanPaymentInfo: '1:0:' };
const toMaker: Partial<Ticket> = {
  status: PAID,
  paymentType: 7,
  paymentSource: 1,
  paymentInfo: '7:ToLvAn:',
  tolvanPaymentInfo: '7:ToLvAn:',
  userCharge: 'KWB',
};
const byWallet: Partial<Ticket> = {
  status: PAID,
  paymentType: 5,
  paymentSource: 1,
  paymentInfo: '5:Online:',
  tolvanPaymentInfo: '5:Online:',
  userCharge: 'KWB',
};
const payments = [atOperator, toMaker, byWallet] as const;

const shuttles: Partial<Ticket> = {
  pickupInfo: '|Khách sạn Rạng Đông, 81 Cách Mạng Tháng Tám, Quận 1|0||',
  pickupPointArea: 9101,
  dropOffTransferInfo: 'Khu nghỉ dưỡng Hòn Tằm, cầu cảng Nha Trang',
};

/** What passengers write themselves. */
const notes = ['', '', 'Đi cùng em bé 2 tuổi', '', 'Xin ghế gần cửa sổ, không gần nhà vệ sinh', '', ''];

/** The bookings that wait for the office, the oldest first. */
const waiting: readonly OnlineBooking[] = Array.from({ length: 25 }, (_, index) => ({
  seats: [1, 2, 1, 3, 2, 1, 5, 1, 4, 2][index % 10] ?? 1,
  minutesAgo: 3 + (24 - index) * 1.6,
  details: { ...payments[index % 3], note: notes[index % notes.length] },
}));

/** One of these each: what is special about a booking that waits. */
const special: Readonly<Record<number, Partial<OnlineBooking>>> = {
  0: { minutesAgo: 75 },
  2: { details: { ...toMaker, ...shuttles } },
  3: { details: { ...atOperator, expiredTime: 'trước 22:00 hôm nay' } },
  5: { details: { ...toMaker, busOperatorStatus: 1 } },
};

const isConfirmed = { isOpxConfirmed: 1, partnerCode: 'HL-0215' };

/** Bookings that the office has dealt with before. */
const answered: readonly OnlineBooking[] = [
  { seats: 2, minutesAgo: 300, details: { ...toMaker, ...isConfirmed, sNote: 'Khách quen, ưu tiên tầng dưới' } },
  { seats: 1, minutesAgo: 420, details: { ...byWallet, ...isConfirmed } },
  { seats: 3, minutesAgo: 1500, details: { ...atOperator, ...isConfirmed } },
  { seats: 1, minutesAgo: 600, details: { ...toMaker, note: 'Đổi giờ đón sang 18:30' } },
  { seats: 2, minutesAgo: 700, details: { ...atOperator, note: 'Thêm một va li lớn' } },
];

const cancelled: readonly OnlineBooking[] = [toMaker, atOperator, byWallet].map((payment, index) => ({
  seats: index + 1,
  minutesAgo: 900 + index * 60,
  details: { ...payment, status: CANCELLED, cancelType: '1', cancelInfo: 'Khách đổi kế hoạch', canceledUser: 'KWB' },
}));

/** Buses that only sell online, each with free seats left. */
const buses: readonly [name: string, routeId: number, days: number, position: number][] = [
  ['online', 21, 2, 0],
  ['online2', 21, 2, 2],
  ['online3', 22, 2, 1],
  ['online4', 22, 3, 3],
  ['online5', 21, 3, 1],
  ['onlineCancelledTrip', 22, 3, 0],
];

/** Sells seats one after the other, as passengers do who book on their own. */
function counterOf(world: World, departure: Departure, by: Chance) {
  const route = routeOf(world, departure.routeId);
  writeTrip(world, departure);
  let next = 0;
  return ({ seats, minutesAgo, details, stretch }: OnlineBooking): Ticket[] => {
    if (!route) return [];
    const chosen = seatsAt(world, route, departure.time).slice(next, next + seats);
    next += seats;
    const name = personName(by);
    const shared: Partial<Ticket> = {
      status: BOOKED,
      ticketSource: by.pick([200, 310, 500, 700, 800] as const),
      totalTicket: seats,
      ...world.nextCodes(route.companyId),
      customerInfo: customerText({ phone: phoneNumber(by), name, email: `khach${next}@thu.vn` }),
      ...details,
    };
    const sale = { route, departure, seller: passenger(world, route.companyId), hoursAgo: minutesAgo / 60, ...stretch };
    return chosen.map((seat) => sell(world, { ...sale, seat }, shared));
  };
}

/** Bookings that passengers made themselves, under every status that an office sees. */
export function seedOnlineBookings(world: World) {
  const by = chance(12);
  const counters = buses.map(([name, routeId, days, position]) => {
    const time = routeOf(world, routeId)?.times[position] ?? '07:00';
    const departure = { routeId, date: world.clock.day(days), time };
    world.cases[name] = departure;
    return counterOf(world, departure, by);
  });
  const [first, ...others] = counters;
  const last = others.pop();
  const ordinary = [first, ...others];

  const made = waiting.map((booking, index) => {
    const counter = index === 7 ? last : ordinary[index % ordinary.length];
    return counter?.({ ...booking, ...special[index] }) ?? [];
  });
  const [partly] = made[6] ?? [];
  if (partly) cancelBooking(world, passenger(world, partly.companyId), [partly], 'Một người bận việc');

  const confirmedAt = world.clock.wall(-3_600_000);
  answered.forEach((booking, index) =>
    ordinary[index % ordinary.length]?.({ ...booking, details: { ...booking.details, soldDate: confirmedAt } }),
  );
  const canceledDate = world.clock.wall(-7_200_000);
  cancelled.forEach((booking, index) =>
    ordinary[index]?.({ ...booking, details: { ...booking.details, canceledDate } }),
  );

  const trip = world.cases.onlineCancelledTrip && writeTrip(world, world.cases.onlineCancelledTrip);
  if (trip) trip.statusInfo = 3;

  const stretches = { routeId: 501, date: world.clock.day(2), time: '08:00' };
  world.cases.onlineStretch = stretches;
  counterOf(world, stretches, by)({ seats: 2, minutesAgo: 12, details: toMaker, stretch: { from: 1, to: 3 } });
}

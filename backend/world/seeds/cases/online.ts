import { chance } from '../../chance';
import { personName, phoneNumber } from '../../people/names';
import { record } from '../../tickets/history';
import { cancelBooking, passenger } from '../../tickets/online';
import { CANCELLED, PAID, type Ticket } from '../../tickets/tickets';
import { online } from '../bookings';
import { onDay, type Cases, type SaleBy, type Scene } from '../scene';
import { clerk } from '../sell';

const MINUTE = 60_000;

interface OnlineBooking {
  seats: number;
  minutesAgo: number;
  details?: Partial<Ticket>;
}

const toMaker: Partial<Ticket> = { ...online, userCharge: 'KWB' };
const atOperator: Partial<Ticket> = { paymentInfo: '1:Tại văn phòng:', tolvanPaymentInfo: '1:0:' };
const byWallet: Partial<Ticket> = {
  status: PAID,
  paymentType: 5,
  paymentSource: 1,
  userCharge: 'KWB',
  paymentInfo: '5:Online:',
  tolvanPaymentInfo: '5:Online:',
};
const payments = [atOperator, toMaker, byWallet] as const;
const sources = [200, 700, 310, 500, 800] as const;
const notes = ['', 'Đi cùng em bé 2 tuổi', '', 'Xin ghế gần cửa sổ, không gần nhà vệ sinh', ''] as const;

const shuttles: Partial<Ticket> = {
  pickupInfo: '|Khách sạn Rạng Đông, 81 Cách Mạng Tháng Tám, Quận 1|0||',
  pickupPointArea: 9101,
  dropOffTransferInfo: 'Căn hộ Sông Đà, 14B Kỳ Đồng, Phường 9, Quận 3',
};

/** What is special about one of the bookings that wait, by its place among them. */
const special: Readonly<Record<number, Partial<OnlineBooking>>> = {
  0: { minutesAgo: 75 },
  2: { details: { ...toMaker, ...shuttles } },
  3: { details: { ...atOperator, expiredTime: 'trước 22:00 hôm nay' } },
  5: { details: { ...toMaker, busOperatorStatus: 1 } },
};

/** The bookings that wait for the office, the oldest first. */
const waiting: readonly OnlineBooking[] = Array.from({ length: 25 }, (_, index) => ({
  seats: [1, 2, 1, 3, 2, 1, 5][index % 7] ?? 1,
  minutesAgo: 3 + (24 - index) * 1.6,
  details: { ...payments[index % 3], note: notes[index % 5] },
  ...special[index],
}));
const PARTLY_CANCELLED = 6;
const ON_CANCELLED_TRIP = 7;

/** Sells seats one after the other, as passengers do who book on their own. */
function counterOf(scene: Scene, by?: SaleBy) {
  const { world, route, departure } = scene;
  const chosen = chance(Number(departure.time.replace(':', '')) + Number(departure.date.slice(8)));
  let next = 0;
  return ({ seats, minutesAgo, details }: OnlineBooking): Ticket[] => {
    const shared = {
      ...scene.booking(phoneNumber(chosen), personName(chosen)),
      createdUser: passenger(world, route.companyId).user.username,
      totalTicket: seats,
      ticketSource: chosen.pick(sources),
      isPrgCreatedDate: world.clock.wall(-minutesAgo * MINUTE),
      ...details,
    };
    next += seats;
    return Array.from({ length: seats }, (_, index) => scene.sell(next - seats + index, shared, by));
  };
}

/** Confirmed by the office an hour ago. */
function confirm({ world, route }: Scene, tickets: readonly Ticket[], details: Partial<Ticket>) {
  const at = world.clock.wall(-60 * MINUTE);
  for (const ticket of tickets) {
    Object.assign(ticket, { isOpxConfirmed: 1, soldDate: at, partnerCode: 'HL-0215' }, details);
    record(world, clerk(world, route.companyId), ticket, at);
  }
}

/** Every fifth booking that waits, one that was confirmed, one that was changed afterwards, and one that was cancelled. */
const sold = (part: number) => (scene: Scene) => {
  const { world, route } = scene;
  const book = counterOf(scene);
  waiting.forEach((booking, index) => {
    if (index % 5 !== part || index === ON_CANCELLED_TRIP) return;
    const [first] = book(booking);
    if (first && index === PARTLY_CANCELLED) {
      cancelBooking(world, passenger(world, route.companyId), [first], 'Một người bận việc');
    }
  });
  const payment = payments[part % 3];
  const minutesAgo = 300 + part * 200;
  confirm(scene, book({ seats: 1 + (part % 3), minutesAgo, details: payment }), {
    sNote: 'Khách quen, ưu tiên hàng đầu',
  });
  if (part < 2) {
    const changed = book({ seats: 2, minutesAgo, details: { ...payment, note: 'Thêm một va li lớn' } });
    confirm(scene, changed, { isOpxConfirmed: 0 });
  }
  if (part > 1) {
    const details = { status: CANCELLED, cancelType: '1', cancelInfo: 'Khách đổi kế hoạch', canceledUser: 'KWB' };
    const canceledDate = world.clock.wall(-120 * MINUTE);
    book({ seats: part - 1, minutesAgo, details: { ...payment, ...details, canceledDate } });
  }
};

/** Bookings that passengers made themselves. The bus is a large one, so that seats are left. */
const trip = (days: number, position: number, play: (scene: Scene) => void) => ({
  routeId: 31,
  when: onDay(days, position),
  planId: 41,
  play,
});

export const onlineCases: Cases = {
  online: trip(1, 2, sold(0)),
  online2: trip(1, 6, sold(1)),
  online3: trip(2, 1, sold(2)),
  online4: trip(2, 5, sold(3)),
  online5: trip(3, 3, sold(4)),
  onlineCancelledTrip: trip(2, 7, (scene) => {
    const booking = waiting[ON_CANCELLED_TRIP];
    if (booking) counterOf(scene)(booking);
    scene.trip.statusInfo = 3;
  }),
  onlineStretch: {
    routeId: 502,
    when: onDay(2, 1),
    play: (scene) => void counterOf(scene, { from: 1, to: 3 })({ seats: 2, minutesAgo: 12, details: toMaker }),
  },
};

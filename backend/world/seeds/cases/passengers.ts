import { CANCELLED, type Ticket } from '../../tickets/tickets';
import { atOffice, byDriver, online, sellBookings } from '../bookings';
import { assignBus } from '../crew';
import { lastDeparted, onDay, type Cases, type Scene } from '../scene';

/** Places where several passengers get on or off: of the bus, and of the shuttle. */
const atGate: Partial<Ticket> = { pickupInfo: 'Cổng chào Bà Rịa||0||', dropOffInfo: 'Ngã tư Vũng Tàu||0||' };
const atMarket: Partial<Ticket> = { pickupInfo: 'Chợ Phước Hải||0||' };
const byShuttle: Partial<Ticket> = {
  pickupInfo: '|Khách sạn Biển Xanh, 165 Thùy Vân, Phường Thắng Tam|0||',
  pickupPointArea: 9101,
  dropOffTransferInfo: 'Bệnh viện Chợ Rẫy, 201B Nguyễn Chí Thanh, Quận 5',
};

const cancelled: Partial<Ticket> = {
  status: CANCELLED,
  cancelType: '1',
  cancelInfo: 'Khách bận việc',
  canceledUser: 'seller.demo',
};

const longName = 'Công Tằng Tôn Nữ Nguyễn Thị Hoàng Bảo Ngọc Phương Anh';

/** Passengers in every state of the lists. The seat of one who cancelled was sold and cancelled again. */
function mixed(scene: Scene) {
  const office = atOffice(scene);
  sellBookings(scene, [
    [[0, 1], '0913200101', longName, { ...office, ...atGate, note: 'Có trẻ em, chờ thêm 5 phút' }],
    [[2], '0913200102', 'Trần Bảo Long', { ...byDriver, ...atGate, callingStatus: 100 }],
    [[3], '0913200103', 'Lê Thị Mỹ Hạnh', { ...atMarket, callingStatus: 200 }],
    [[4, 5], '0913200104', 'Ngô Gia Khánh', { ...online, ...byShuttle }],
    [[6], '0913200105', 'Phạm Thu Nguyệt', { ...office, ...byShuttle, callingStatus: 600 }],
    [[7], '0913200106', 'Đinh Quang Vinh', { ...office, boardingStatus: 1, callingStatus: -3 }],
    [[8], '0913200107', 'Hà Kiều Oanh', { ...office, boardingStatus: 2, callingStatus: -3 }],
    [[9], '', 'Khách không số', byDriver],
    [[10], '0913200109', 'Mạc Thị Kim Liên', cancelled],
    [[11], '0913200110', 'Tô Hoài Đức', cancelled],
    [[11], '0913200111', 'Châu Ngọc Diệp', { ...cancelled, cancelInfo: 'Đặt nhầm ngày' }],
  ]);
  const family = { ...scene.booking('0913200112', 'Lưu Chí Thiện'), totalTicket: 3 };
  [12, 13].forEach((seat) => scene.sell(seat, family));
  scene.sell(14, { ...family, boardingStatus: 1, callingStatus: -3 });
  assignBus(scene.world, scene.trip);
}

/** The way out and the way back of one booking. */
const bothWays = (seat: number) => (scene: Scene) =>
  void scene.sell(seat, {
    ...scene.booking('0913200200', 'Kiều Thanh Tâm'),
    code: 'KH2412',
    bookingCode: 'KHUHOI26',
  });

export const passengerCases: Cases = {
  passengers: { routeId: 31, when: onDay(1, 0), planId: 41, play: mixed },
  passengersGone: {
    routeId: 31,
    when: lastDeparted,
    planId: 41,
    play: (scene) => {
      mixed(scene);
      scene.trip.closedStatus = 1;
    },
  },
  wayOut: { routeId: 30, when: onDay(1, 3), play: bothWays(2) },
  wayBack: { routeId: 31, when: onDay(2, 3), play: bothWays(3) },
};

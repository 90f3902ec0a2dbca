import { teamText } from '../../company/fleet';
import { atOffice, byDriver, everyday, online, sellBookings } from '../bookings';
import { assignBus } from '../crew';
import { onDay, type Cases, type Scene } from '../scene';
import { DRIVER } from '../../people/people';

/** Two seats closed to online customers, one of them by the channel itself; and a driver who has left the company. */
function watched(scene: Scene) {
  const { trip, world } = scene;
  everyday(scene);
  const [driver] = assignBus(world, trip);
  const gone = { id: 5902, type: DRIVER, name: 'Lương Văn Nghỉ', phone: '0905111002' };
  trip.team = teamText(driver ? [gone, driver] : [gone]);
  trip.note = 'Khách đoàn lên ở Bảo Lộc, chừa hai ghế đầu';
  trip.onlineLocks = { 'A01|1|1|1': '1', 'A02|1|1|3': '6' };
}

const longName = 'Công Tằng Tôn Nữ Nguyễn Thị Hoàng Bảo Ngọc Phương Anh';

/** Thirty seats sold, with all that a ticket can show. */
function crowded(scene: Scene) {
  const note = { note: 'Đón trễ 15 phút, gọi trước khi đến', extras: 'Mang theo xe lăn' };
  const shown = { ...note, couponCode: 'TET26', couponValue: 20_000, eatingFare: 45_000, printStatus: 0 };
  const seats = (from: number, count: number) => Array.from({ length: count }, (_, index) => from + index);
  sellBookings(scene, [
    [seats(0, 4), '0918222333', longName, { ...atOffice(scene), ...shown }],
    [seats(4, 6), '0937444111', 'Lê Minh Phúc', { ...byDriver, ...note }],
    [seats(10, 5), '0946555222', 'Nguyễn Đức Anh', online],
    [seats(15, 5), '0989111207', 'Nguyễn Lê Phương Trinh', shown],
    [seats(20, 10), '0902118845', longName, atOffice(scene)],
  ]);
}

export const tripUnitCases: Cases = {
  watched: { routeId: 13, when: onDay(1, 1), play: watched },
  crowded: { routeId: 13, when: onDay(1, 2), planId: 45, play: crowded },
};

import { BOOKED } from '../../tickets/tickets';
import { everyday, sellBookings } from '../bookings';
import { colourTickets } from '../colours';
import { onDay, type Cases, type Scene } from '../scene';

/** Two people on one seat, one after the other; on the next seats one who leaves no room and one who leaves some. */
function stretches({ sell, booking }: Scene) {
  sell(0, booking('0905000111', 'Phạm Thị Thu Thảo'), { from: 0, to: 1 });
  sell(0, booking('0905000222', 'Nguyễn Hữu Phước'), { from: 1, to: 3 });
  sell(1, booking('0905000333', 'Trần Gia Huy'), { from: 0, to: 2 });
  sell(2, booking('0905000444', 'Lê Thị Bích Trâm'), { from: 0, to: 1 });
  sell(3, { status: BOOKED }, { from: 1, to: 3 });
}

export const seatMapCases: Cases = {
  colours: {
    routeId: 12,
    when: onDay(1, 1),
    play: ({ sell }) => colourTickets.forEach((ticket, seat) => sell(seat, ticket)),
  },
  misplaced: {
    routeId: 12,
    when: onDay(1, 2),
    play: ({ sell, booking }) => void sell('Z99|1|9|9', booking('0985111222', 'Đỗ Anh Tuấn')),
  },
  doubled: {
    routeId: 12,
    when: onDay(1, 3),
    play: (scene) =>
      sellBookings(scene, [
        [[7], '0985111333', 'Bùi Trọng Nghĩa'],
        [[7], '0985111444', 'Hồ Thị Cẩm Tú'],
      ]),
  },
  lockedSeats: { routeId: 12, when: onDay(1, 4), planId: 47, play: () => undefined },
  late: { routeId: 12, when: onDay(1, -1), play: everyday },
  stretches: { routeId: 501, when: onDay(1, 1), play: stretches },
};

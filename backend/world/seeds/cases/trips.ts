import { noteContract } from '../../trips/contracts';
import { everyday, sellBookings } from '../bookings';
import { assignBus } from '../crew';
import { lastDeparted, onDay, type Cases } from '../scene';

export const tripCases: Cases = {
  departed: {
    routeId: 112,
    when: lastDeparted,
    play: (scene) => {
      everyday(scene);
      scene.trip.closedStatus = 1;
      assignBus(scene.world, scene.trip);
    },
  },
  confirmed: {
    routeId: 12,
    when: onDay(-1, 0),
    play: (scene) => {
      everyday(scene);
      scene.trip.closedStatus = 2;
    },
  },
  cancelledTrip: { routeId: 112, when: onDay(1, 1), play: ({ trip }) => void (trip.statusInfo = 3) },
  reinforcement: {
    routeId: 112,
    when: (_, clock) => ({ date: clock.day(1), time: '07:15' }),
    play: (scene) => {
      Object.assign(scene.trip, { statusInfo: 2, isEnhanced: 1, note: 'Tăng cường cuối tuần' });
      everyday(scene);
    },
  },
  charter: {
    routeId: 112,
    when: onDay(1, 3),
    play: (scene) => {
      const { date } = scene.departure;
      Object.assign(scene.trip, {
        isContractedBus: 1,
        contractedBusFrom: `${date}T00:00:00.000Z`,
        contractedBusTo: `${date}T00:00:00.000Z`,
        contractedBusNote: 'Đoàn công ty May Sài Gòn',
        contractedBusMoney: 9_500_000,
        revenuesInfo: 3_000_000,
        payInfo: JSON.stringify([
          { amount: 3_000_000, user: 'manager.demo', payment_method_type: 1, charge_date: `${date} 00:00:00` },
        ]),
      });
      noteContract(scene.world, { user: { username: 'manager.demo' } }, scene.trip, 'CREATE');
      sellBookings(scene, [[[0], '0938222111', 'Phan Thanh Sơn']]);
    },
  },
  unpriced: { routeId: 30, when: onDay(1, -1), play: () => undefined },
};

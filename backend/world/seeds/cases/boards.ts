import { planText } from '../../company/seatPlans';
import { everyday, sellBookings } from '../bookings';
import { assignBus } from '../crew';
import { onDay, type Cases, type Scene } from '../scene';

const SMALL_BUS = 46;

/** More are sold than the bus has seats that took the place of the usual one. */
function oversell(scene: Scene) {
  sellBookings(scene, [
    [[0, 1, 2, 3, 4], '0909787101', 'Công Tằng Tôn Nữ Phương Thảo Nguyên'],
    [[5, 6, 7, 8, 9, 10, 11], '0909787102', 'Trần Hoàng Gia Bảo'],
  ]);
  const bus = scene.world.plans.find(({ id }) => id === SMALL_BUS);
  if (bus) scene.trip.plan = planText(bus);
  assignBus(scene.world, scene.trip);
}

export const boardCases: Cases = {
  readyToDepart: {
    routeId: 21,
    when: onDay(1, 0),
    play: (scene) => {
      everyday(scene);
      assignBus(scene.world, scene.trip);
    },
  },
  goodsOnly: {
    routeId: 21,
    when: onDay(1, 1),
    play: ({ trip }) =>
      void Object.assign(trip, { isCustomerTrip: 0, isCommodityTrip: 1, description: 'Hàng đông lạnh' }),
  },
  oversold: { routeId: 21, when: onDay(1, 2), play: oversell },
};

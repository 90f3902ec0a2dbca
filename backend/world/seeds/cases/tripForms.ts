import { planText, retiredPlan } from '../../company/seatPlans';
import { everyday } from '../bookings';
import { onDay, type Cases, type Scene } from '../scene';

/** A driver who has left the company, a bus that it has sold, and the seats of that bus. */
function outdated(scene: Scene) {
  scene.trip.plan = planText(retiredPlan);
  everyday(scene);
  scene.trip.vehicle = '1~5990|1|51B-999.99||0905111222|';
  scene.trip.team = '1~2|5901|Trương Văn Thôi|0905111000';
  scene.trip.note = 'Xe hợp tác, liên hệ trước 1 tiếng';
}

export const tripFormCases: Cases = {
  outdated: { routeId: 113, when: onDay(1, 1), play: outdated },
};

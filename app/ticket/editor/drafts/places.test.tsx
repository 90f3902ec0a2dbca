import type { PickUpPoint } from '@/domain/records';
import { earlierPlaces, type TripPoints } from './places';
import { trip } from './testing';

const point = (id: string, name: string, duration: number) => ({ id, name, duration, isTransit: false }) as PickUpPoint;
const offered: TripPoints = {
  pickUp: [point('11', 'Cổng chính', 0)],
  dropOff: [point('31', 'Cổng chính', 240), point('32', 'Chợ Đà Lạt', 100)],
};
const places = (last: object) => earlierPlaces({ points: JSON.stringify([last]) }, trip, offered);

test('earlier places are found again by name or id, with the date after midnight', () => {
  expect(places({ PickupInfo: 'Cổng chính||0||', DropOffInfo: 'Chợ cũ||0|32|', DropOffTransferInfo: '' })).toEqual({
    pickUp: { name: 'Cổng chính', isTransit: false, point: { id: '11', time: '2026-03-10 22:30' } },
    dropOff: { name: 'Chợ cũ', isTransit: false, point: { id: '32', time: '2026-03-11 00:10' } },
  });
  expect(places({ PickupInfo: '|Quận 1|0||', DropOffInfo: null, DropOffTransferInfo: 'Quận 3' })).toEqual({
    pickUp: { name: 'Quận 1', isTransit: true, point: undefined },
    dropOff: { name: 'Quận 3', isTransit: true, point: undefined },
  });
  expect(earlierPlaces({ points: '[]' }, trip, offered)).toBeUndefined();
});

import type { TripRecord } from '@/domain/records';
import { draftFields, draftOf, type Draft } from './draft';

const trip = {
  infoStatus: 1,
  closeStatus: 0,
  isCustomerTrip: true,
  isCommodityTrip: false,
  description: 'Tài 1',
  note: 'Cũ',
} as TripRecord;
const typed: Draft = { categories: [1], description: 'Tài 9', note: 'Mới' };

test.each<[string, (keyof Draft)[], Partial<TripRecord>, object]>([
  ['all', ['categories', 'description', 'note'], {}, { is_customer_trip: 0, description: 'Tài 9', note: 'Mới' }],
  ['the note, while a colleague renames the run', ['note'], { description: 'Tài 2' }, { description: 'Tài 2' }],
  ['what a trip carries that has left meanwhile', ['categories'], { closeStatus: 1 }, { is_customer_trip: 1 }],
  ['a cancelled trip', ['categories'], { closeStatus: 1, infoStatus: 3 }, { status_info: 3, is_commodity_trip: 1 }],
])('changed: %s', (_name, changed, now, fields) => {
  expect(draftFields(typed, new Set(changed), { ...trip, ...now })).toMatchObject(fields);
});

test('nothing changed writes what the trip has, and a plate is looked up without its marks', () => {
  expect(draftFields(draftOf(trip), new Set(), trip)).toEqual({
    status_info: 1,
    is_customer_trip: 1,
    is_commodity_trip: 0,
    description: 'Tài 1',
    note: 'Cũ',
  });
});

/*
 * Checks how trips become form values and how those become the fields that are written. The
 * fixtures share a small fleet and a trip whose bus, seats and most of its crew are absent from
 * that fleet, which shows what must survive an edit untouched. `valuesOf` and `valuesOfNew` make
 * the starting values, `followBus` applies the choice of a bus, and `addedFields` or
 * `editedFields` gives the result to compare.
 */
import type { MemberRecord, TripRecord } from '@/domain/records';
import { addedFields, editedFields } from './bodies';
import { followBus, valuesOf, valuesOfNew, type Fleet, type TripValues } from './values';

const member = (id: string, type: number) => ({ id, type, name: `N${id}`, phone: `0${id}` }) as MemberRecord;
/**
 * The driver ids are in brackets and include 7, who is an assistant by type; the assistant id
 * stands bare. Both notations have to be read.
 */
const bus = { id: '9', license: '51B-1', phone: '09', template: '41~old', driverIds: '[12,7]', assistantIds: '7' };
/**
 * Member 123 is there so that a search for 12 by part of the text would be noticed, and the
 * template with an empty id so that it is not taken as the default.
 */
const fleet: Fleet = {
  templates: [
    { id: '', name: 'Trống', info: 'x' },
    { id: '41', name: 'Giường 40', info: '1|2' },
  ],
  vehicles: [bus],
  members: [member('1', 2), member('12', 2), member('7', 4), member('123', 2)],
};

/**
 * Template 77, bus 88 and driver 99 are in no list of the fleet. The crew entry of type 3 has no
 * id field of its own, so it survives only if `team` goes back whole.
 */
const trip = {
  id: '5',
  baseId: '12',
  date: '2026-03-10',
  time: '07:00',
  infoStatus: 1,
  closeStatus: 0,
  isCustomerTrip: true,
  isCommodityTrip: false,
  description: 'Tài 1',
  note: 'Cũ',
  templateInfo: '77~1|0|0|1|R|Đời cũ~rest',
  vehicleInfo: '1~88|1|51B-9|x|0905|y',
  teamInfo: '1~2|99|Thôi|0901~3|5|Khác|~4|7|N7|07',
} as TripRecord;

const crewIds = {
  first_driver_id: 0,
  second_driver_id: 0,
  third_driver_id: 0,
  first_assistant_id: 0,
  second_assistant_id: 0,
  third_assistant_id: 0,
};

test('only the note is changed: bus, seats and crew go back as the trip has them, though no list knows them', () => {
  const values = { ...valuesOf(trip, fleet), note: 'Mới' };
  expect([values.template?.name, values.vehicle?.license, values.drivers[0]?.name]).toEqual([
    'Đời cũ',
    '51B-9',
    'Thôi',
  ]);
  // The form still holds the description `Tài 1`, but it is not among the changed names, so `Tài
  // 2` from the newer record has to win.
  expect(editedFields(values, new Set(['note']), { ...trip, description: 'Tài 2' }, fleet)).toEqual({
    status_info: 1,
    description: 'Tài 2',
    is_customer_trip: 1,
    is_commodity_trip: 0,
    seat_template_id: '77',
    seat_template: trip.templateInfo,
    vehicle_id: '88',
    vehicle: trip.vehicleInfo,
    team: trip.teamInfo,
    ...crewIds,
    first_driver_id: '99',
    first_assistant_id: '7',
    note: 'Mới',
  });
});

test('a driver whom a colleague gave the trip meanwhile drives beside the one that was picked', () => {
  // The user saw a trip without a crew and picked driver 1, while the record now names 99. Merging
  // puts 99 first and 1 second instead of dropping either.
  const seen = { ...valuesOf({ ...trip, teamInfo: '' }, fleet) };
  const values = { ...seen, drivers: [{ id: '1', name: 'N1' }] };
  expect(editedFields(values, new Set(['drivers']), trip, fleet, seen).team).toContain('~2|1|N1|');
  expect(editedFields(values, new Set(['drivers']), trip, fleet, seen)).toMatchObject({
    first_driver_id: '99',
    second_driver_id: '1',
  });
});

test('a bus without a plan leaves the seats of the trip, or those that were chosen', () => {
  const planless = { ...bus, id: '10', template: '' };
  // `followBus` returns only the fields that it alters, so they are laid over the full values, and
  // the bus itself is set in the next step.
  const values = { ...valuesOf(trip, fleet), ...followBus({ vehicle: planless }, valuesOf(trip, fleet), fleet) };
  const given = { ...values, vehicle: planless };
  const seats = { seat_template_id: '77', seat_template: trip.templateInfo };
  expect(editedFields(given, new Set(['vehicle']), trip, fleet)).toMatchObject({ ...seats, vehicle_id: '10' });
  // Choosing the same bus again takes it off. It brought no seats, so the template is not
  // mentioned and stays.
  expect(followBus({ vehicle: planless }, given, fleet)).toEqual({ vehicle: undefined });
});

/**
 * Starts from the defaults of a new trip, including template 41; a case that wants no template has
 * to say undefined.
 */
const open = (change: Partial<TripValues>): TripValues => ({ ...valuesOfNew({}, [], '2026-03-10', fleet), ...change });

// The bus alone sends `41~old`, its own plan and not the one in the list. Of four drivers three
// fill the id fields, and the fourth is found only in `team`.
test.each<[string, Partial<TripValues>, object]>([
  ['nobody and nothing', {}, { seat_template: '41~1|2', vehicle_id: 0, vehicle: '', team: '', ...crewIds }],
  ['a bus alone', { template: undefined, vehicle: bus }, { seat_template_id: '41', seat_template: '41~old' }],
  [
    'more drivers than have a place of their own',
    { drivers: ['1', '2', '3', '4'].map((id) => ({ id })) },
    { team: '1~2|1||~2|2||~2|3||~2|4||', third_driver_id: '3' },
  ],
  ['an assistant alone', { assistants: [{ id: '7', name: 'N' }] }, { team: '1~4|7|N|', first_assistant_id: '7' }],
  ['goods', { categories: [1] }, { is_customer_trip: 0, is_commodity_trip: 1 }],
])('a new trip with %s', (_name, change, fields) => {
  expect(addedFields(open(change), false)).toMatchObject(fields);
});

test('a bus brings seats and the usual crew, leaves a crew that is there, and is taken off again', () => {
  // Of the ids 12 and 7 only 12 is a driver by type, so one driver is left.
  const brought = followBus({ vehicle: bus }, open({}), fleet);
  expect([brought.template?.id, brought.drivers?.map(({ id }) => id), brought.assistants?.length]).toEqual([
    '41',
    ['12'],
    1,
  ]);
  // The key must be absent: an undefined or empty value would overwrite the driver who is already
  // there.
  expect(followBus({ vehicle: bus }, open({ drivers: [{ id: '1' }] }), fleet)).not.toHaveProperty('drivers');
  // Unlike a bus without a plan, this one brought seats, so taking it off puts the default
  // template back.
  expect(followBus({ vehicle: bus }, open({ vehicle: bus }), fleet)).toEqual({
    vehicle: undefined,
    template: fleet.templates[1],
  });
  expect(followBus({ note: 'x' }, open({}), fleet)).toEqual({});
});

test('what the opener knows is filled in; a template that is not there leaves none', () => {
  const routes = [{ id: '12', name: 'SG - ĐL' }];
  // Template 5 does not exist and must not fall back to the default 41. Driver 7 is accepted
  // although an assistant by type, and the bus does not add its usual crew here.
  const wanted = { routeId: '12', dateId: '2026-03-12', templateId: '5', licenseId: '51B-1', driverId: '7' };
  expect(valuesOfNew(wanted, routes, '2026-03-10', fleet)).toMatchObject({
    route: routes[0],
    date: '2026-03-12',
    template: undefined,
    vehicle: bus,
    drivers: [{ id: '7' }],
    assistants: [],
  });
});

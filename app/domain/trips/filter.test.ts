/*
 * Checks which trips the boards and the booking picker show, and how the shown ones are laid out
 * as cards and rows. The rules are built from a filter first and then asked about a single trip.
 * Cards are reduced to short texts of names, times and codes, so that an expected layout can be
 * read at a glance.
 */
import type { TripRecord, VehicleRecord } from '@/domain/records';
import {
  cardsOf,
  classifierRule,
  defaultClassifier,
  defaultPickerFilter,
  keepCards,
  pickerRows,
  pickerRule,
  rowsOf,
  withoutCompany,
  type TripClassifier,
  type TripPickerFilter,
} from '.';

/**
 * By default a trip of route 12 at 07:00 that carries passengers and has no layout, bus or crew
 * yet. Each case names only what differs.
 */
const trip = (fields: Partial<TripRecord>) =>
  ({
    id: '',
    baseId: '12',
    code: '',
    date: '2024-05-01',
    time: '07:00',
    closeStatus: 0,
    infoStatus: 1,
    isCustomerTrip: true,
    isCommodityTrip: false,
    templateInfo: '',
    vehicleInfo: '',
    teamInfo: '',
    license: '',
    ...fields,
  }) as TripRecord;

const vehicles = [{ id: '5', license: '51B-123.45' } as VehicleRecord];
/**
 * "5,112" contains the digits "12" without naming route 12, and the second list has a space after
 * its comma. Both would trip up a plain text search or split.
 */
const groups = [
  { id: 1, name: 'Cao nguyên', routes: '5,112' },
  { id: 2, name: 'Biển', routes: '12, 30' },
];
/**
 * The id -1 stands for the choice "none assigned" and matches trips where that part is empty.
 */
const notAssigned = [{ id: -1 }];
const goods = { isCustomerTrip: false, isCommodityTrip: true };

describe('the boards show a trip', () => {
  // Ranges count minutes from midnight and include their end: 07:00 is 420, so [0, 420] shows the
  // trip and [0, 419] does not. A cancelled trip still has `closeStatus` 0, yet must not pass as
  // one to depart. Buses are compared by plate, so bus 9 finds a trip of bus 5. Group ids may be
  // numbers or texts.
  test.each<[string, TripClassifier, Partial<TripRecord>, boolean]>([
    ['by default, also a cancelled one', defaultClassifier, { infoStatus: 3 }, true],
    ['not by default when it carries nobody and nothing', defaultClassifier, { isCustomerTrip: false }, false],
    ['without a filter whatever it carries', {}, { isCustomerTrip: false }, true],
    ['of a chosen route', { routes: [{ id: '12' }] }, {}, true],
    ['not of another one', { routes: [{ id: '112' }] }, {}, false],
    ['whose route is in the chosen group', { group: 2 }, {}, true],
    ['but route 12 is not in "5,112"', { group: '1' }, {}, false],
    ['whatever group is chosen that nobody knows', { group: '9' }, {}, true],
    ['at the end of the range', { ranges: [0, 420] }, {}, true],
    ['not a minute after it', { ranges: [0, 419] }, {}, false],
    ['not a cancelled one as one to depart', { statuses: ['closeStatus|0'] }, { infoStatus: 3 }, false],
    ['for goods', { categories: [1] }, goods, true],
    ['not for goods among those for passengers', { categories: [0] }, goods, false],
    ['with the chosen layout', { templates: [{ id: '41' }] }, { templateInfo: '41~1' }, true],
    ['without a layout', { templates: notAssigned }, {}, true],
    ['not with one, when none is asked for', { templates: notAssigned }, { templateInfo: '41~1' }, false],
    [
      'with another bus of the same plate',
      { vehicles: [{ id: '9', license: '51B-123.45' }] },
      { vehicleInfo: '1~5|1' },
      true,
    ],
    ['without a plate', { vehicles: notAssigned }, {}, true],
    ['with one of its drivers', { drivers: [{ id: '2' }] }, { teamInfo: '1~2|1|Tư|~2|2|Năm|' }, true],
    ['not with a driver as an assistant', { assistants: [{ id: '2' }] }, { teamInfo: '1~2|2|Năm|' }, false],
    ['without an assistant', { assistants: notAssigned }, { teamInfo: '1~2|2|Năm|' }, true],
  ])('%s', (_, classifier, fields, isShown) => {
    expect(classifierRule(classifier, vehicles, groups)(trip(fields))).toBe(isShown);
  });
});

// The default filter hides cancelled trips, while an empty one lets them through. Several time
// ranges are alternatives: 07:00 lies outside the first but inside the second. In the fourth case
// the time alone shuts the trip out, as an empty list of statuses asks for nothing.
test.each<[TripPickerFilter, Partial<TripRecord>, boolean]>([
  [defaultPickerFilter, { infoStatus: 3 }, false],
  [{}, { infoStatus: 3 }, true],
  [{ times: ['00:00|05:59', '07:00|11:59'] }, {}, true],
  [{ times: ['00:00|05:59'], statuses: [] }, {}, false],
  [{ templates: ['41'] }, { templateInfo: '41~1' }, true],
])('the booking picker with %j of a trip with %j', (filter, fields, isShown) => {
  expect(pickerRule(filter)(trip(fields))).toBe(isShown);
});

test('another company can use what names no record of the former one', () => {
  // The drivers go although they hold only the choice of none. The empty `groupBy` must stay,
  // because it means one card for all, whereas a missing one means cards by route.
  const chosen = { group: 1, routes: [{ id: '12' }], drivers: notAssigned, ranges: [0, 720], groupBy: [] };
  expect(withoutCompany(chosen)).toEqual({ ranges: [0, 720], groupBy: [] });
});

describe('cards', () => {
  const route = (id: string, name: string) => ({ id, name, code: name }) as TripRecord;
  // This order is neither by name nor by id, so the tests can tell whether cards follow the list
  // or sort by themselves.
  const routes = [route('12', 'Đà Lạt'), route('112', 'Cần Thơ'), route('30', 'An Giang')];
  const late = trip({ time: '09:00', code: 'B' });
  // It leaves at the same minute as `late`, so only the code can decide which of the two comes
  // first.
  const twin = trip({ baseId: '30', time: '09:00', code: 'A' });
  const early = trip({ baseId: '30', time: '06:00' });
  const trips = [early, late, twin];
  const cards = (classifier: TripClassifier, shown = trips) => cardsOf(shown, classifier, { routes, groups }, 'Tất cả');
  const outline = (classifier: TripClassifier, shown?: TripRecord[]) =>
    cards(classifier, shown).map((card) => [card.name, ...card.trips.map(({ time, code }) => time + code)].join(' '));

  // Cards by route follow the list of routes, and Cần Thơ, which has no trips, gets none. Within a
  // card trips stand by time and then by code, which puts 09:00A before 09:00B although `late` was
  // passed in first.
  test.each<[TripClassifier, string[]]>([
    [{}, ['Đà Lạt 09:00B', 'An Giang 06:00 09:00A']],
    [{ routes: [{ id: '30' }] }, ['An Giang 06:00 09:00A']],
    [{ groupBy: ['routeGroup'] }, ['Biển 06:00 09:00A 09:00B']],
    [{ groupBy: [] }, ['Tất cả 06:00 09:00A 09:00B']],
  ])('with %j', (classifier, expected) => {
    expect(outline(classifier)).toEqual(expected);
  });

  test('without trips there is only the card of all', () => {
    // Cards by route or group arise from the trips, so no trips means no cards. The single card of
    // all is there even when empty.
    expect([{}, { groupBy: ['routeGroup'] as const }, { groupBy: [] }].map((one) => outline(one, []))).toEqual([
      [],
      [],
      ['Tất cả'],
    ]);
  });

  test('a group that shows its routes apart has them by name, and folded it is its head alone', () => {
    const [card] = cards({ groupBy: ['routeGroup', 'route'] });
    if (!card) throw new Error('no card');
    // A row with a name is shown by it and the others by their kind, so the order of routes within
    // the card becomes visible.
    const kinds = (isOpen: boolean) => rowsOf(card, isOpen).map((row) => ('name' in row ? row.name : row.kind));
    expect(kinds(true)).toEqual(['head', 'counts', 'An Giang', 'large', 'Đà Lạt', 'large']);
    expect(kinds(false)).toEqual(['head']);
  });

  test('a card of many trips comes in rows, smaller ones while it is folded', () => {
    // Eleven departures from 10:00 to 20:00, all of route 12, make a single card.
    const [card] = cards(
      {},
      Array.from({ length: 11 }, (_, hour) => trip({ time: `${10 + hour}:00` })),
    );
    if (!card) throw new Error('no card');
    const sizes = (isOpen: boolean) => rowsOf(card, isOpen).flatMap((row) => ('trips' in row ? row.trips.length : []));
    // Open, a row holds three trips, and 11 make 3 + 3 + 3 + 2. Folded, it holds five, which gives
    // 5 + 5 + 1.
    expect([sizes(true), sizes(false)]).toEqual([
      [3, 3, 3, 2],
      [5, 5, 1],
    ]);
  });

  test('a reload gives a new card only where one of its trips has changed', () => {
    const before = cards({});
    // The copy of `late` has equal fields but is another object, which is enough to count as
    // changed. The card of An Giang has the very same trips and must come back as the same object.
    const after = keepCards(cards({}, [early, { ...late }, twin]), before);
    expect(after.map((card, index) => card === before[index])).toEqual([false, true]);
  });
});

describe('the booking picker draws a line before what has left', () => {
  const at = (...times: string[]) => times.map((time) => trip({ time }));
  // The number is the count of columns, and the next value tells where the offer to add a trip
  // stands. Placed first, the offer takes a column of its own and shares the row with 20:00.
  // Placed last, it needs a new row, since 06:00 and 08:00 fill both columns.
  test.each<[string, TripRecord[], number, 'first' | 'last' | undefined, string[]]>([
    ['in a grid', at('20:00', '06:00', '08:00'), 2, 'last', ['20:00', 'line', '06:00 08:00', 'add']],
    [
      'behind the offer of one more trip',
      at('20:00', '06:00', '08:00'),
      2,
      'first',
      ['add 20:00', 'line', '06:00 08:00'],
    ],
    ['in a list', at('20:00', '06:00'), 1, undefined, ['20:00', 'line', '06:00']],
    ['unless all have left', at('06:00', '08:00'), 2, undefined, ['06:00 08:00']],
    ['unless none has', at('20:00', '21:00'), 2, undefined, ['20:00 21:00']],
    ['and offers a trip on an empty day', [], 2, 'first', ['add']],
  ])('%s', (_, trips, columns, adds, expected) => {
    // Everything before 10:00 counts as departed. Comparing the texts works because hours are
    // written with two digits.
    const rows = pickerRows(trips, ({ time }) => time < '10:00', columns, adds);
    // The offer is the plain text "add" among the trip records, so it has no time to read.
    const text = rows.map((row) =>
      row.kind === 'line' ? 'line' : row.trips.map((one) => (one === 'add' ? one : one.time)).join(' '),
    );
    expect(text).toEqual(expected);
  });
});

/*
 * Tests the handlers together with the table code beneath them. A test fills a table with
 * `replace`, which also removes what an earlier test left there, and reads it back through a
 * handler. Thus writing, filtering, order and the conversion of flags are all checked on the way.
 * Most comparisons use only the ids, joined into one text, so that a wrong order fails as well as
 * a wrong choice.
 */
import { AppSession } from '@/core/session';
import { DateUtil } from '@/core/dates';
import type { PaymentRecord, ServiceRecord, TripRecord } from '@/domain/records';
import { AreaHandler, KWBDatabase, MemberHandler, PaymentHandler, ReasonHandler, ServiceHandler } from '.';

// Before the opening ends, writes return 'failed' and reads give empty lists.
beforeAll(() => KWBDatabase.open());

const ids = (records: { id: string }[]) => records.map(({ id }) => id).join(' ');

test('drivers and assistants who work here, in Vietnamese order', () => {
  const person = { phone: '', email: '', driver: '' };
  // By character codes Đức would come after Em, so the order d, đ, e proves the Vietnamese
  // sorting. An would come first of all if the filter let through those who no longer work here.
  KWBDatabase.replace('MemberSchema', [
    { ...person, id: 'e', type: 2, name: 'Em', isWorking: true },
    { ...person, id: 'đ', type: 2, name: 'Đức', isWorking: true },
    { ...person, id: 'd', type: 4, name: 'Dũng', isWorking: true },
    { ...person, id: 'gone', type: 2, name: 'An', isWorking: false },
  ]);
  expect(ids(MemberHandler.getMember())).toBe('d đ e');
  expect(ids(MemberHandler.getDriver())).toBe('đ e');
  expect(ids(MemberHandler.getAssistant())).toBe('d');
});

test('each kind of cancellation has its own reasons', () => {
  const reason = (id: string, source: string, type = 1) => ({ id, source, type, name: id });
  KWBDatabase.replace('ReasonSchema', [
    reason('late', 'OPX'),
    reason('office', 'OPX', 4),
    reason('contract', 'OPX_CTRACT'),
    reason('receipt', 'SLX'),
  ]);
  // The source is compared whole: OPX does not take in OPX_CTRACT. Reasons are not sorted by name
  // but keep the order in which they were stored.
  expect(ids(ReasonHandler.getReason())).toBe('late office');
  expect(ids(ReasonHandler.getReasonByExcludeType(4))).toBe('late');
  expect(ids(ReasonHandler.getContractReason())).toBe('contract');
  expect(ids(ReasonHandler.getReceiptReason())).toBe('receipt');
});

test('whoever changes what was read changes only a copy', () => {
  const area = { id: '1', name: 'Huế', alias: '', cityId: '', districtId: '', status: 1 };
  const flags = { isTransitArea: false, isTransitTicketArea: false, isTransitCargoArea: false };
  KWBDatabase.replace('AreaSchema', [
    { ...area, ...flags },
    { ...area, ...flags, id: '2', status: 0 },
  ]);
  // Each read builds new objects from the rows, so the changed name is gone at the next one. The
  // single name expected there also shows that the area with status 0 is left out.
  AreaHandler.getArea().forEach((record) => (record.name = 'changed'));
  expect(AreaHandler.getArea().map(({ name }) => name)).toEqual(['Huế']);
});

// Each case replaces one limit of a method that otherwise holds everywhere and at all times. In
// `trips`, "0" stands for every route or every time, and the time "1" for extra trips, which this
// departure is not. Route 112 is there because a search within the text would find 12 in it.
test.each([
  ['everywhere, always', {}, true],
  ['this route', { trips: '[{"trip_id":"12","times":[{"time":"0"}]}]' }, true],
  ['another route', { trips: '[{"trip_id":"112","times":[{"time":"0"}]}]' }, false],
  ['no route', { trips: '[]' }, false],
  ['this departure', { trips: '[{"trip_id":"0","times":[{"time":"07:00"}]}]' }, true],
  ['another departure', { trips: '[{"trip_id":"0","times":[{"time":"08:00"}]}]' }, false],
  ['extra trips only', { trips: '[{"trip_id":"0","times":[{"time":"1"}]}]' }, false],
  ['unreadable limits', { trips: 'all' }, true],
  ['limits with a gap', { trips: '[null,{"trip_id":"0","times":[null,{"time":"0"}]}]' }, true],
  ['another route without times', { trips: '[{"trip_id":"112","times":{}}]' }, false],
  ['Monday to Friday', { extras: '{"isDateOfWeek":true,"dateOfWeekValue":62}' }, false],
  ['weekdays without a day', { extras: '{"isDateOfWeek":true,"dateOfWeekValue":0}' }, true],
  ['until the day before', { end: DateUtil.unix('2024-03-15') }, false],
  ['that day only', { begin: DateUtil.unix('2024-03-16'), end: DateUtil.unix('2024-03-16') }, true],
  ['switched off', { status: 0 }, false],
])('a payment method for %s on a Saturday at 07:00 on route 12', (_, limits: Partial<PaymentRecord>, isOffered) => {
  // A `begin` of 0 and an `end` of 4e9 leave the period open unless a case narrows it.
  const method = { id: 'm', type: 1, name: '', status: 1, begin: 0, end: 4e9, detail: '', banks: '[]', extras: '' };
  KWBDatabase.replace('PaymentSchema', [{ ...method, trips: '[{"trip_id":"0","times":[{"time":"0"}]}]', ...limits }]);
  const route = { id: '12', date: '2024-03-16' } as TripRecord;
  const trip = { baseId: '12', time: '07:00', infoStatus: 1 } as TripRecord;
  expect(PaymentHandler.getPaymentByRouteOrTrip(route, trip)).toHaveLength(isOffered ? 1 : 0);
});

test('remote services: for everybody, for this platform, or for whom they name', () => {
  // The order is the negative status, so that it differs from the order of storing: Android with
  // -2 comes before the one for all with -1, and those with 0 follow as they were stored.
  const service = (id: string, status: number, user = '') => ({ id, code: 'c', status, user, sortOrder: -status });
  // The columns refuse null, so a new record that left one of these out would make the whole write
  // fail.
  const texts = Object.fromEntries(
    ['name', 'description', 'special', 'uri', 'port', 'query', 'refId', 'defaultParam', 'icon', 'extra', 'created'].map(
      (name) => [name, ''],
    ),
  );
  const records = [
    service('all', 1),
    service('iOS', 3),
    service('Android', 2),
    service('named', 0, '5,12'),
    service('listed', 0, '["an.kwb","12"]'),
    service('alike', 0, '112'),
    service('hidden', 0),
  ].map((record) => ({ ...texts, updated: '', ...record }) as ServiceRecord);
  KWBDatabase.replace('ServiceSchema', records);

  // The empty user name must match nobody, or the record `hidden`, whose list is empty too, would
  // show up.
  Object.assign(AppSession, { userId: '12', userUsername: '' });
  expect(ids(ServiceHandler.getServiceByCode('c'))).toBe('Android all named listed');
  // The code is bound as a value, so its quote ends no string and it is merely a code that no
  // record has.
  expect(ServiceHandler.getServiceByCode("' OR 1 = 1 --")).toEqual([]);
});

/*
 * Checks the date and time helpers against a clock that stands still, and the lunar conversion
 * against known dates. Expected values are mostly plain texts; where a text names an instant, they
 * are built from the device's own hours and day, so the same tests hold in any zone.
 */
import { DateUtil, TimeUtil } from '.';
import { convertSolar2Lunar } from './lunar';

/** Runs in Vietnam's zone and once more in one far west of it: dates are texts and must not slip a day. */
describe('dates and times', () => {
  // Month 4 is May, and the parts are local, so today is 2024-05-01 in whichever zone the tests
  // run.
  beforeAll(() => void jest.useFakeTimers({ now: new Date(2024, 4, 1, 10, 15, 59) }));
  afterAll(() => void jest.useRealTimers());

  // Jest evaluates the rows while it collects the tests, before `beforeAll` sets the clock. Only
  // results that don't depend on today's date belong here; the others are worked out inside a
  // test.
  test.each([
    ['days cross a month', DateUtil.add('2024-03-03', -7, 'days'), '2024-02-25'],
    ['months end on their last day', DateUtil.subtract('2024-03-31', 1, 'months'), '2024-02-29'],
    ['days between', DateUtil.diff('2024-05-01', '2024-05-03'), -2],
    ['the days strictly between', DateUtil.array('2024-05-01', '2024-05-04'), ['2024-05-02', '2024-05-03']],
    ['no day between neighbours', DateUtil.array('2024-05-01', '2024-05-02'), []],
    ['for the screen', DateUtil.convertLocal('2024-05-01'), '01/05/2024'],
    ['for the services', DateUtil.convertServer('2024-05-01'), '01-05-2024'],
    ['what is no date goes on as it is', DateUtil.convertServer('abc'), 'abc'],
    ['from the services', DateUtil.convertServer1('01-05-2024'), '2024-05-01'],
    ['the year must come last', DateUtil.convertServer1('2024-05-01'), ''],
    ['Sunday is 0', DateUtil.day('2024-05-05'), 0],
    ['a longer text than its format', DateUtil.unix('2024-05-01 10:00'), DateUtil.unix('2024-05-01')],
    ['time wraps past midnight', TimeUtil.add('23:30', 45, 'minutes'), '00:15'],
    ['minutes between times', TimeUtil.diff('08:00', '09:30'), -90],
    ['no wrap between bounds', TimeUtil.isBetweenInclusive('23:30', '22:00', '02:00'), false],
    ['what is no date stays empty', DateUtil.convert('chưa có'), ''],
    ['and has no header', DateUtil.getFullString('chưa có') + DateUtil.getHalfString('chưa có'), ''],
  ])('%s', (_title, found, expected) => expect(found).toEqual(expected));

  test.each([
    ['2024-05-01T03:00:07Z', 'YYYY-MM-DDTHH:mm:ss:SSZ'],
    ['2024-05-01T03:00:07:12Z', 'YYYY-MM-DDTHH:mm:ss:SSZ'],
    ['2024-05-01T10:00:07+07:00', 'YYYY-MM-DDTHH:mm:ss:SSZ'],
    ['2024-04-30T22:00-0500', 'YYYY-MM-DDTHH:mm:ss:SSZ'],
    ['2024-05-01T03:00:07.1234567Z', undefined],
    ['2024-05-01 10:00:07+07:00', undefined],
  ])('%s is one instant, whatever part is missing', (text, format) => {
    // Each row falls in this minute: 22:00 at -0500 is 03:00 UTC of the next day, as is 10:00 at
    // +07:00. Seconds are left out because only hours and minutes are compared.
    const instant = new Date(Date.UTC(2024, 4, 1, 3));
    const hours = String(instant.getHours()).padStart(2, '0');
    const minutes = String(instant.getMinutes()).padStart(2, '0');
    const day = String(instant.getDate()).padStart(2, '0');
    expect(TimeUtil.convert(text, format)).toBe(`${hours}:${minutes}`);
    // The day is checked too, since an offset can move it: five hours behind UTC this instant
    // still belongs to 30 April.
    expect(DateUtil.convert(text, format).slice(-2)).toBe(day);
    // Here the text has no offset, and `transDate` reads it as UTC, which gives the same instant.
    expect(DateUtil.transDate('2024-05-01T03:00:07')).toMatch(`${hours}:${minutes} ngày ${day}/`);
  });

  test('headers name today and the day before it', () => {
    expect(DateUtil.getFullString('2024-05-01')).toBe('Hôm nay, 01 tháng 05 năm 2024');
    expect(DateUtil.getFullString('2024-04-30')).toBe('Hôm qua, 30 tháng 04 năm 2024');
    expect(DateUtil.getFullString('2024-05-02')).toBe('Thứ năm, 02 tháng 05 năm 2024');
    expect(DateUtil.getHalfString('2024-05-01')).toBe('01 tháng 05, 2024');
  });

  // The clock stands at 10:15:59, so the 59 seconds must be dropped, not rounded up to 10:16.
  test('the present minute begins at its first second', () => {
    expect(TimeUtil.getCurrentUnix()).toBe(DateUtil.unix('2024-05-01 10:15', 'YYYY-MM-DD HH:mm'));
  });
});

test.each([
  ['new year', [10, 2, 2024], { day: 1, month: 1, year: 2024, isLeap: false }],
  ['a leap month', [25, 7, 2025], { day: 1, month: 6, year: 2025, isLeap: true }],
  ['the last day of a month', [7, 5, 2054], { day: 30, month: 3, year: 2054, isLeap: false }],
  ['before the new year', [1, 1, 2024], { day: 20, month: 11, year: 2023, isLeap: false }],
] as const)('the lunar calendar: %s', (_title, [day, month, year], expected) => {
  // The zone is passed as 7, so the device's own plays no part. For 1 January 2024 the lunar month
  // began 19 days earlier, on 13 December, and is the eleventh itself, so the year goes back to
  // 2023.
  expect(convertSolar2Lunar(day, month, year, 7)).toEqual(expected);
});

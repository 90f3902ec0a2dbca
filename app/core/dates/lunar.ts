const SYNODIC_MONTH = 29.530588853;
const EPOCH = 2415021.076998695;
const RADIAN = Math.PI / 180;

/** Days since the beginning of the Julian period at noon of a date of the Gregorian calendar. */
function julianDay(day: number, month: number, year: number): number {
  const shift = Math.floor((14 - month) / 12);
  const years = year + 4800 - shift;
  const months = month + 12 * shift - 3;
  return (
    day +
    Math.floor((153 * months + 2) / 5) +
    365 * years +
    Math.floor(years / 4) -
    Math.floor(years / 100) +
    Math.floor(years / 400) -
    32045
  );
}

/** The day of the k-th new moon after the one of 1 January 1900. */
function newMoonDay(k: number, zone: number): number {
  const t = k / 1236.85;
  const t2 = t * t;
  const t3 = t2 * t;
  const mean =
    2415020.75933 +
    29.53058868 * k +
    0.0001178 * t2 -
    0.000000155 * t3 +
    0.00033 * Math.sin((166.56 + 132.87 * t - 0.009173 * t2) * RADIAN);
  const sun = (359.2242 + 29.10535608 * k - 0.0000333 * t2 - 0.00000347 * t3) * RADIAN;
  const moon = (306.0253 + 385.81691806 * k + 0.0107306 * t2 + 0.00001236 * t3) * RADIAN;
  const node = (21.2964 + 390.67050646 * k - 0.0016528 * t2 - 0.00000239 * t3) * RADIAN;
  const correction =
    (0.1734 - 0.000393 * t) * Math.sin(sun) +
    0.0021 * Math.sin(2 * sun) -
    0.4068 * Math.sin(moon) +
    0.0161 * Math.sin(2 * moon) -
    0.0004 * Math.sin(3 * moon) +
    0.0104 * Math.sin(2 * node) -
    0.0051 * Math.sin(sun + moon) -
    0.0074 * Math.sin(sun - moon) +
    0.0004 * Math.sin(2 * node + sun) -
    0.0004 * Math.sin(2 * node - sun) -
    0.0006 * Math.sin(2 * node + moon) +
    0.001 * Math.sin(2 * node - moon) +
    0.0005 * Math.sin(2 * moon + sun);
  const dynamicalTime =
    t < -11
      ? 0.001 + 0.000839 * t + 0.0002261 * t2 - 0.00000845 * t3 - 0.000000081 * t * t3
      : -0.000278 + 0.000265 * t + 0.000262 * t2;
  return Math.floor(mean + correction - dynamicalTime + 0.5 + zone / 24);
}

/** Which twelfth of its yearly way the sun is in when a day begins; 9 holds the winter solstice. */
function sunSector(day: number, zone: number): number {
  const t = (day - 2451545.5 - zone / 24) / 36525;
  const t2 = t * t;
  const anomaly = (357.5291 + 35999.0503 * t - 0.0001559 * t2 - 0.00000048 * t * t2) * RADIAN;
  const centre =
    (1.9146 - 0.004817 * t - 0.000014 * t2) * Math.sin(anomaly) +
    (0.019993 - 0.000101 * t) * Math.sin(2 * anomaly) +
    0.00029 * Math.sin(3 * anomaly);
  const longitude = (280.46645 + 36000.76983 * t + 0.0003032 * t2 + centre) * RADIAN;
  const turn = 2 * Math.PI;
  return Math.floor((((longitude % turn) + turn) % turn) / (Math.PI / 6));
}

/** About as many new moons as a day has seen; one more or less. */
const moonsSince = (day: number) => Math.floor((day - EPOCH) / SYNODIC_MONTH);

/** The first day of the month that holds the winter solstice of a year. */
function eleventhMonth(year: number, zone: number): number {
  const k = Math.floor((julianDay(31, 12, year) - 2415021) / SYNODIC_MONTH);
  const start = newMoonDay(k, zone);
  return sunSector(start, zone) >= 9 ? newMoonDay(k - 1, zone) : start;
}

/** In a year of thirteen months, the first one in which the sun enters no new sector is the leap month. */
function leapOffset(eleventh: number, zone: number): number {
  const k = Math.floor((eleventh - EPOCH) / SYNODIC_MONTH + 0.5);
  const sector = (offset: number) => sunSector(newMoonDay(k + offset, zone), zone);
  let offset = 1;
  while (offset < 14 && sector(offset) !== sector(offset + 1)) offset += 1;
  return offset;
}

export interface LunarDate {
  day: number;
  month: number;
  year: number;
  isLeap: boolean;
}

export function convertSolar2Lunar(day: number, month: number, year: number, zone: number): LunarDate {
  const date = julianDay(day, month, year);
  let k = moonsSince(date) + 1;
  while (newMoonDay(k, zone) > date) k -= 1;
  const start = newMoonDay(k, zone);

  let before = eleventhMonth(year, zone);
  let after = before;
  let lunarYear = year;
  if (before >= start) {
    before = eleventhMonth(year - 1, zone);
  } else {
    lunarYear = year + 1;
    after = eleventhMonth(year + 1, zone);
  }
  const months = Math.floor((start - before) / 29);
  let lunarMonth = months + 11;
  let isLeap = false;
  if (after - before > 365) {
    const leap = leapOffset(before, zone);
    if (months >= leap) lunarMonth = months + 10;
    isLeap = months === leap;
  }
  if (lunarMonth > 12) lunarMonth -= 12;
  if (lunarMonth >= 11 && months < 4) lunarYear -= 1;
  return { day: date - start + 1, month: lunarMonth, year: lunarYear, isLeap };
}

/** The lunar day for a calendar's cell, with its month at the beginning of either month. */
export function lunarLabel(date: Date, zone: number): string | number {
  const { day, month } = convertSolar2Lunar(date.getDate(), date.getMonth() + 1, date.getFullYear(), zone);
  return day === 1 || date.getDate() === 1 ? `${day}/${month}` : day;
}

/**
 * Tests begin in the forenoon in Vietnam, whenever they run: by night a day has no trips that have left, or none to
 * come. The clock runs on from there.
 */
const DAY = 24 * 3_600_000;
const BEGIN = 2 * 3_600_000 + 5 * 60_000;

const realNow = Date.now;
const shift = BEGIN - (realNow() % DAY);
const now = () => realNow() + shift;

globalThis.Date = class Date extends globalThis.Date {
  constructor(...given) {
    if (given.length > 0) super(...given);
    else super(now());
  }
  static now = now;
};

export { extendRange, stepRange, within, withPart, type DatePart, type DateRange } from './choice';
export {
  dotted,
  generatePeriods,
  getNextPeriod,
  getPeriod,
  getPreviousPeriod,
  periodName,
  type HalfMonthPeriod,
} from './halfMonths';
export { clipRange } from './clipRange';
export { addMonths, dayOf, daysBefore, daysIn, monthOf, monthsBetween, weeksIn, weeksOf } from './months';
export { movedOn } from './movedOn';
export { quickRanges, type QuickRange } from './quickRanges';
export { timeBeside } from './timeBeside';
export { isBetweenDate, isNextDate, isPreviousDate, type DateWindow } from './window';

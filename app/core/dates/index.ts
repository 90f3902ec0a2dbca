export { calendarNames } from './calendarNames';
export { DateUtil, type DateUnit } from './dateUtil';
export { elapsed } from './elapsed';
export { TimeUtil } from './timeUtil';

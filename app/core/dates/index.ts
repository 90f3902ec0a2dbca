export { calendarNames } from './calendarNames';
export { DateUtil, type DateUnit } from './dateUtil';
export { TimeUtil } from './timeUtil';

export { loadedDay, readDayAgain, readDayWithTemplates, showDay, useTripDay } from './day';

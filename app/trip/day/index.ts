export { loadedDay, readDayAgain, showDay, useTripDay } from './day';

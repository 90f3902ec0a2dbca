export { loadedDay, readDayAgain, readDayWithTemplates, showDay, useTripDay } from './day';
export { useChosenDay } from './useChosenDay';

export { loadedDay, readDayAgain, readDayWithTemplates, showDay, useTabDay, useTripDay } from './day';
export { useChosenDay } from './useChosenDay';

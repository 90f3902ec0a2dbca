/** On phones a covered screen keeps its place by itself. */
export const useScrollPlaces = () => undefined;

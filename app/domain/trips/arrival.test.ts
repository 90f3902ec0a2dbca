/*
 * Checks arrivals before and after the starting stop, across midnight and for unknown ids.
 */
import { arrivalOf } from './arrival';

const stop = (id: string, hours: number, minutes: number) => `${id}|1|${id}|${id}||0|${hours}|${minutes}|0011`;
/**
 * Legs add up, so A to D lie 10, 70, 100 and 220 minutes in: C to D takes 120.
 */
const routeInfo = `1~${stop('A', 0, 10)}~${stop('B', 1, 0)}~${stop('C', 0, 30)}~${stop('D', 2, 0)}`;

// An unknown id counts as minute 0: X gives 0 - 100, so 20:50.
test.each([
  ['the start', 'C', 'C', '22:30', '2024-05-01'],
  ['a later stop, past midnight', 'C', 'D', '00:30', '2024-05-02'],
  ['two stops before the start', 'C', 'A', '21:00', '2024-05-01'],
  ['a place off the route', 'C', 'X', '20:50', '2024-05-01'],
  ['a trip without a known start', '', 'B', '23:40', '2024-05-01'],
])('the trip reaches %s', (_name, fromId, stopId, time, date) => {
  const departure = { date: '2024-05-01', time: '22:30' };
  expect(arrivalOf({ routeInfo, fromId })(departure, stopId)).toEqual({ date, time });
});

import type { Clock } from '../../clock';
import type { Route } from '../../company/routes';
import type { Departure } from '../../trips/record';
import { routeOf } from '../../trips/trips';
import type { World } from '../../world';
import { sceneOf, type Cases } from '../scene';
import { boardCases } from './boards';
import { firstTrips } from './firstTrips';
import { onlineCases } from './online';
import { passengerCases } from './passengers';
import { seatMapCases } from './seatMap';
import { ticketCases } from './ticket';
import { tripFormCases } from './tripForms';
import { tripCases } from './trips';
import { tripUnitCases } from './tripUnit';

const areas: readonly Cases[] = [
  firstTrips,
  seatMapCases,
  ticketCases,
  tripCases,
  tripUnitCases,
  tripFormCases,
  boardCases,
  passengerCases,
  onlineCases,
];

/** Where each case takes place, by its name. */
export const casePlaces = (routes: readonly Route[], clock: Clock) =>
  areas.flatMap((cases) =>
    Object.entries(cases).map(([name, { routeId, when }]): [name: string, departure: Departure] => {
      const route = routes.find(({ id }) => id === routeId);
      if (!route) throw new Error(`Case "${name}" needs route ${routeId}`);
      return [name, { routeId, ...when(route, clock) }];
    }),
  );

/** Departures that each show something special; `world.cases` tells where to find them. */
export function seedCases(world: World) {
  world.cases = Object.fromEntries(casePlaces(world.routes, world.clock));
  for (const [name, { planId, play }] of areas.flatMap((cases) => Object.entries(cases))) {
    const departure = world.cases[name];
    const route = departure && routeOf(world, departure.routeId);
    if (route) play(sceneOf(world, route, departure, planId));
  }
}

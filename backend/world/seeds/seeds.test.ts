import { createWorld } from '..';
import { Clock, instantOf } from '../clock';
import { endsOf, minutesTo, seedRoutes } from '../company/routes';
import { incidentsOf } from '../incidents/incidents';
import { isCrew } from '../people/people';
import { departureOf, departuresOn, departureTrip } from '../trips/trips';
import type { World } from '../world';
import { casePlaces } from './cases';
import { openDay, seedDays } from './days';

const NOW = '2026-03-10 09:00';
const keyOf = ({ routeId, date, time }: { routeId: number; date: string; time: string }) =>
  `${routeId} ${date} ${time}`;

test('no two cases share a name or, at any hour, a departure', () => {
  const routes = seedRoutes();
  for (let minute = 0; minute < 24 * 60; minute += 5) {
    const places = casePlaces(routes, new Clock(instantOf('2026-03-10 00:00') + minute * 60_000));
    const names = new Map<string, string>();
    for (const [name, departure] of places) {
      const key = keyOf(departure);
      // Both names, so that a failure tells which two.
      expect([name, names.get(key)]).toEqual([name, undefined]);
      names.set(key, name);
    }
    expect(new Set(names.values()).size).toBe(places.length);
  }
});

/** The ordinary departures, without the ids and codes that are given in the order of the sale. */
function days(cases: World['cases']) {
  const world = { ...createWorld({ now: NOW }), tickets: [], trips: [], cases } as World;
  seedDays(world);
  const trips = new Map<string, unknown[]>(world.trips.map((trip) => [keyOf(trip), [{ ...trip, id: 0 }]]));
  for (const ticket of world.tickets) {
    trips.get(keyOf(departureOf(ticket)))?.push({ ...ticket, id: 0, code: '', bookingCode: '' });
  }
  return trips;
}

test('a new case changes no other departure', () => {
  const before = days({});
  const [first = ''] = before.keys();
  const [routeId, date = '', time = ''] = first.split(' ');
  const after = days({ extra: { routeId: Number(routeId), date, time } });
  before.delete(first);
  expect(after).toEqual(before);
});

test.each(['00:10', '05:30', '12:34', '22:45', '23:55'])(
  'at %s the demo accounts begin on busy trips, and no two cases meet',
  (time) => {
    const world = createWorld({ now: `2026-03-10 ${time}` });
    const places = Object.values(world.cases).map(keyOf);
    expect(new Set(places).size).toBe(places.length);
    for (const name of ['today', 'agentToday', 'stageToday']) {
      const departure = world.cases[name];
      const trip = world.trips.find((one) => departure && keyOf(one) === keyOf(departure));
      expect(trip).toMatchObject({ date: '2026-03-10', closedStatus: 0, team: expect.stringMatching(/^1~/) });
    }
  },
);

test.each(['00:20', '12:00', '23:50'])(
  'at %s every bus and everybody on board can be where they have to be',
  (time) => {
    const world = createWorld({ now: `2026-03-10 ${time}` });
    const dates = [-2, -1, 0, 1, 2, 3].map((day) => world.clock.day(day));
    dates.forEach((date) => openDay(world, date));
    const runs = world.routes.flatMap((route) =>
      dates
        .flatMap((date) => departuresOn(world, route, date))
        .map((departure) => {
          const { vehicle, team } = departureTrip(world, route, departure);
          const { fromId, toId } = endsOf(route);
          return {
            departure,
            fromId,
            toId,
            way: minutesTo(route, toId) * 60_000,
            leaves: instantOf(`${departure.date} ${departure.time}`),
            aboard: [vehicle, ...team.split('~').slice(1)].filter(Boolean),
          };
        }),
    );
    const last = new Map<string, (typeof runs)[number]>();
    const impossible: unknown[] = [];
    for (const run of runs.sort((a, b) => a.leaves - b.leaves)) {
      for (const name of run.aboard) {
        const before = last.get(name);
        // Who is at the other end has to come back first.
        const ways = before?.toId === run.fromId ? 1 : 2;
        if (before && before.leaves + ways * before.way > run.leaves) impossible.push([name, before.departure, run]);
        last.set(name, run);
      }
    }
    expect(last.size).toBeGreaterThan(100);
    expect(impossible).toEqual([]);
  },
);

test('people of a crew have names of their own, and nothing has gone wrong on a bus that is still to leave', () => {
  for (const time of ['00:20', '07:00', '23:50']) {
    const world = createWorld({ now: `2026-03-16 ${time}` });
    const crews = world.people.filter((person) => isCrew(person)).map(({ name }) => name);
    expect(new Set(crews).size).toBe(crews.length);
    const [last] = incidentsOf(world, 101, '2026-03-01', '2026-03-16');
    expect(last?.leaves.localeCompare(world.clock.wall())).toBe(-1);
  }
});

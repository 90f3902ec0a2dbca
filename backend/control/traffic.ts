/*
 * Steers how the services answer and shows what they received. Interventions are queued in the
 * shared traffic object, which uses them up as matching requests arrive, while a cut holds until
 * it is lifted. The live socket is a separate object, so cutting the services has to drop its
 * connections as well.
 */
import { fields, number, text } from '../http/fields';
import { refuse } from '../http/refusal';
import type { Switches } from './switches';

/**
 * Keeps a missing value apart from a given 0, which number alone would not.
 */
const optional = (value: unknown) => (value === undefined ? undefined : number(value));

export const trafficSwitches: Switches = {
  'GET sinks': {
    does: 'What was posted to addresses outside the company, oldest first, with what was sent along: messages, form entries and pictures.',
    run: ({ world }) => world.posted,
  },
  'POST next': {
    does: 'The next calls of a path: "delay" (ms), "drop", "lose" (carried out, but answered with 504), or "status" with "headers" and "body"; "nullInList" puts a null into each list of records in the answer. "times" is 1, "method" any. A path may end with "*".',
    example: { path: '/opx/v1/booking/tickets', times: 2, delay: 3000 },
    run: ({ traffic }, asked) => {
      // A missing path reads as an empty text and is refused here too.
      if (!text(asked.path).startsWith('/')) return refuse('"path" begins with "/"');
      // An empty method must become undefined: traffic takes undefined as any method, but would
      // compare an empty text and match nothing. Times of 0 or none become 1. With times 2 and
      // delay 3000, the next two matching calls are answered three seconds late and the third
      // passes untouched.
      traffic.intervene({
        path: text(asked.path),
        method: text(asked.method) || undefined,
        times: number(asked.times) || 1,
        delay: optional(asked.delay),
        drop: asked.drop === true,
        lose: asked.lose === true,
        status: optional(asked.status),
        headers: Object.fromEntries(Object.entries(fields(asked.headers)).map(([name, value]) => [name, text(value)])),
        body: asked.body,
        nullInList: asked.nullInList === true,
      });
      return { done: true };
    },
  },
  'POST cut': {
    does: 'Cuts every service off, the live socket too, but not the web page. {"on": false} brings them back.',
    example: { on: true },
    run: ({ traffic, socket }, { on = true }) => {
      // Only a real true cuts, and a request without "on" counts as true. Any other value lifts
      // the cut.
      traffic.isCut = on === true;
      if (traffic.isCut) socket.drop();
      return { isCut: traffic.isCut };
    },
  },
  'POST drop-socket': {
    does: 'Breaks the live connections; clients connect again by themselves.',
    run: ({ socket }) => {
      socket.drop();
      return { done: true };
    },
  },
  'GET requests': {
    does: 'The requests that the services received, oldest first; "path" gives those whose address contains it.',
    // Without a path the search text is empty, which every address contains, so the whole list
    // comes back.
    run: ({ traffic }, { path }) => traffic.received.filter((request) => request.path.includes(text(path))),
  },
};

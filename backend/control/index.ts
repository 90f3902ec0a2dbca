/*
 * Serves the steering interface under /control: a table of switches merged from several modules
 * becomes one HTTP route per entry, and a plain text page lists a ready curl command for each. The
 * key of an entry, such as "POST reset", is the single source for its method, its address and its
 * line in the help page. A request's query and body are merged into one record, which the switch
 * receives with the shared steering objects.
 */
import type { FastifyInstance } from 'fastify';
import { fields, number, text } from '../http/fields';
import { originOf } from '../http/service';
import { accountSwitches } from './accounts';
import { bookingSwitches } from './bookings';
import { companySwitches } from './company';
import { onlineSwitches } from './online';
import { mountPictures } from './pictures';
import { printerSwitches } from './printers';
import { pushSwitches } from './push';
import type { Steering, Switches } from './switches';
import { trafficSwitches } from './traffic';

const startSwitches: Switches = {
  'POST reset': {
    does: 'Starts afresh: a new world around today, nobody signed in. "now" makes the clock stand still at a moment in Vietnam; "vehicles" adds so many, each with a seat template of its own; "people" adds so many of those who work there, "routes" so many routes.',
    example: { now: '2026-03-14 09:30', vehicles: 1000, people: 2000, routes: 80 },
    // "now" is passed on only when given, so that a missing moment does not arrive as an empty
    // text. The three counts go through number, which turns a missing or unreadable one into 0.
    run: ({ startAfresh }, { now, vehicles, people, routes }) => {
      startAfresh({
        ...(now !== undefined && { now: text(now) }),
        vehicles: number(vehicles),
        people: number(people),
        routes: number(routes),
      });
      return { done: true };
    },
  },
};

/**
 * Keys have to differ across the modules, since a later spread replaces an earlier entry of the
 * same key.
 */
const switches: Switches = {
  ...startSwitches,
  ...accountSwitches,
  ...bookingSwitches,
  ...onlineSwitches,
  ...companySwitches,
  ...printerSwitches,
  ...pushSwitches,
  ...trafficSwitches,
};

function handbook(address: string): string {
  const pictures = `# Draws a text as a QR code; as "qr.y4m" a browser can play it as its camera.\ncurl '${address}/control/qr.svg?text=V10001'\n`;
  const commands = Object.entries(switches).map(([name, { does, example }]) => {
    const [verb, path] = name.split(' ');
    // A POST without an example still gets -d '{}', which also makes curl send a POST; a GET gets
    // no data.
    const data = verb === 'POST' ? ` -d '${JSON.stringify(example ?? {})}'` : '';
    return `# ${does}\ncurl${data} ${address}/control/${path}\n`;
  });
  return [...commands, pictures].join('\n');
}

export function mountControl(app: FastifyInstance, steering: Omit<Steering, 'origin'>) {
  mountPictures(app);
  app.get('/control', (request, reply) => reply.type('text/plain').send(handbook(`http://${request.host}`)));
  for (const [name, { run }] of Object.entries(switches)) {
    const [method = '', path = ''] = name.split(' ');
    app.route({
      method,
      url: `/control/${path}`,
      handler: async (request) => {
        // The body is spread last, so it wins over the query where both name the same field.
        const asked = { ...fields(request.query), ...fields(request.body) };
        return run({ ...steering, origin: originOf(request) }, asked) ?? {};
      },
    });
  }
}

import type { FastifyInstance } from 'fastify';
import { fields, text } from '../http/fields';
import { accountSwitches } from './accounts';
import type { Steering, Switches } from './switches';
import { trafficSwitches } from './traffic';

const startSwitches: Switches = {
  'POST reset': {
    does: 'Starts afresh: a new world around today, nobody signed in. "now" makes the clock stand still at a moment in Vietnam.',
    example: { now: '2025-03-14 09:30' },
    run: ({ startAfresh }, { now }) => {
      startAfresh({ now: text(now) || undefined });
      return { done: true };
    },
  },
};

const switches: Switches = { ...startSwitches, ...accountSwitches, ...trafficSwitches };

function handbook(address: string): string {
  return Object.entries(switches)
    .map(([name, { does, example }]) => {
      const [verb, path] = name.split(' ');
      const data = verb === 'POST' ? ` -d '${JSON.stringify(example ?? {})}'` : '';
      return `# ${does}\ncurl${data} ${address}/control/${path}\n`;
    })
    .join('\n');
}

export function mountControl(app: FastifyInstance, steering: Steering) {
  app.get('/control', (request, reply) => reply.type('text/plain').send(handbook(`http://${request.host}`)));
  for (const [name, { run }] of Object.entries(switches)) {
    const [method = '', path = ''] = name.split(' ');
    app.route({
      method,
      url: `/control/${path}`,
      handler: async ({ query, body }) => run(steering, { ...fields(query), ...fields(body) }) ?? {},
    });
  }
}

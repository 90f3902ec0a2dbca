import type { FastifyInstance } from 'fastify';
import { withOrigin } from '../http/address';
import { fields, text } from '../http/fields';
import { originOf } from '../http/service';
import type { World } from '../world';
import type { PushMessage } from '../world/channels';

/** Carries push messages to browsers, which have no push service of their own here. */
export class PushService {
  private readonly streams = new Map<(event: string) => void, string>();

  constructor(private readonly world: World) {
    world.channels.carry((personId, message) => this.send(personId, message));
  }

  mount(app: FastifyInstance) {
    app.get('/push/stream', (request, reply) => {
      reply.hijack();
      reply.raw.writeHead(200, { 'content-type': 'text/event-stream', 'cache-control': 'no-store' });
      reply.raw.write(': open\n\n');
      const send = (event: string) => void reply.raw.write(withOrigin(event, originOf(request)));
      this.streams.set(send, text(fields(request.query).token));
      request.raw.on('close', () => this.streams.delete(send));
    });
  }

  /** Reaches the person's browsers, and those that did not say whose they are. Answers how many. */
  send(personId: number, message: PushMessage): number {
    const tokens = this.world.pushTokens.flatMap(({ ownerId, token }) => (ownerId === String(personId) ? [token] : []));
    const reached = Array.from(this.streams).filter(([, token]) => token === '' || tokens.includes(token));
    for (const [send] of reached) send(`data: ${JSON.stringify(message)}\n\n`);
    return reached.length;
  }
}

import type { FastifyInstance } from 'fastify';
import { fields, isFields } from './http/fields';
import { originOf } from './http/service';
import type { World } from './world';

const PREFIX = '/sinks/';

/**
 * Stand-ins for the addresses to which the app reports changes: they keep what is posted, and nothing follows. Whoever
 * posts a picture is told where it can be seen.
 */
export function mountSinks(app: FastifyInstance, world: World) {
  app.post(`${PREFIX}*`, (request) => {
    const { url, body } = request;
    world.posted.push({ address: url, at: world.clock.wall(), body });
    if (!isFields(body) || !body.image) return {};
    return { data: { image: { url: `${originOf(request)}${PREFIX}pictures/${world.posted.length}` } } };
  });
  app.get(`${PREFIX}pictures/:number`, (request, reply) => {
    const { number } = fields(request.params);
    const picture = fields(world.posted[Number(number) - 1]?.body).image;
    return typeof picture === 'string'
      ? reply.type('image/jpeg').send(Buffer.from(picture, 'base64'))
      : reply.callNotFound();
  });
}

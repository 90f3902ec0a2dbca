import type { FastifyInstance } from 'fastify';
import { fields, isFields, list } from './http/fields';
import { Refusal } from './http/refusal';
import { originOf } from './http/service';
import type { World } from './world';

const PREFIX = '/sinks/';

/** What every client sends by itself tells nothing. */
const usual =
  /^(host|connection|content-length|accept|accept-.*|user-agent|origin|referer|sec-.*|pragma|cache-control)$/;

const ownHeaders = (headers: object) =>
  Object.fromEntries(Object.entries(headers).filter(([name]) => !usual.test(name)));

/** A chat takes no message with a picture that has no address. */
const hasEmptyPicture = (body: unknown): boolean =>
  list(fields(body).blocks).some((block) => fields(fields(block).accessory).image_url === '');

/**
 * Stand-ins for the addresses outside the company that the app posts to: they keep what is posted, and nothing follows. A picture
 * gets an address where it can be seen.
 */
export function mountSinks(app: FastifyInstance, world: World) {
  app.post(`${PREFIX}*`, (request) => {
    const { url, headers, body } = request;
    if (hasEmptyPicture(body)) throw new Refusal(400, 'invalid_blocks');
    world.posted.push({ address: url, at: world.clock.wall(), headers: ownHeaders(headers), body });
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

import type { FastifyInstance } from 'fastify';
import { fields, number } from './http/fields';
import { notFound } from './http/refusal';
import type { World } from './world';
import { scriptText } from './world/company/settings';

/** A company's own script among the maker's public files. Not every company has one. */
export function mountScripts(app: FastifyInstance, world: World) {
  app.get('/files/opx/company_custom/pro/:company/custom.js', (request, reply) => {
    const flags = world.scripts.get(number(fields(request.params).company)) ?? notFound('Không có tệp này');
    return reply.type('text/javascript; charset=utf-8').header('cache-control', 'no-cache').send(scriptText(flags));
  });
}

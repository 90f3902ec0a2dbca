import type { FastifyInstance } from 'fastify';
import { fields, text } from './http/fields';
import { notFound } from './http/refusal';
import type { World } from './world';
import { scriptText } from './world/company/settings';

/** A company's own script, as the file "<company>.js". Not every company has one. */
export function mountScripts(app: FastifyInstance, world: World) {
  app.get('/scripts/:file', (request, reply) => {
    const company = /^(\d+)\.js$/.exec(text(fields(request.params).file))?.[1];
    const flags = world.scripts.get(Number(company)) ?? notFound('Không có tệp này');
    return reply.type('text/javascript; charset=utf-8').header('cache-control', 'no-cache').send(scriptText(flags));
  });
}

import type { FastifyInstance } from 'fastify';
import { fields, text } from '../http/fields';
import { bannerPages } from './banners';

const pages = new Map<string, (query: Record<string, unknown>) => string>(Object.entries(bannerPages));

/** Web pages that the app shows inside itself. */
export function mountPages(app: FastifyInstance) {
  app.get('/pages/*', (request, reply) => {
    const name = text(fields(request.params)['*']).replace(/\/$/, '');
    const page = pages.get(name);
    if (!page) return reply.callNotFound();
    return reply
      .type(name.endsWith('.svg') ? 'image/svg+xml' : 'text/html; charset=utf-8')
      .header('cache-control', 'no-cache')
      .send(page(fields(request.query)));
  });
}

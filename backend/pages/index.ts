/*
 * Answers everything under /pages from one table of functions that return a document as text.
 * Pictures go their own way, and unknown names reach the app's not-found handler.
 */
import type { FastifyInstance } from 'fastify';
import { withOrigin } from '../http/address';
import { fields, text } from '../http/fields';
import { originOf } from '../http/service';
import { sendPicture } from '../pictures';
import type { World } from '../world';
import { mountAdmin } from './admin';
import { bannerPages } from './banners';
import { guidePdf } from './document';
import type { Page } from './layout';
import { reportPages } from './report';
import { sitePages } from './site';

/**
 * A Map finds only its own entries, so a path such as "constructor" is unknown here, while a plain
 * object would return an inherited function.
 */
const pages = new Map<string, Page>(
  Object.entries({ ...bannerPages, ...reportPages, ...sitePages, 'guide.pdf': guidePdf }),
);

/**
 * The empty ending fits every name and must stay last, or guide.pdf would be sent as HTML.
 */
const types: readonly [ending: string, type: string][] = [
  ['.pdf', 'application/pdf'],
  ['', 'text/html; charset=utf-8'],
];

/** Web pages that the app shows inside itself. */
export function mountPages(app: FastifyInstance, world: World) {
  mountAdmin(app, world);
  app.get('/pages/*', (request, reply) => {
    const name = text(fields(request.params)['*']).replace(/\/$/, '');
    if (name === 'broken') {
      // Taking the reply over first keeps Fastify from answering by itself; destroying the request
      // then cuts the connection, so the client sees a failed load instead of an error page.
      reply.hijack();
      request.raw.destroy();
      return reply;
    }
    if (name.endsWith('.png')) return sendPicture(reply, name);
    const page = pages.get(name);
    if (!page) return reply.callNotFound();
    const type = types.find(([ending]) => name.endsWith(ending))?.[1] ?? '';
    return reply
      .type(type)
      .header('cache-control', 'no-cache')
      .send(withOrigin(page(fields(request.query), world), originOf(request)));
  });
}

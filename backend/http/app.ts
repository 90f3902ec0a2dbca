/*
 * Builds the Fastify server that services are mounted on. A request passes the origin check first,
 * then its body is parsed by content type, and errors on the way end in one handler that shapes
 * the answer. Routes are left to the caller.
 */
import fastify, { type FastifyInstance, type FastifyRequest } from 'fastify';
import { parse } from 'qs';
import { pathOf } from './address';
import { parseJson } from './fields';
import { allowedOrigin, crossOriginHeaders } from './origins';
import { Refusal } from './refusal';

/**
 * Past arrayLimit, qs makes a record of positions out of a list; the list reader in the fields
 * module accepts that form too.
 */
const parseQuery = (query: string) =>
  parse(query, { arrayLimit: 2000, parameterLimit: 5000 }) as Record<string, unknown>;

/** A server that reads what the app's clients send and refuses pages from elsewhere. */
export function createApp(log: (line: string) => void): FastifyInstance {
  const app = fastify({
    bodyLimit: 20_000_000,
    forceCloseConnections: true,
    routerOptions: { querystringParser: parseQuery, maxParamLength: 500 },
  });

  // Clients differ in the content type that they name; what they send is JSON all the same.
  app.removeAllContentTypeParsers();
  app.addContentTypeParser('*', { parseAs: 'string' }, (_request, body, done) => {
    // An empty body is allowed and stays undefined. For any other body undefined means failure,
    // since valid JSON never parses to it.
    const value = body === '' ? undefined : parseJson(body);
    done(body !== '' && value === undefined ? new Refusal(400, 'Nội dung gửi lên không hợp lệ') : null, value);
  });

  app.addContentTypeParser(
    /^multipart\/form-data/,
    { parseAs: 'buffer' },
    async (request: FastifyRequest, body: Buffer) => {
      // The content type carries the boundary between the parts, without which the form cannot be
      // read.
      const headers = { 'content-type': request.headers['content-type'] ?? '' };
      const form: unknown = await new Response(new Uint8Array(body), { headers }).formData();
      // Of several entries with the same name, the last one stays.
      return Object.fromEntries(form as Iterable<[string, unknown]>);
    },
  );

  app.addHook('onRequest', async (request, reply) => {
    const { origin } = request.headers;
    // Requests without an origin, such as those of curl, pass unchecked.
    if (!origin) return;
    if (!allowedOrigin(origin, request.host)) throw new Refusal(403, 'Foreign origin');
    reply.headers(crossOriginHeaders(origin, request.headers['access-control-request-headers']));
    // A preflight is answered here and never reaches a route.
    if (request.method === 'OPTIONS') await reply.code(204).send();
  });

  app.setErrorHandler((error, request, reply) => {
    if (error instanceof Refusal) return reply.code(error.status).send(error.body);
    // The details go to the log, without the query; the client gets a general message.
    log(`${request.method} ${pathOf(request.url)}: ${error instanceof Error ? error.stack : String(error)}`);
    return reply.code(500).send(new Refusal(500, 'Hệ thống đang bảo trì').body);
  });
  return app;
}

/*
 * Lets a browser drive the virtual printers over HTTP: opening one gives a link, which later
 * writes and the closing must name, and what was printed can be viewed as PNG pictures. The links
 * and papers live in the `Printers` passed in; the routes translate between requests and its
 * methods.
 */
import type { FastifyInstance } from 'fastify';
import { fields, number, text } from '../http/fields';
import { Refusal } from '../http/refusal';
import { pngOf } from './png';
import type { Printers } from './printers';

export { Printers } from './printers';

const outOfReach = () => new Refusal(410, 'Máy in không phản hồi');

/** The way from a browser to the virtual printers. */
export function mountPrinters(app: FastifyInstance, printers: Printers) {
  app.get('/printers/bluetooth', async () => ({ readiness: printers.state.readiness, devices: printers.devices() }));
  app.post('/printers/open', async ({ body }) => {
    const { connection, address } = fields(body);
    const link = printers.open(number(connection), text(address));
    if (!link) throw outOfReach();
    return { link };
  });
  app.post('/printers/write', async ({ body }) => {
    const { link, data } = fields(body);
    // False means that the link is unknown or has just broken, so the client must open the printer
    // again for a new link.
    if (!printers.write(text(link), Buffer.from(text(data), 'base64'))) throw outOfReach();
    return {};
  });
  app.post('/printers/close', async ({ body }) => {
    printers.close(text(fields(body).link));
    return {};
  });
  app.get('/control/papers.html', async (_request, reply) => {
    // Papers are numbered from 1 and reversed below, newest first: three papers show as 3, 2, 1.
    const pictures = printers.state.papers.map((_paper, index) => `<img src="/control/papers/${index + 1}.png">`);
    const style = '<style>body { background: #888 } img { margin: 8px; vertical-align: top }</style>';
    return reply.type('text/html').send(`<!doctype html>${style}${pictures.reverse().join('')}`);
  });
  app.get('/control/papers/:number.png', async ({ params }, reply) => {
    // Number 1 reads index 0; 0 reads index -1, which finds nothing and ends as 404.
    const paper = printers.state.papers[number(fields(params).number) - 1];
    if (!paper) throw new Refusal(404, 'No such paper');
    return reply.type('image/png').send(pngOf(paper.rows));
  });
}

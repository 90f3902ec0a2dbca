import { join } from 'node:path';
import type { FastifyInstance, FastifyReply } from 'fastify';
import { fields, text } from './http/fields';
import { sendFile } from './web/files';

const folder = join(__dirname, 'pictures');

/** The pictures are PNG, as phones draw no SVG. */
export const sendPicture = async (reply: FastifyReply, name: string) =>
  (await sendFile(reply, folder, name)) ? reply : reply.callNotFound();

/** The pictures of each type of deal, among the maker's public files. */
export function mountDealPictures(app: FastifyInstance) {
  app.get('/files/production/slx/:name', ({ params }, reply) =>
    sendPicture(reply, `deals/${text(fields(params).name)}`),
  );
}

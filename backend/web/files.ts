import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import { extname, join, normalize, sep } from 'node:path';
import type { FastifyReply } from 'fastify';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.wasm': 'application/wasm',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff2': 'font/woff2',
  '.pdf': 'application/pdf',
};

/** Names that carry a hash of their content never change under the same name. */
const HASHED = /[.-][0-9a-f]{32}\./;

/** Sends a file of a folder, or tells that there is none. */
export async function sendFile(reply: FastifyReply, folder: string, path: string): Promise<boolean> {
  const file = normalize(join(folder, path));
  if (!file.startsWith(folder + sep) || file.includes('\0')) return false;
  const found = await stat(file).catch(() => undefined);
  if (!found?.isFile()) return false;
  await reply
    .type(types[extname(file)] ?? 'application/octet-stream')
    .header('content-length', found.size)
    .header('cache-control', HASHED.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache')
    .send(createReadStream(file));
  return true;
}

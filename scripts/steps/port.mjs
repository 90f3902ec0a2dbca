import { createServer } from 'node:net';

const isFree = (port, host) =>
  new Promise((resolve) => {
    const server = createServer();
    server.once('error', () => resolve(false));
    server.listen(port, host, () => server.close(() => resolve(true)));
  });

const USUAL = 4000;

/** Where the app can be served: the port that PORT names, or nothing when it is taken; else the first free one. */
export async function findPort({ PORT, HOST = '127.0.0.1' } = process.env) {
  if (PORT) return (await isFree(Number(PORT), HOST)) ? Number(PORT) : undefined;
  let port = USUAL;
  while (!(await isFree(port, HOST))) port += 1;
  if (port !== USUAL) console.log(`Port ${USUAL} is taken, so the app will be at port ${port}.`);
  return port;
}

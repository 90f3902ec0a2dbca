import { startBackend } from './server';

const { PORT = '4000', HOST } = process.env;

startBackend({ port: Number(PORT), host: HOST, log: console.warn })
  .then(({ url }) => console.log(`Back end ready at ${url}`))
  .catch((error: unknown) => {
    console.error(error);
    process.exit(1);
  });

import { execFileSync } from 'node:child_process';
import { globalAgent } from 'node:http';

/**
 * Where a test's own server listens: every worker of a test run has a port of its own, below those that systems give to
 * connections.
 */
export const port = 20_000 + (process.pid % 12_000);
export const origin = `http://127.0.0.1:${port}`;

// Connections that the worker's last test left open lead to a server that is gone.
globalAgent.destroy();

const program = `
  import { localServices } from './scripts/steps/services.mjs';
  process.stdout.write(JSON.stringify(localServices('${origin}')));
`;

// The app reads its settings once: this module stands before those that need them.
const settings = execFileSync(process.execPath, ['--input-type=module', '--eval', program], { encoding: 'utf8' });
Object.assign(process.env, JSON.parse(settings));

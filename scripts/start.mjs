import { spawn } from 'node:child_process';
import { existsSync } from 'node:fs';
import { bundle } from './steps/bundle.mjs';
import { installPackages } from './steps/packages.mjs';
import { findPort } from './steps/port.mjs';
import { root, tool } from './steps/run.mjs';

const accounts = [
  ['manager.demo', 'a manager with every right'],
  ['seller.demo', 'an office seller with fewer rights'],
  ['agent.demo', 'an agent with a deposit, who sells some routes'],
  ['dispatcher.demo', 'a dispatcher'],
  ['refused.demo', 'someone who may not use this app'],
  ['admin.kwb', 'staff of the maker, in the second company'],
];

/** Said before the build already, which takes minutes; chosen after it, as something may take the port meanwhile. */
async function freePort() {
  const port = await findPort();
  if (port) return port;
  console.log(`Port ${process.env.PORT} is taken: end what uses it, or name another one in PORT.`);
  return process.exit(1);
}

if (process.env.PORT) await freePort();
if (!existsSync(`${root}dist/web`)) console.log('The first start takes some minutes.');
await installPackages();
await bundle('web');

console.log('\nAccounts, each with the password demo1234:');
accounts.forEach(([name, role]) => console.log(`  ${name.padEnd(16)} ${role}`));
console.log('');

const port = await freePort();
const backend = spawn(tool('tsx'), ['backend/main.ts'], {
  cwd: root,
  stdio: ['inherit', 'pipe', 'inherit'],
  env: { ...process.env, PORT: String(port) },
});
// All that it says there is that it is ready.
backend.stdout.once('data', () => console.log(`Open http://${process.env.HOST ?? 'localhost'}:${port}`));
backend.on('close', (code) => process.exit(code ?? 0));
['SIGINT', 'SIGTERM'].forEach((signal) => process.on(signal, () => backend.kill(signal)));

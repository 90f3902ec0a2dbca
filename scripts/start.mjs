import { spawn } from 'node:child_process';
import { bundle } from './steps/bundle.mjs';
import { installPackages } from './steps/packages.mjs';
import { root, tool } from './steps/run.mjs';

const accounts = [
  ['manager.demo', 'a manager with every right'],
  ['seller.demo', 'an office seller with fewer rights'],
  ['agent.demo', 'an agent with a deposit, who sells some routes'],
  ['dispatcher.demo', 'a dispatcher'],
  ['refused.demo', 'someone who may not use this app'],
  ['admin.kwb', 'staff of the maker, in the second company'],
];

await installPackages();
await bundle('web');

console.log('\nAccounts, each with the password demo1234:');
accounts.forEach(([name, role]) => console.log(`  ${name.padEnd(16)} ${role}`));
console.log('');

const backend = spawn(tool('tsx'), ['backend/main.ts'], { cwd: root, stdio: 'inherit' });
backend.on('close', (code) => process.exit(code ?? 0));
['SIGINT', 'SIGTERM'].forEach((signal) => process.on(signal, () => backend.kill(signal)));

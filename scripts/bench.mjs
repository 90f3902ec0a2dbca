import { readdirSync } from 'node:fs';
import { findBrowser } from './steps/browser.mjs';
import { installPackages } from './steps/packages.mjs';
import { makeProgram } from './steps/program.mjs';
import { root, run } from './steps/run.mjs';

await installPackages();
const browser = await findBrowser();

// One after the other: measurements that share the machine measure each other.
let failed = 0;
for (const file of readdirSync(`${root}bench`).filter((name) => name.endsWith('.bench.ts'))) {
  const program = `dist/programs/${file.replace(/ts$/, 'cjs')}`;
  await makeProgram(`bench/${file}`, program);
  const { code } = await run(process.execPath, [program], { env: { CHROMIUM: browser } });
  if (code !== 0) failed += 1;
}
process.exit(failed === 0 ? 0 : 1);

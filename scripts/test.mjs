/*
 * Runs the project's checks in sequence: style, types, unit tests, bundles and browser journeys.
 * Each step adds to two shared counters, and a step that throws counts as one failure without
 * stopping those after it. Packages and browser come first, outside any step, so an error there
 * ends the run at once. The exit code is 0 only when nothing failed.
 */
import { readdirSync } from 'node:fs';
import { findBrowser } from './steps/browser.mjs';
import { bundle } from './steps/bundle.mjs';
import { installPackages } from './steps/packages.mjs';
import { root, run, tool } from './steps/run.mjs';
import { refuseTwins } from './steps/twins.mjs';

let passed = 0;
let failed = 0;

/**
 * Reads the first group as a number, or 0 when the pattern finds nothing, since a summary may
 * leave out a count of zero.
 */
const count = (output, pattern) => Number(pattern.exec(output)?.[1] ?? 0);

/** A step counts as one check, or as the tests that it says it ran. */
async function step(title, work) {
  console.log(`\n── ${title}`);
  const started = Date.now();
  try {
    const result = await work();
    // Work that returns nothing, such as a bundle, counts as 1 passed; units and journeys bring
    // their own counts, for example 40 passed and 2 failed.
    passed += result?.passed ?? 1;
    failed += result?.failed ?? 0;
  } catch (error) {
    console.error(error instanceof Error ? error.message : error);
    failed += 1;
  }
  console.log(`   ${((Date.now() - started) / 1000).toFixed(1)} s`);
}

async function check(program, args) {
  const { code } = await run(tool(program), args);
  if (code !== 0) throw new Error(`${program} found faults`);
}

const importCircles = [
  ...['--no-tree', '--no-warning', '--no-progress', '--skip-dynamic-imports', 'circular', '--exit-code', 'circular:1'],
  ...['index.ts', 'app/kit/entry.tsx', 'backend/main.ts'],
];

/** Dates are texts that must not slip a day: what reads them also runs far west of Vietnam. */
const zones = { home: 'Asia/Ho_Chi_Minh', far: 'America/Los_Angeles' };

async function units(zone, ...args) {
  const { code, output } = await run(tool('jest'), ['--ci', ...args], { env: { TZ: zone } });
  // Takes the counts from the "Tests:" line alone, because Jest's "Test Suites:" line also holds a
  // number before "passed".
  const line = /^Tests:.*$/m.exec(output)?.[0] ?? '';
  const counted = { passed: count(line, /(\d+) passed/), failed: count(line, /(\d+) failed/) };
  // A file that cannot even be read has no test to count.
  return { ...counted, failed: code === 0 ? counted.failed : Math.max(counted.failed, 1) };
}

async function journeys(browser) {
  const files = readdirSync(`${root}journeys`).filter((name) => name.endsWith('.test.ts'));
  const { code, output } = await run(
    process.execPath,
    [
      '--import',
      'tsx',
      '--test',
      '--test-concurrency=4',
      '--test-reporter=spec',
      ...files.map((name) => `journeys/${name}`),
    ],
    { env: { CHROMIUM: browser } },
  );
  const counted = { passed: count(output, /^ℹ pass (\d+)/m), failed: count(output, /^ℹ fail (\d+)/m) };
  // If the exit code is not 0 while the summary shows 0 failed, this still reports 1, so the run
  // cannot end as passed.
  return { ...counted, failed: code === 0 ? counted.failed : Math.max(counted.failed, 1) };
}

await installPackages();
const browser = await findBrowser();

await step('Style and layers', async () => {
  await check('eslint', ['.']);
  await check('prettier', ['--check', '--log-level', 'warn', '.']);
  await check('dpdm', importCircles);
  refuseTwins();
});
await step('Types', () => check('tsc', ['--noEmit']));
await step('Rules, data and screens', () => units(zones.home));
await step('The app as phones run it', () => units(zones.home, '--config', 'phones/jest.config.js'));
await step('Dates in another time zone', () => units(zones.far, '--testPathPattern', '(dates|records|trips)/'));
await step('Web bundle', () => bundle('web'));
// Needs a folder of its own: in dist/web it would replace the app's bundle and its mark.
await step('Kit page bundle', () => bundle('web', 'dist/kit', { APP_ENTRY: 'app/kit/entry.tsx' }));
await step('Bundle of the pages that measure themselves', () =>
  bundle('web', 'dist/bench-pages', { APP_ENTRY: 'bench/pages/index.tsx' }),
);
await step('Android bundle', () => bundle('android'));
await step('iOS bundle', () => bundle('ios'));
await step('Journeys through the app in a browser', () => journeys(browser));

console.log(`\n${passed} passed, ${failed} failed`);
process.exit(failed === 0 ? 0 : 1);

import assert from 'node:assert/strict';
import { readdirSync, readFileSync } from 'node:fs';
import { journey } from './journey';

const FOLDER = 'bench/pages';
const names = readdirSync(FOLDER)
  .filter((file) => readFileSync(`${FOLDER}/${file}`, 'utf8').includes('Object.assign(window, { bench'))
  .map((file) => file.replace(/\.tsx$/, ''));

/** Of pages that draw nothing until they are asked to. */
const draw: Readonly<Record<string, string>> = {
  contract: "bench.show('app')",
  editor: "bench.show('app')",
  kit: "bench.show('listSheet')",
  printing: 'bench.receipt(0, false)',
};

journey(
  'every page that measures itself opens and draws what it measures',
  async ({ walker: { page }, backend }) => {
    assert.ok(names.length > 10);
    const faults: string[] = [];
    let open = '';
    page.on('pageerror', ({ message }) => faults.push(`${open}: ${message}`));
    for (const name of names) {
      open = name;
      await page.goto(`${backend.url}/?${name}`);
      await page.waitForFunction("'bench' in window", undefined, { timeout: 10_000 }).catch(() => undefined);
      await page
        .evaluate(draw[name] ?? "'bench' in window || Promise.reject(new Error('did not open'))")
        .catch(({ message }: Error) => faults.push(`${name}: ${message}`));
    }
    assert.deepEqual(faults, []);
  },
  'dist/bench-pages',
);

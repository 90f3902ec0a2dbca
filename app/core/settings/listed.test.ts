/*
 * Collects the setting names that the sources under `app` read and expects each of them in
 * `.env.example`; both paths are relative to the working directory, so the run must start at the
 * project's root.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const names = (text: string, pattern: RegExp) => Array.from(text.matchAll(pattern), ([, name]) => name);

test('every setting that the app reads is listed, so that a local build takes nothing from elsewhere', () => {
  const files = readdirSync('app', { recursive: true, encoding: 'utf8' }).filter((file) => /\.tsx?$/.test(file));
  const read = files.flatMap((file) =>
    names(readFileSync(join('app', file), 'utf8'), /process\.env\.(EXPO_PUBLIC_\w+)/g),
  );
  const listed = names(readFileSync('.env.example', 'utf8'), /^(\w+)=/gm);
  expect([...new Set(read)].filter((name) => !listed.includes(name))).toEqual([]);
  // Without this, a search that finds nothing would pass the comparison above.
  expect(read.length).toBeGreaterThan(0);
});

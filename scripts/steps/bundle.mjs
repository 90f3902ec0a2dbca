/*
 * Exports the app for one platform with Expo, and skips the work when a SHA-256 over the settings
 * and source files equals the one stored beside the output folder, as in dist/web.inputs. The
 * export goes to a folder of its own, which replaces the old one only after success. The mark is
 * written last, so a failed export never marks its inputs as built.
 */
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { must, root, tool } from './run.mjs';
import { localServices } from './services.mjs';

const sources = [
  'app',
  'index.ts',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'scripts/steps',
  'public',
];

function* files(path) {
  if (!existsSync(path)) return;
  if (!statSync(path).isDirectory()) {
    yield path;
    return;
  }
  // Sorted, so that the order in which files enter the hash does not depend on the file system.
  for (const name of readdirSync(path).sort()) yield* files(join(path, name));
}

function fingerprint(settings) {
  const hash = createHash('sha256').update(JSON.stringify(settings));
  // Bench pages count as input only when APP_ENTRY points into bench/, so a change to them leaves
  // the app's bundles current.
  const isApp = !settings.environment.APP_ENTRY?.startsWith('bench/');
  for (const source of isApp ? sources : [...sources, 'bench/pages']) {
    for (const file of files(join(root, source))) hash.update(file.slice(root.length)).update(readFileSync(file));
  }
  return hash.digest('hex');
}

/** Builds the bundle of a platform into its folder, unless nothing that goes into it has changed. */
export async function bundle(platform, folder = `dist/${platform}`, settings = {}) {
  const environment = { ...localServices(platform === 'web' ? '' : 'http://localhost:4000'), ...settings };
  const mark = join(root, `${folder}.inputs`);
  const inputs = fingerprint({ platform, environment });
  if (existsSync(join(root, folder)) && existsSync(mark) && readFileSync(mark, 'utf8') === inputs) return;
  console.log(`Building the ${platform} bundle …`);
  // What is there stays in use until the new bundle is whole.
  const fresh = `${folder}.new-${process.pid}`;
  try {
    await must(tool('expo'), ['export', '--platform', platform, '--output-dir', fresh], {
      silent: true,
      env: { CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', ...environment },
    });
    rmSync(join(root, folder), { recursive: true, force: true });
    renameSync(join(root, fresh), join(root, folder));
  } finally {
    rmSync(join(root, fresh), { recursive: true, force: true });
  }
  writeFileSync(mark, inputs);
}

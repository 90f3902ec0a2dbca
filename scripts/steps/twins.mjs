import { readdirSync } from 'node:fs';
import { root } from './run.mjs';

const folders = ['app', 'backend', 'bench', 'journeys', 'scripts'];

/** On a Mac two files or folders whose names differ in case only are one, and the app there is another one than here. */
export function refuseTwins() {
  const known = new Map();
  const twins = [];
  for (const folder of folders) {
    for (const name of readdirSync(`${root}${folder}`, { recursive: true })) {
      const path = `${folder}/${name}`.replace(/\.tsx?$/, '');
      const key = path.toLowerCase();
      const other = known.get(key);
      if (other !== undefined && other !== path) twins.push(`${other} and ${path} differ in case only`);
      known.set(key, path);
    }
  }
  if (twins.length > 0) throw new Error(twins.join('\n'));
}

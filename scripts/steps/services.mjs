import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from './run.mjs';

const LOCAL = 'http://localhost:4000';

/**
 * Every setting of the app for the local back end. A browser page reaches it on its own address;
 * for a phone, `origin` names the machine.
 */
export function localServices(origin = '') {
  const lines = readFileSync(join(root, '.env.example'), 'utf8').matchAll(/^(EXPO_PUBLIC_\w+)=(.*)$/gm);
  return Object.fromEntries(Array.from(lines, ([, name, value]) => [name, value.replaceAll(LOCAL, origin)]));
}

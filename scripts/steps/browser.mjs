/*
 * Looks for an executable Chromium, first in the setting CHROMIUM and then folder by folder along
 * the PATH. When neither gives one, a root user on Linux gets it through apt-get and the search
 * runs again. In other cases the caller gets an error.
 */
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { must } from './run.mjs';

const names = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome'];

function find() {
  // Taken as it is, without a check that the file exists or can run.
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const folders = (process.env.PATH ?? '').split(delimiter);
  return folders
    .flatMap((folder) => names.map((name) => join(folder, name)))
    .find((path) => {
      try {
        accessSync(path, constants.X_OK);
        return true;
      } catch {
        return false;
      }
    });
}

/** The full path of a Chromium: of the setting CHROMIUM, on the PATH, or installed now where that is possible. */
export async function findBrowser() {
  const found = find();
  if (found) return found;
  if (process.platform === 'linux' && process.getuid?.() === 0) {
    console.log('Installing Chromium …');
    await must('apt-get', ['update'], { silent: true });
    await must('apt-get', ['install', '-y', '--no-install-recommends', 'chromium'], {
      silent: true,
      env: { DEBIAN_FRONTEND: 'noninteractive' },
    });
    const installed = find();
    if (installed) return installed;
  }
  throw new Error('No Chromium was found. Install one, or name its path in the setting CHROMIUM.');
}

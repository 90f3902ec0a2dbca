/*
 * Runs npm ci only when the SHA-256 of package-lock.json differs from the mark in node_modules.
 * The mark is written after npm succeeds, so a failed install is not recorded as done.
 */
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { must, root } from './run.mjs';

const mark = `${root}node_modules/.installed`;

/** Installs the project's packages, unless just these are there already. */
export async function installPackages() {
  const wanted = createHash('sha256')
    .update(readFileSync(`${root}package-lock.json`))
    .digest('hex');
  if (existsSync(mark) && readFileSync(mark, 'utf8') === wanted) return;
  console.log('Installing packages …');
  await must('npm', ['ci', '--no-audit', '--no-fund'], { silent: true });
  writeFileSync(mark, wanted);
}

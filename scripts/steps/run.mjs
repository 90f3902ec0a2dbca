import { spawn } from 'node:child_process';
import { fileURLToPath } from 'node:url';

/** The project's folder, whatever folder a command was called from. */
export const root = fileURLToPath(new URL('../..', import.meta.url));

/** Runs a program in the project's folder, shows what it prints, and resolves with its exit code and output. */
export function run(program, args, { env = {}, silent = false } = {}) {
  return new Promise((resolve, reject) => {
    const child = spawn(program, args, {
      cwd: root,
      env: { ...process.env, ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    const take = (stream) => (chunk) => {
      output += chunk;
      if (!silent) stream.write(chunk);
    };
    child.stdout.on('data', take(process.stdout));
    child.stderr.on('data', take(process.stderr));
    child.on('error', reject);
    child.on('close', (code) => resolve({ code: code ?? 1, output }));
  });
}

/** The same for steps that nothing can go on without. */
export async function must(program, args, options) {
  const { code, output } = await run(program, args, options);
  if (code === 0) return output;
  if (options?.silent) process.stderr.write(output);
  throw new Error(`${program} ${args.join(' ')} ended with ${code}`);
}

/** A program that a package of the project brings along. */
export const tool = (name) => `${root}node_modules/.bin/${name}`;

import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { build } from 'esbuild';
import { root } from './run.mjs';

const endings = ['.web.tsx', '.web.ts', '.tsx', '.ts', '/index.web.ts', '/index.ts'];

/** The browser side of a file, as the web bundle takes it. */
const browserSide = (path) => {
  const ending = endings.find((candidate) => existsSync(path + candidate));
  return ending ? path + ending : path;
};

/** Makes one file of a program that uses the app's own code, so that Node can run it. */
export async function makeProgram(source, target) {
  await build({
    entryPoints: [join(root, source)],
    outfile: join(root, target),
    bundle: true,
    platform: 'node',
    format: 'cjs',
    logLevel: 'error',
    external: ['sql.js', 'playwright-core'],
    define: { 'process.env.NODE_ENV': '"production"' },
    plugins: [
      {
        name: 'browser-side',
        setup({ onResolve }) {
          onResolve({ filter: /^@\// }, ({ path }) => ({ path: browserSide(join(root, 'app', path.slice(2))) }));
          // Node has no use for the browser's way of loading the database engine.
          onResolve({ filter: /^\.\/engine$/ }, () => ({ path: join(root, 'scripts/jest/sql-engine.js') }));
        },
      },
    ],
  });
}

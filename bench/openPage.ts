import { readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { chromium, type Page } from 'playwright-core';

const PAGE = 'http://bench.localhost';
const types: Record<string, string> = { '.html': 'text/html', '.js': 'text/javascript' };

type Bundle = (platform: string, folder: string, settings: Record<string, string>) => Promise<void>;

/** A page of its own program, on a processor that is slowed down to that of a phone. */
export async function openPage(name: string): Promise<{ page: Page; close: () => Promise<void> }> {
  const folder = `dist/bench-${name}`;
  const steps = pathToFileURL(join(process.cwd(), 'scripts/steps/bundle.mjs')).href;
  const { bundle } = (await import(steps)) as { bundle: Bundle };
  await bundle('web', folder, { APP_ENTRY: `bench/pages/${name}.tsx` });

  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.route(`${PAGE}/**`, async (route) => {
    const { pathname } = new URL(route.request().url());
    const path = join(process.cwd(), folder, pathname === '/' ? 'index.html' : pathname);
    const body = await readFile(path).catch(() => undefined);
    await route.fulfill(body ? { body, contentType: types[extname(path)] } : { status: 404 });
  });
  await page.goto(PAGE);
  await page.waitForFunction(() => 'bench' in window);
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  return { page, close: () => browser.close() };
}

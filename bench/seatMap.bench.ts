import { readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import { chromium, type Page } from 'playwright-core';
import type { SeatBench } from './pages/entry';
import { report, type Ratio } from './measure';

const PAGE = 'http://bench.localhost';
const FRAME = 16.7;
const types: Record<string, string> = { '.html': 'text/html', '.js': 'text/javascript' };

type Times = number[];
const median = (times: Times) => [...times].sort((a, b) => a - b)[Math.floor(times.length / 2)] ?? 0;
const slowest = (times: Times) => [...times].sort((a, b) => a - b)[Math.floor(times.length * 0.95)] ?? 0;

/** The page of its own program, on a processor that is slowed down to that of a phone. */
async function openPage(): Promise<{ page: Page; close: () => Promise<void> }> {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.route(`${PAGE}/**`, async (route) => {
    const { pathname } = new URL(route.request().url());
    const path = join(process.cwd(), 'dist/bench', pathname === '/' ? 'index.html' : pathname);
    const body = await readFile(path).catch(() => undefined);
    await route.fulfill(body ? { body, contentType: types[extname(path)] } : { status: 404 });
  });
  await page.goto(PAGE);
  await page.waitForFunction(() => document.querySelector('[aria-label="C45"]'));
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  return { page, close: () => browser.close() };
}

/** Runs steps of the page's own clock in turn, a frame apart; the first rounds only warm up. */
const run = (page: Page, steps: readonly (readonly [keyof SeatBench, string | boolean])[], rounds = 40) =>
  page.evaluate(
    async ({ steps: asked, rounds: count }) => {
      const { bench } = window as unknown as { bench: Record<string, (value: string | boolean) => number> };
      const times: number[][] = asked.map(() => []);
      for (let round = 0; round < count; round += 1) {
        for (const [index, [name, value]] of asked.entries()) {
          const time = bench[name]?.(value) ?? 0;
          if (round >= 10) times[index]?.push(time);
          await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
        }
      }
      return times;
    },
    { steps, rounds },
  );

function inFrame(title: string, times: Times) {
  const time = slowest(times);
  console.log(`${time < FRAME ? '✓' : '✗'} ${time.toFixed(1).padStart(6)} ms (goal ${FRAME})  ${title}, 95 of 100 times`);
}

async function measure() {
  const { page, close } = await openPage();
  const [first = [], second = [], bareOn = [], bareOff = []] = await run(page, [
    ['tap', 'C40'],
    ['tap', 'C41'],
    ['tap', 'bare C40'],
    ['tap', 'bare C40'],
  ]);
  const bareTap = median([...bareOn, ...bareOff]);
  const [booking = [], none = [], reloadSame = [], reloadOne = []] = await run(page, [
    ['tap', 'C05'],
    ['tap', 'C05'],
    ['reload', false],
    ['reload', true],
  ]);
  const [, map = [], , still = []] = await run(
    page,
    [
      ['show', 'none'],
      ['show', 'map'],
      ['show', 'none'],
      ['show', 'still'],
    ],
    30,
  );
  await close();

  const ratios: Ratio[] = [
    { title: 'a free seat is picked or dropped, against a plain tile', app: median([...first, ...second]), bare: bareTap, goal: 2 },
    { title: 'a floor is drawn, against the same views and texts', app: median(map), bare: median(still), goal: 2 },
  ];
  report('Seat map, 45 seats of which 30 are sold, processor slowed four times', ratios);
  inFrame('a free seat is picked or dropped', [...first, ...second]);
  inFrame('a booking of three is tapped', [...booking, ...none]);
  inFrame('tickets come again, unchanged', reloadSame);
  inFrame('tickets come again, one of them changed', reloadOne);
}

void measure();

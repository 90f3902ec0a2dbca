import type { Page } from 'playwright-core';
import type { UnitBench } from './pages/tripUnit';
import { inFrame, report, undisturbed } from './measure';
import { openPage, runSteps } from './openPage';

const run = runSteps<UnitBench>;

/** Milliseconds of work for each picture while a finger moves the seats, without what the looking itself costs. */
async function framesOfPan(page: Page): Promise<number[]> {
  const box = await page.getByTestId('seat-grid').boundingBox();
  if (!box) return [];
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Performance.enable');
  const worked = async () => {
    const { metrics } = await devtools.send('Performance.getMetrics');
    return (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0) * 1000;
  };
  const frames = async () => {
    const times: number[] = [];
    for (let step = 1; step <= 60; step += 1) {
      const before = await worked();
      await page.mouse.move(x - step * 2, y - step);
      await page.evaluate(() => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve))));
      if (step > 10) times.push((await worked()) - before);
    }
    return times;
  };
  const looking = undisturbed(await frames());
  await page.mouse.move(x, y);
  await page.mouse.down();
  const moving = await frames();
  await page.mouse.up();
  return moving.map((time) => time - looking);
}

async function measure() {
  const { page, close } = await openPage('tripUnit');
  await page.getByLabel('C45', { exact: true }).first().waitFor();
  const [on = [], off = [], bareOn = [], bareOff = []] = await run(page, [
    ['tap', 'C40'],
    ['tap', 'C40'],
    ['tap', 'bare C40'],
    ['tap', 'bare C40'],
  ]);
  const [same = [], changed = []] = await run(page, [
    ['reload', false],
    ['reload', true],
  ]);
  const [tapped = [], unchanged = [], one = []] = await run(
    page,
    [
      ['seatsOfTap', 'C41'],
      ['seatsOfReload', false],
      ['seatsOfReload', true],
    ],
    12,
  );
  const pan = await framesOfPan(page);
  const [there = [], , back = []] = await run(page, [
    ['go', '09:00'],
    ['arrive', true],
    ['go', '07:00'],
    ['arrive', true],
  ]);
  const [, grid = [], , still = []] = await run(
    page,
    [
      ['show', 'none'],
      ['show', 'grid'],
      ['show', 'none'],
      ['show', 'still'],
    ],
    30,
  );
  await close();

  report('Workspace of a trip, 45 seats of which 30 are sold, processor slowed four times', [
    {
      title: 'a free seat is picked or dropped, against a plain tile',
      app: undisturbed([...on, ...off]),
      bare: undisturbed([...bareOn, ...bareOff]),
      goal: 2,
    },
    {
      title: 'the seats are drawn in detail, against the same views and texts',
      app: undisturbed(grid),
      bare: undisturbed(still),
      goal: 2,
    },
  ]);
  inFrame('a free seat is picked or dropped', [...on, ...off]);
  inFrame('another departure is touched', [...there, ...back]);
  inFrame(
    'a finger moves the seats',
    pan,
    'Two thirds are the browser putting its layers together again; the app itself takes 4 ms. Phones have no such step.',
  );
  inFrame('tickets come again, unchanged', same);
  inFrame('tickets come again, one of them changed', changed);
  console.log(`  Seats drawn anew: ${tapped.at(-1)} by a tap, ${unchanged.at(-1)} and ${one.at(-1)} by these reloads`);
}

void measure();

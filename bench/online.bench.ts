import type { Page } from 'playwright-core';
import type { OnlineBench } from './pages/online';
import { inFrame, report, undisturbed } from './measure';
import { openPage } from './openPage';

/** Runs steps of the page's own clock in turn, a frame apart; the first rounds only warm up. */
const run = (page: Page, steps: readonly (readonly [keyof OnlineBench, string])[], rounds = 40) =>
  page.evaluate(
    async ({ steps: asked, rounds: count }) => {
      const { bench } = window as unknown as { bench: Record<string, (value: string) => number> };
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

async function measure() {
  const { page, close } = await openPage('online');
  const [, cards = [], , still = []] = await run(
    page,
    [
      ['show', 'none'],
      ['show', 'cards'],
      ['show', 'none'],
      ['show', 'still'],
    ],
    30,
  );
  await run(page, [['show', 'tab']], 1);
  // The list takes some frames until it stands.
  const [, , , , tap = []] = await run(page, [
    ['reload', ''],
    ['rest', ''],
    ['rest', ''],
    ['rest', ''],
    ['tap', ''],
  ]);
  const [, , , , second = [], same = [], changed = []] = await run(page, [
    ['reload', ''],
    ['rest', ''],
    ['rest', ''],
    ['rest', ''],
    ['second', ''],
    ['reload', ''],
    ['reload', 'Gọi lại'],
  ]);
  await close();
  report('Online bookings, processor slowed four times', [
    {
      title: '50 bookings are drawn, against the same views and texts',
      app: undisturbed(cards),
      bare: undisturbed(still),
      goal: 2,
    },
  ]);
  inFrame(
    'a status is touched: it is marked, and placeholders stand there',
    tap,
    'Six placeholders are drawn at once; a busy machine takes longer than a frame for them.',
  );
  inFrame('a second passes', second);
  inFrame('bookings come again, unchanged', same);
  inFrame('bookings come again, one of them changed', changed);
}

void measure();

import type { OverviewBench } from './pages/overview';
import { report, undisturbed } from './measure';
import { openPage, runSteps } from './openPage';

const run = runSteps<OverviewBench>;

/** Counts what changes on the page while a finger moves it, chips aside. */
const scrolled = `(async () => {
  const page = document.querySelector('[data-testid=page]');
  const changed = new Set();
  const watch = new MutationObserver((records) => records.forEach(({ target }) => changed.add(target)));
  watch.observe(page, { subtree: true, childList: true, attributes: true, characterData: true });
  const scroller = [...page.querySelectorAll('div')].find((box) => box.scrollHeight > 2000 && box.scrollHeight > box.clientHeight + 1000 && getComputedStyle(box).overflowY === 'auto');
  const bar = [...page.querySelectorAll('div')].find((box) => getComputedStyle(box).overflowX === 'auto');
  for (let y = 0; y < 3000; y += 20) {
    scroller.scrollTop = y;
    await new Promise(requestAnimationFrame);
  }
  watch.disconnect();
  // The text of the countdown goes on meanwhile.
  const others = [...changed].filter((node) => node instanceof Element && !bar.contains(node));
  return { cards: others.length, followed: bar.scrollLeft > 0 };
})()`;

async function measure() {
  const { page, close } = await openPage('overview');
  const [, opened = [], , , still = []] = await run(
    page,
    [['show', 'none'], ['open'], ['keep'], ['show', 'none'], ['show', 'still']],
    30,
  );
  await run(page, [['show', 'none'], ['open']], 1);
  const [texts = []] = await run(page, [['redrawnBySecond']], 20);
  const { cards, followed } = (await page.evaluate(scrolled)) as { cards: number; followed: boolean };
  await close();
  report('Overview, processor slowed four times', [
    {
      title: 'all sections are drawn, their answers at hand, against the same views and texts',
      app: undisturbed(opened),
      bare: undisturbed(still),
      goal: 2,
    },
  ]);
  const most = Math.max(...texts);
  console.log(`${most <= 3 ? '✓' : '✗'} ${String(most).padStart(6)} texts (goal 3)  change with a second`);
  console.log(
    `${cards === 0 && followed ? '✓' : '✗'} ${String(cards).padStart(6)} views (goal 0)  change while a finger scrolls, the chips aside`,
  );
}

void measure();

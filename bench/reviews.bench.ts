import type { ReviewBench } from './pages/reviews';
import { inFrame, report, undisturbed } from './measure';
import { openPage, runSteps } from './openPage';

const run = runSteps<ReviewBench>;

async function measure() {
  const { page, close } = await openPage('reviews');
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
  await run(page, [['show', 'list'], ['begin']], 1);
  const [letter = []] = await run(page, [['type']]);
  const [touched = []] = await run(page, [['cardsOfLetter']], 11);
  await close();
  report('Reviews, processor slowed four times', [
    {
      title: 'ten reviews are drawn, against the same views and texts',
      app: undisturbed(cards),
      bare: undisturbed(still),
      goal: 2,
    },
  ]);
  inFrame('a letter is typed into a reply, below 50 reviews', letter);
  console.log(`  Reviews drawn anew by that: ${touched.at(-1)}`);
}

void measure();

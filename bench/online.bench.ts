import type { OnlineBench } from './pages/online';
import { inFrame, report, undisturbed } from './measure';
import { openPage, runSteps } from './openPage';

const run = runSteps<OnlineBench>;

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

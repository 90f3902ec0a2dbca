import { inFrame, report, undisturbed } from './measure';
import { openPage, runSteps } from './openPage';
import type { FiguresBench } from './pages/figures';

const run = runSteps<FiguresBench>;

async function measure() {
  const { page, close } = await openPage('figures');
  const [, seats = [], , stillSeats = []] = await run(page, [['none'], ['open', 'seats'], ['none'], ['still']], 30);
  const [, cards = [], , stillCards = []] = await run(page, [['none'], ['open', 'cards'], ['none'], ['still']], 30);
  const [, unfolded = []] = await run(page, [['fold'], ['unfold']]);
  await run(page, [['none'], ['open', 'seats']], 1);
  const [[others = NaN] = []] = await run(page, [['others']], 11);
  await close();
  report('Figures, processor slowed four times', [
    {
      title: 'the seats of 60 routes are drawn, their answers at hand, against the same views and texts',
      app: undisturbed(seats),
      bare: undisturbed(stillSeats),
      goal: 2,
    },
    {
      title: '14 cards with 40 routes and 30 offices are drawn, against the same views, texts and shapes',
      app: undisturbed(cards),
      bare: undisturbed(stillCards),
      goal: 2,
    },
  ]);
  inFrame('a table of 40 trips unfolds between 60 routes', unfolded, 'Most of it moves the cards below.');
  console.log(
    `${others === 0 ? '✓' : '✗'} ${String(others).padStart(6)} cards (goal 0)  of other routes change meanwhile`,
  );
}

void measure();

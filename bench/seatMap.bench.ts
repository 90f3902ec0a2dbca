import type { SeatBench } from './pages/seatMap';
import { inFrame, undisturbed, report, type Ratio } from './measure';
import { openPage, runSteps } from './openPage';

const run = runSteps<SeatBench>;

async function measure() {
  const { page, close } = await openPage('seatMap');
  await page.getByLabel('C45').first().waitFor();
  const [first = [], second = [], bareOn = [], bareOff = []] = await run(page, [
    ['tap', 'C40'],
    ['tap', 'C41'],
    ['tap', 'bare C40'],
    ['tap', 'bare C40'],
  ]);
  const bareTap = undisturbed([...bareOn, ...bareOff]);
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
    {
      title: 'a free seat is picked or dropped, against a plain tile',
      app: undisturbed([...first, ...second]),
      bare: bareTap,
      goal: 2,
    },
    {
      title: 'a floor is drawn, against the same views and texts',
      app: undisturbed(map),
      bare: undisturbed(still),
      goal: 2,
    },
  ];
  report('Seat map, 45 seats of which 30 are sold, processor slowed four times', ratios);
  inFrame('a free seat is picked or dropped', [...first, ...second]);
  inFrame('a booking of three is tapped', [...booking, ...none]);
  inFrame('tickets come again, unchanged', reloadSame);
  inFrame('tickets come again, one of them changed', reloadOne);
}

void measure();

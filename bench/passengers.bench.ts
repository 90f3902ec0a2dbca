import type { Page } from 'playwright-core';
import type { PassengerBench } from './pages/passengers';
import { drawnList, inFrame } from './measure';
import { openPage, runSteps, type Step } from './openPage';

const run = runSteps<PassengerBench>;

const once = (page: Page, ...steps: readonly Step<PassengerBench>[]) => run(page, steps, 1);

async function measure() {
  const { page, close } = await openPage('passengers');
  const [, list = [], , still = []] = await run(page, [
    ['show', 'none'],
    ['show', 'all'],
    ['show', 'none'],
    ['show', 'still'],
  ]);
  await once(page, ['show', 'all']);
  await page
    .getByTestId(/^passenger-/)
    .first()
    .waitFor();
  const [unchanged = [], one = []] = await run(
    page,
    [
      ['rowsOfReload', false],
      ['rowsOfReload', true],
    ],
    12,
  );
  const [taken = [], , left = []] = await run(page, [['chip'], ['rest'], ['chip'], ['rest']]);
  await once(page, ['show', 'stops']);
  const [opened = [], , closed = []] = await run(page, [['stop'], ['rest'], ['stop'], ['rest']]);
  await once(page, ['show', 'search']);
  await page.getByTestId('booking-V0').waitFor();
  const typed: number[] = [];
  for (let letter = 0; letter < 12; letter += 1) {
    const time = await page.evaluate(() => (window as unknown as { bench: PassengerBench }).bench.type('090123'));
    if (letter > 1) typed.push(time);
    // The former keyword brings the bookings back, which takes a moment.
    await once(page, ['type', '09012']);
    await page.getByTestId('booking-V0').waitFor();
  }
  await close();

  drawnList('Passenger lists, 45 passengers, processor slowed four times', 'the list opens', list, still);
  inFrame('an outcome is chosen or left', [...taken, ...left]);
  inFrame('a stop is opened or closed', [...opened, ...closed]);
  inFrame(
    'a letter is typed while 200 bookings are shown',
    typed,
    'The list compares the bookings on the screen once more before placeholders take their place.',
  );
  console.log(
    `  Passengers drawn anew: ${unchanged.at(-1)} and ${one.at(-1)} when tickets come again, unchanged or with one changed`,
  );
}

void measure();

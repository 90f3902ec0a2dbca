import { drawnList, inFrame } from './measure';
import { openPage, runSteps } from './openPage';
import type { StaffBench } from './pages/staff';

const KEYWORDS = ['n', 'ng', 'ngu', 'nguy', 'nguye', 'nguyen', 'nguyen v', 'nguyen', 'ng', ''];

async function measure() {
  const { page, close } = await openPage('staff');
  await page
    .getByTestId(/^person-/)
    .first()
    .waitFor();
  const steps = [
    ['show', 'none'],
    ['show', 'still'],
    ['show', 'none'],
    ['show', 'staff'],
  ] as const;
  const [, still = [], , staff = []] = await runSteps<StaffBench>(page, steps);
  const typed: number[] = [];
  for (const keyword of Array.from({ length: 5 }, () => KEYWORDS).flat()) {
    typed.push(await page.evaluate((text) => (window as unknown as { bench: StaffBench }).bench.type(text), keyword));
  }
  await close();
  drawnList('Staff, 2,000 people, processor slowed four times', 'the list is drawn', staff, still);
  inFrame(
    'a letter typed into the search, with its drawing',
    typed.slice(KEYWORDS.length),
    'The letter stands at once, and the cards in sight follow one by one. A busy machine adds its own work to each.',
  );
}

void measure();

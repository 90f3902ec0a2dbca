import { inFrame, report, undisturbed } from './measure';
import { openPage } from './openPage';
import type { StaffBench } from './pages/staff';

const KEYWORDS = ['n', 'ng', 'ngu', 'nguy', 'nguye', 'nguyen', 'nguyen v', 'nguyen', 'ng', ''];

async function measure() {
  const { page, close } = await openPage('staff');
  await page
    .getByTestId(/^person-/)
    .first()
    .waitFor();
  const show = (name: 'staff' | 'none' | 'still') =>
    page.evaluate((next) => (window as unknown as { bench: StaffBench }).bench.show(next), name);
  const [staff, still]: [number[], number[]] = [[], []];
  for (let round = 0; round < 14; round += 1) {
    await show('none');
    still.push(await show('still'));
    await show('none');
    staff.push(await show('staff'));
  }
  const typed: number[] = [];
  for (const keyword of Array.from({ length: 5 }, () => KEYWORDS).flat()) {
    typed.push(await page.evaluate((text) => (window as unknown as { bench: StaffBench }).bench.type(text), keyword));
  }
  await close();
  report('Staff, 2,000 people, processor slowed four times', [
    {
      title: 'the list is drawn, against the same views and texts',
      app: undisturbed(staff.slice(2)),
      bare: undisturbed(still.slice(2)),
      goal: 2,
      because: 'The list measures its cards before it places them, and draws some beyond the screen.',
    },
  ]);
  inFrame(
    'a letter typed into the search, with its drawing',
    typed.slice(KEYWORDS.length),
    'The letter stands at once, and the cards in sight follow one by one. A busy machine adds its own work to each.',
  );
}

void measure();

import { inFrame } from './measure';
import { openPage } from './openPage';
import type { TripPartBench } from './pages/tripPart';

async function measure() {
  const { page, close } = await openPage('tripPart');
  const name = await page.evaluate(() => (window as unknown as { bench: TripPartBench }).bench.noteButton);
  await page.getByRole('button', { name }).click();
  const times = await page.evaluate(() => (window as unknown as { bench: TripPartBench }).bench.type());
  await close();
  console.log('\nTrip unit, processor slowed four times');
  inFrame('a letter typed into the note of a trip', times);
}

void measure();

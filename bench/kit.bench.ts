import { fold, listSearch } from '@/core/text';
import type { KitBench, KitPage } from './pages/kit';
import { compare, inFrame, report, undisturbedPair, type Ratio } from './measure';
import { openPage } from './openPage';

const ROUNDS = 11;
const KEYWORDS = ['5', '51', '51b', '51b1', '51b12', '51b1', '51b', '51'];

async function drawn() {
  const { page, close } = await openPage('kit');
  const show = (name: KitPage) =>
    page.evaluate((asked) => (window as unknown as { bench: KitBench }).bench.show(asked), name);

  async function ratio(
    title: string,
    goal: number,
    [app, bare]: readonly [KitPage, KitPage],
    because?: string,
  ): Promise<Ratio> {
    const times: [number, number][] = [];
    for (let round = 0; round < ROUNDS; round += 1) times.push([await show(app), await show(bare)]);
    return { title, goal, because, ...undisturbedPair(times.slice(3)) };
  }
  const ratios = [
    await ratio('200 rows of KWBView and KWBText, against View and Text', 1.3, ['kitRows', 'plainRows']),
    await ratio(
      'the list sheet opens with 5,000 records, against a bare list',
      1.3,
      ['listSheet', 'bareList'],
      'What is over the goal draws the sheet around the list, with its title and its search.',
    ),
    await ratio(
      'the range calendar opens for 1900 to 2100, against two years',
      1.2,
      ['longCalendar', 'shortCalendar'],
      'Both draw the same months; single runs differ by about a fifth.',
    ),
  ];

  await show('listSheet');
  const typed: number[] = [];
  for (const keyword of [...KEYWORDS, ...KEYWORDS, ...KEYWORDS]) {
    typed.push(await page.evaluate((text) => (window as unknown as { bench: KitBench }).bench.type(text), keyword));
  }
  await close();
  return { ratios, typed: typed.slice(KEYWORDS.length) };
}

const plates = Array.from({ length: 5000 }, (_, index) => `51B-${String(10_000 + ((index * 7919) % 90_000))}`);
const ready = plates.map((plate) => `${fold(plate)} ${fold(plate).replace(/[^a-z0-9]/g, '')}`);
const search = listSearch(plates, (plate) => plate);

function plainLoop(keyword: string): number {
  const found: string[] = [];
  for (let index = 0; index < ready.length; index += 1) {
    if (ready[index]?.includes(keyword)) found.push(plates[index] as string);
  }
  return found.length;
}

async function measure() {
  const { ratios, typed } = await drawn();
  report('Kit of controls, processor slowed four times', ratios);
  inFrame(
    'a letter typed into the search of 5,000 records, with its drawing',
    typed,
    'The letter stands at once, and its rows follow when there is time. The slowest ones meet the engine clearing its memory.',
  );
  report('Search', [
    compare(
      'letters typed into the search of 5,000 records, against a loop over ready texts',
      1.2,
      () => KEYWORDS.map((keyword) => search(keyword).length),
      () => KEYWORDS.map(plainLoop),
    ),
  ]);
}

void measure();

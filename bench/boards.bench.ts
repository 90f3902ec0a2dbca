import { cardsOf, classifierRule, defaultClassifier, toStatistic, type TripClassifier } from '@/domain/trips';
import { compare, drawnList, inFrame, report } from './measure';
import { openPage } from './openPage';
import type { BoardBench } from './pages/boards';
import { routesOfDay, templates, tripsOfDay, vehicles } from './pages/trips';

const routes = routesOfDay(80);
const trips = tripsOfDay(routes, 40);

function layOut(classifier: TripClassifier) {
  const shown = trips.filter(classifierRule(classifier, vehicles, []));
  const cards = cardsOf(shown, classifier, { routes, groups: [] }, '');
  return cards.map((card) => toStatistic(card.trips, templates, vehicles));
}

interface Sum {
  trips: number;
  seats: number;
  sold: number;
}

/** One pass over figures that are there already. */
function group() {
  const sums = new Map<string, Sum>();
  for (const { baseId, totalBookedSeats, totalPaidSeats } of trips) {
    const sum = sums.get(baseId) ?? { trips: 0, seats: 0, sold: 0 };
    sum.trips += 1;
    sum.seats += 40;
    sum.sold += totalBookedSeats + totalPaidSeats;
    sums.set(baseId, sum);
  }
  return sums;
}

/** So that no cell is drawn again for a trip that did not change. */
const compared = 'Every field of 3,200 records is compared.';

/** Runs steps of the page's own clock in turn, a frame apart; the first rounds only warm up. */
async function measure() {
  report('Boards, 3,200 trips on 80 routes', [
    compare(
      'filtered, grouped and counted, against one pass over ready figures',
      10,
      () => layOut(defaultClassifier),
      group,
      'What is over the goal looks up state, kind and seats of every trip.',
    ),
  ]);
  const { page, close } = await openPage('boards');
  await page.getByText('07:00').first().waitFor();
  const times = await page.evaluate(async () => {
    const { bench } = window as unknown as { bench: BoardBench };
    const found = {
      board: [] as number[],
      still: [] as number[],
      fold: [] as number[],
      same: [] as number[],
      one: [] as number[],
    };
    // What is drawn when there is time belongs to no later step.
    const pause = () => new Promise((resolve) => requestAnimationFrame(() => requestIdleCallback(resolve)));
    for (let round = 0; round < 40; round += 1) {
      const steps = [
        [found.fold, () => bench.fold()],
        [found.same, () => bench.reload(false)],
        [found.one, () => bench.reload(true)],
        [[], () => bench.show('none')],
        [found.still, () => bench.show('still')],
        [[], () => bench.show('none')],
        [found.board, () => bench.show('board')],
      ] as const;
      for (const [list, step] of steps) {
        const time = step();
        if (round >= 10) (list as number[]).push(time);
        await pause();
      }
    }
    return found;
  });
  await close();
  drawnList(
    'Day board, processor slowed four times',
    'the board is drawn',
    times.board,
    times.still,
    'Most of it waits for the browser, which lays out the cells as the list measures itself.',
  );
  inFrame('a card of 40 trips is folded or unfolded', times.fold);
  inFrame('the day comes again, unchanged', times.same, compared);
  inFrame('the day comes again, one trip changed', times.one, compared);
}

void measure();

import type { PrintingBench } from './pages/printing';
import { inFrame, report, undisturbedPair } from './measure';
import { openPage } from './openPage';

const ROUNDS = 31;

async function measure() {
  const { page, close } = await openPage('printing');
  const time = (name: keyof PrintingBench, index = 0, isGrouped = false) =>
    page.evaluate(
      ([asked, seat, grouped]) => (window as unknown as { bench: PrintingBench }).bench[asked](seat, grouped),
      [name, index, isGrouped] as const,
    );

  const pictures: [number, number][] = [];
  for (let round = 0; round < ROUNDS; round += 1) pictures.push([await time('commands'), await time('decoding')]);

  const receipts: [number, number][] = [];
  for (let round = 0; round < ROUNDS * 2; round += 1) {
    const [seat, isGrouped] = [round % 10, round % 3 === 0];
    const app = await time('receipt', seat, isGrouped);
    await time('receipt', (seat + 9) % 10, !isGrouped);
    receipts.push([app, await time('fixed', seat, isGrouped)]);
  }
  await close();

  report('Printing, processor slowed four times', [
    {
      title: '576 × 2,000 dots from picture to commands, against decoding it',
      goal: 1.1,
      ...undisturbedPair(pictures.slice(3)),
    },
    {
      title: "another seat's receipt, or all in one, of ten tickets, against the same lines with fixed texts",
      goal: 1.5,
      ...undisturbedPair(receipts.slice(6)),
    },
  ]);
  inFrame(
    "another seat's receipt, or all in one",
    receipts.slice(6).map(([app]) => app),
    'It takes 10 ms on average. The browser slows a page down by stopping it for moments, which short work meets whole.',
  );
}

void measure();

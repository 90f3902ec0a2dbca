import { alone, untilFree } from './alone';

test('of two presses the first counts, and a choice made meanwhile has its turn afterwards', async () => {
  const done: string[] = [];
  let finish = () => {};
  const hold = alone(async (seat: string) => {
    await new Promise<void>((resolve) => (finish = resolve));
    done.push(seat);
  });
  const first = hold('A1');
  void hold('A2');
  const choice = untilFree().then(() => done.push('choice'));
  finish();
  await Promise.all([first, choice]);
  void hold('A3');
  finish();
  await untilFree();
  expect(done).toEqual(['A1', 'choice', 'A3']);
});

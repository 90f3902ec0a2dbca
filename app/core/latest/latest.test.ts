import { emptySession } from '@/core/session/appSession';
import { latest, unasked } from '.';
import { inTurn } from './inTurn';
import { shared } from './shared';

/** A run that ends when the test says. */
function held<T>() {
  let end: (value: T | Promise<T>) => void = () => undefined;
  const result = new Promise<T>((resolve) => {
    end = resolve;
  });
  return { run: () => result, end };
}

test('everyone gets the answer to the last question, whatever the order of the answers', async () => {
  const [first, second] = [held<string>(), held<string>()];
  const heard: string[] = [];
  const asked = [first, second].map(({ run }) => latest('trips', run).then((answer) => heard.push(answer)));
  first.end('old');
  await first.run();
  expect(heard).toEqual([]);
  second.end('new');
  await Promise.all(asked);
  expect(heard).toEqual(['new', 'new']);
  expect(await latest('trips', async () => 'later')).toBe('later');
});

test('a run knows when a newer one has taken its place; other keys are other questions', async () => {
  const state: boolean[] = [];
  const { run, end } = held<void>();
  const older = latest('seats', async (isLatest) => {
    await run();
    state.push(isLatest());
  });
  void latest('fares', async () => undefined);
  const newer = latest('seats', async (isLatest) => void state.push(isLatest()));
  end();
  await Promise.all([older, newer]);
  await run();
  expect(state).toEqual([true, false]);
});

test('a failed run fails for all who wait, and the next one starts afresh', async () => {
  const fail = () => Promise.reject(new Error('broken'));
  await expect(latest('a', fail)).rejects.toThrow('broken');
  expect(await latest('a', async () => 1)).toBe(1);
});

describe('what nobody asked for by hand', () => {
  let ends: ((answer: string) => void)[];
  const read = (question?: string) =>
    latest('day', () => new Promise<string>((resolve) => ends.push(resolve)), question);
  const answer = async (text: string) => {
    ends.at(-1)?.(text);
    await new Promise(setImmediate);
  };
  beforeEach(() => {
    ends = [];
  });

  test('lets every answer count, whoever has asked for it, and is read once more for all changes meanwhile', async () => {
    const heard: string[] = [];
    const hear = (text: string) => heard.push(text);
    void read().then(hear);
    for (let change = 0; change < 3; change += 1) void unasked(read).then(hear);
    await answer('1');
    expect([heard, ends.length]).toEqual([['1'], 2]);
    void unasked(read).then(hear);
    await answer('2');
    expect([heard, ends.length]).toEqual([['1', '2', '2', '2'], 3]);
    await answer('3');
    expect([heard.at(-1), ends.length]).toEqual(['3', 3]);
  });

  test('holds up neither the user nor another question, and ends with the session', async () => {
    const first = unasked(read);
    const next = unasked(read);
    const asked = read();
    expect(ends).toHaveLength(2);
    await answer('now');
    expect(await Promise.all([first, next, asked])).toEqual(['now', 'now', 'now']);
    expect(ends).toHaveLength(2);

    void unasked(() => read('today'));
    const tomorrow = unasked(() => read('tomorrow'));
    const news = unasked(() => read('tomorrow'));
    expect(ends).toHaveLength(4);
    emptySession();
    await answer('late');
    expect([await tomorrow, await news, ends.length]).toEqual(['late', 'late', 4]);
  });
});

test('what waits for its turn when its user signs out is never done', async () => {
  const done: string[] = [];
  const { run, end } = held<void>();
  const first = inTurn('tickets', 'move', run);
  const waiting = inTurn('tickets', 'pay', async () => done.push('pay'));
  emptySession();
  const next = inTurn('tickets', 'hold', async () => done.push('hold'));
  end();
  await Promise.all([first, waiting, next]);
  expect(done).toEqual(['hold']);
});

test('what is under way is done once for all who ask, and anew for who asks later', async () => {
  let runs = 0;
  const run = async () => (runs += 1);
  expect(await Promise.all([shared('a', run), shared('a', run), shared('b', run)])).toEqual([1, 1, 2]);
  expect(await shared('a', run)).toBe(3);
});

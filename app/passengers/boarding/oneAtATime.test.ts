/*
 * Checks with fake timers when a scan is taken, refused or overtaken. `door` stands in for look-up
 * and dialog with promises that `answer` resolves by name, and `done` records how far each scan
 * has come.
 */
import { oneAtATime } from './oneAtATime';

/** Scans whose look-ups and dialogs end when the test says. */
function door() {
  const done: string[] = [];
  const answers = new Map<string, () => void>();
  const until = (name: string) => new Promise<void>((resolve) => answers.set(name, resolve));
  const scan = oneAtATime(async (text, isOvertaken) => {
    done.push(`asks ${text}`);
    await until(text);
    if (isOvertaken()) return;
    done.push(`shows ${text}`);
    await until(`${text} closed`);
  });
  // Advancing by 0 ms lets the waiting promise callbacks run before the test goes on.
  const answer = async (name: string) => {
    answers.get(name)?.();
    await jest.advanceTimersByTimeAsync(0);
  };
  return { done, scan, answer };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the next scan counts when the last dialog has closed, however long that takes', async () => {
  const { done, scan, answer } = door();
  scan('A');
  // A is the ticket still before the camera: accepted, but not looked up again.
  expect([scan('A'), scan('B')]).toEqual([true, false]);
  await answer('A');
  await jest.advanceTimersByTimeAsync(10_000);
  expect(scan('B')).toBe(false);
  await answer('A closed');
  scan('C');
  expect(done).toEqual(['asks A', 'shows A', 'asks C']);
});

test('a scan that is looked up for too long gives way, and its late answer is dropped', async () => {
  const { done, scan, answer } = door();
  scan('A');
  // Exactly the patience, so B may take over. A's late answer must not release B's lock, which is
  // why C is refused.
  await jest.advanceTimersByTimeAsync(2500);
  scan('B');
  await answer('A');
  scan('C');
  await answer('B');
  expect(done).toEqual(['asks A', 'asks B', 'shows B']);
});

import { addressAt, emptyTrail, step, visit } from './trail';

const walk = (...pages: string[]) => pages.reduce(visit, emptyTrail);

test('a page opened after a step back takes the place of those that came later; a reload adds none', () => {
  const back = step(walk('a', 'b', 'b', 'c'), -1);
  expect([addressAt(back, -1), addressAt(back), addressAt(back, 1)]).toEqual(['a', 'b', 'c']);
  const on = visit(back, 'd');
  expect([addressAt(on, -1), addressAt(on), addressAt(on, 1)]).toEqual(['b', 'd', '']);
});

test('nothing leads before the first page or to one whose address is hidden', () => {
  expect(step(walk('a'), -1)).toEqual(walk('a'));
  const hidden = walk('a', '', 'b');
  expect(step(hidden, -1)).toBe(hidden);
});

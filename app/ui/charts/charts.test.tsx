import { render } from '@testing-library/react-native';
import { longBars } from './Bars';
import { KWBPieChart, slicesOf } from './KWBPieChart';
import { labelAngles } from './LabelledRing';
import { outlinesOf } from './Stacks';
import { turnOf } from './turn';

test('one value of all is a whole turn and not an empty arc', () => {
  const [whole = ''] = slicesOf([100, 0], 60, 0.75);
  expect(whole.match(/A60,60/g)).toHaveLength(2);
  expect(whole.match(/A45,45/g)).toHaveLength(2);
});

test('slices run clockwise from the top', () => {
  const [first = '', second = ''] = slicesOf([3, 1], 60);
  expect(first).toMatch(/^M0,-60A60,60,0,1,1,-60,/);
  expect(second).toMatch(/^M-60,.*A60,60,0,0,1,.*,-60/);
});

test.each([
  [[0, 0], 2, 0],
  [[1, -1], 2, 0],
  [[1, 2, 3], 2, 0],
  [[1, 2], 2, 1.2],
])('nothing is drawn for %j', (series, colors, coverRadius) => {
  const sliceColor = Array<string>(colors).fill('#000000');
  const chart = render(
    <KWBPieChart widthAndHeight={120} series={series} sliceColor={sliceColor} coverRadius={coverRadius} />,
  );
  expect(chart.toJSON()).toBeNull();
});

test.each([
  // bars, how many labels stand inside
  [[100, 10, 10], 1],
  [[10, 10], 2],
  [[0, 0], 0],
])('of the bars %j %i hold their label', (values, count) => {
  expect(longBars(values.map((value) => ({ name: '', label: '', value }))).size).toBe(count);
});

test('labels beside thin slices, wherever these lie, keep apart', () => {
  for (const values of [[96, 1, 1, 1, 1], [1, 1, 1, 96, 1], [50, 48, 1, 1], [0, 0, 0], [7]]) {
    const angles = labelAngles(values);
    const gaps = angles.map((angle, index) => (angles[index + 1] ?? (angles[0] ?? 0) + 2 * Math.PI) - angle);
    expect(Math.min(...gaps)).toBeGreaterThan(0.39);
  }
});

test('names below bars stand up as they become many, never on their heads, and then some are left out', () => {
  const turns = [1, 8, 9, 40].map((count) => turnOf(count, 340));
  expect(turns.map(({ angle }) => Math.round(angle))).toEqual([10, 81, 90, 90]);
  expect(turns.map(({ step }) => step)).toEqual([1, 1, 1, 2]);
});

test('the parts of a bar stand on one another, the highest bar fills the height', () => {
  const stacks = [
    { name: '', values: [3, 1] },
    { name: '', values: [0, 2] },
  ];
  expect(outlinesOf(stacks)).toEqual(['M0.15,0.25h0.7v0.75h-0.7z', 'M0.15,0h0.7v0.25h-0.7zM1.15,0.5h0.7v0.5h-0.7z']);
});

import { render } from '@testing-library/react-native';
import { KWBPieChart, slicesOf } from './KWBPieChart';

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
  const chart = render(<KWBPieChart widthAndHeight={120} {...{ series, sliceColor, coverRadius }} />);
  expect(chart.toJSON()).toBeNull();
});

import { LocationUtil } from './location';

test.each([
  ['10.77,106.70,1200', 10.78, true],
  ['10.77,106.70,1000', 10.78, false],
  ['20,100,5;10.77,106.70,1200', 10.78, true],
  ['10.77,106.70,far', 10.77, false],
  ['20,100,5;', 10.78, false],
  ['', 10.78, true],
  ['20,100,5', 0, true],
])('the circles %s hold latitude %f: %s', (query, latitude, isInside) => {
  expect(LocationUtil.segmentWithLocation(query, latitude, 106.7)).toBe(isInside);
});

test('a degree of latitude is 111 kilometres long', () => {
  expect(LocationUtil.getDistance(10, 106, 11, 106)).toBeCloseTo(111_319.49, 2);
});

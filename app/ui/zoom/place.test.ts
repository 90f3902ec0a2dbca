/*
 * Checks the arithmetic of the zoom with plain numbers, without rendering: the limits of scale and
 * offset, and that neither the end of a pan nor a zoom makes the picture jump.
 */
import { panned, settledAcross, settledDown, settledScale, shiftOf, zoomed } from './place';

test.each([
  [1.3, 1],
  [0.1, 0.2],
  [0.5, 0.5],
])('fingers that let go at %d leave it at %d', (scale, expected) => {
  expect(settledScale(scale, { least: 0.2, most: 1 })).toBe(expected);
});

test('a pan that ends leaves the picture where it is, and a later zoom takes it along', () => {
  // At scale 0.5 a pan of 100 becomes an offset of 200 canvas units, which shows as 100 now and as
  // 200 at scale 1.
  const offset = panned(0.5, 0, 100);
  expect(shiftOf(0.5, offset, 0)).toBe(shiftOf(0.5, 0, 100));
  expect(shiftOf(1, offset, 0)).toBe(200);
});

test('a zoom leaves the spot between the fingers where it is', () => {
  const [offset, focus] = [-40, 150];
  const spot = (focus - shiftOf(0.5, offset, 0)) / 0.5;
  expect(spot * 0.8 + shiftOf(0.8, zoomed(offset, 0.5, 0.8, focus), 0)).toBeCloseTo(focus);
});

// At scale 0.5 a view of 400 shows 800 of the 1000 units. The hidden 200 allow 100 to either side
// across, but 200 in one direction down.
test.each([
  ['beyond its edge it comes back', 900, 1, 300, 0],
  ['zoomed out there is less room', -900, 0.5, -100, -200],
  ['smaller than the view it stays where it begins', -50, 0.25, 0, 0],
  ['within the edges it stays', -120, 1, -120, -120],
])('%s', (_, offset, scale, across, down) => {
  expect(settledAcross(offset, scale, 1000, 400)).toBeCloseTo(across);
  expect(settledDown(offset, scale, 1000, 400)).toBeCloseTo(down);
});

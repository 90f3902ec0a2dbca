import { encode } from 'jpeg-js';
import { dotsOf } from './dots';

test.each([
  ['green', [39, 174, 96], true],
  ['red', [235, 87, 87], true],
  ['yellow', [255, 220, 60], false],
  ['light grey', [210, 210, 210], false],
] as const)('a logo in %s comes out as dark as it looks', (_name, colour, isBlack) => {
  const [width, height] = [16, 16];
  const data = Buffer.from(Array.from({ length: width * height }, () => [...colour, 255]).flat());
  const picture = encode({ width, height, data }, 90).data.toString('base64');
  for (const size of [16, 8]) {
    expect(dotsOf(picture, size, size).data.every((byte) => byte === (isBlack ? 0xff : 0))).toBe(true);
  }
});

import { KWBNative } from '.';

/** The beginning of a picture of 384 x 77 pixels; what comes behind its frame does not count. */
const tables = [0xff, 0xe0, 0, 4, 0xff, 0xc0, 0xff, 0xc4, 0, 3, 1];
const frame = [0xff, 0xc2, 0, 17, 8, 0, 77, 384 >> 8, 384 & 255];

test.each([
  ['with its tables first', [0xff, 0xd8, ...tables, ...frame], [384, 77]],
  ['cut off before its frame', [0xff, 0xd8, ...tables], [0, 0]],
  ['cut off within a table', [0xff, 0xd8, 0xff, 0xe0], [0, 0]],
  ['that is none', [1, 2, 3], [0, 0]],
])('a captured picture %s is measured', (_title, bytes, size) => {
  const done = jest.fn();
  KWBNative.getSize(Buffer.from(bytes).toString('base64'), done);
  expect(done).toHaveBeenCalledWith(...size);
});

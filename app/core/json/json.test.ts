import { JsonUtil } from '.';

test.each([
  ['{"a":[1]}', { a: [1] }],
  ['5', 5],
  ['null', null],
  ['{bad', null],
  ['', null],
  [undefined, null],
])('%s is read', (text, value) => {
  expect(JsonUtil.parseJsonString(text)).toEqual(value);
});

test.each([
  ['a list with gaps', [{ id: 1 }, null, 'x', { id: 2 }], [{ id: 1 }, { id: 2 }]],
  ['its text', '[{"id":1},null]', [{ id: 1 }]],
  ['{} for no list', {}, []],
  ['null', null, []],
  ['a broken text', '[{', []],
])('the records of %s', (_what, value, records) => {
  expect(JsonUtil.recordsIn(value)).toEqual(records);
});

test('screen parameters and cookies', () => {
  expect(JsonUtil.buildDefaultParam()).toBe('');
  expect(JsonUtil.buildDefaultParam({ id: 1 })).toBe('{"id":1}');
  expect(JsonUtil.jsonCookieToCookieString({ a: { value: '1' }, b: { value: '2' } })).toBe('a=1; b=2; ');
});

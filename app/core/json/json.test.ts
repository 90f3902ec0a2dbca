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

test('screen parameters and cookies', () => {
  expect(JsonUtil.buildDefaultParam()).toBe('');
  expect(JsonUtil.buildDefaultParam({ id: 1 })).toBe('{"id":1}');
  expect(JsonUtil.jsonCookieToCookieString({ a: { value: '1' }, b: { value: '2' } })).toBe('a=1; b=2; ');
});

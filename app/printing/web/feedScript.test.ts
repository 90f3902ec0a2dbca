/*
 * Checks the injected feeding script by running it in a separate context with a stubbed window and
 * document. Whatever the script posts, to the page or to the app, lands in one list in order,
 * which the tests then compare.
 */
import { runInNewContext } from 'node:vm';

import { feedScript } from './feedScript';

jest.mock('@/core/settings', () => ({ AppEnvironment: { PRINT_PAGE_URL: 'https://print.example/page' } }));

/** What a page of an address hears when the app feeds it. */
function heardBy(origin: string, message: object, userscript = '') {
  const heard: unknown[] = [];
  const window = {
    location: { origin },
    postMessage: (data: unknown) => heard.push(data),
    ReactNativeWebView: { postMessage: (text: string) => heard.push(text) },
  };
  const document = { documentElement: { scrollHeight: 1200 } };
  // The stubbed timer calls its function at once, so the tests need no waiting and an error inside
  // the timer surfaces from run itself.
  const run = () =>
    runInNewContext(feedScript({ message, userscript }), { window, document, setTimeout: (f: () => void) => f() });
  return { heard, run };
}

test('the page gets its tickets letter by letter, and tells its height', () => {
  const message = { tickets: [{ name: `O'Neil </script> "Ba" \u2028` }] };
  const { heard, run } = heardBy('https://print.example', message);
  run();
  // Compared as text, because objects made in the other context have other prototypes.
  expect(JSON.stringify(heard)).toBe(JSON.stringify([message, '1200']));
  expect(feedScript({ message, userscript: '' })).not.toMatch(/<\/script>|\u2028/);
});

// A different scheme, an added port, a longer host name and an opaque origin must each fail the
// exact comparison.
test.each(['http://print.example', 'https://print.example:8443', 'https://print.example.evil.example', 'null'])(
  'a page of %s gets nothing',
  (origin) => {
    const { heard, run } = heardBy(origin, { tickets: [1] });
    run();
    expect(heard).toEqual([]);
  },
);

test("a user's script that fails does not cut the paper off", () => {
  const { heard, run } = heardBy('https://print.example', {}, 'missing.call()');
  // The error is not swallowed; the height is told in the finally block before it gets out.
  expect(run).toThrow();
  expect(heard.at(-1)).toBe('1200');
});

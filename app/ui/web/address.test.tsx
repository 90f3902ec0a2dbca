import { origin } from '@/core/testing/services';
import { AppSession } from '@/core/session';
import { isClosing, isPdf, redirectOf, requestOf, withoutTokens } from './address';

const lookalike = origin.replace('127.0.0.1', '127.0.0.1.evil.example');

beforeEach(() => {
  Object.assign(AppSession, { userToken: 'ab+c', userRefresh: 'r1' });
});

test.each([
  ['a page', { uri: 'https://guide.example/a' }, 'https://guide.example/a'],
  ['a configured service', { uri: `${origin}/report`, isToken: true }, `${origin}/report?token=ab+c`],
  ['one with a query', { uri: `${origin}/report?a=1`, isToken: true }, `${origin}/report?a=1?token=ab+c`],
  ['a stranger', { uri: 'https://guide.example/a', isToken: true }, 'https://guide.example/a'],
  ['a name that begins like ours', { uri: lookalike, isToken: true }, `${lookalike}/`],
  ['our name as a user', { uri: `${origin}@evil.example`, isToken: true }, `${origin}@evil.example/`],
  [
    'a name that a web view would read otherwise',
    { uri: `${origin}\\@evil.example`, isToken: true },
    `${origin}/@evil.example?token=ab+c`,
  ],
  ['a script', { uri: 'javascript:alert(1)' }, undefined],
  ['a file', { uri: 'file:///etc/hosts' }, undefined],
  ['nothing: the page that the settings name', {}, `${origin}/pages/home`],
])('%s', (_what, options, uri) => {
  expect(requestOf(options)?.uri).toBe(uri);
});

test.each([
  ['https://a.example/?token=ab+c', 'https://a.example/'],
  ['https://a.example/?b=1?token=ab+c', 'https://a.example/?b=1'],
  ['https://a.example/?token=ab%2Bc&b=1', 'https://a.example/?b=1'],
  ['https://a.example/?b=1&token=ab%2Bc#end', 'https://a.example/?b=1#end'],
  ['https://a.example/?access_token=ab%2Bc&refresh_token=r1&b=1', 'https://a.example/?b=1'],
  ['https://a.example/?token=other', 'https://a.example/?token=other'],
  [`${origin}/admin?hash=aGFzaA%3D%3D`, `${origin}/admin`],
  ['https://a.example/?hash=1', 'https://a.example/?hash=1'],
])("others see %s without the user's tokens", (address, shown) => {
  expect(withoutTokens(address)).toBe(shown);
});

test('the page after a sign-in gives way to the wanted part of the site', () => {
  const options = { suffix: '/?t=', subdomain: '/reports' };
  expect(redirectOf('https://admin.example/?t=1/?t=2', options)).toBe('https://admin.example/reports');
  expect(redirectOf('https://admin.example/login', options)).toBeUndefined();
  expect(redirectOf('https://admin.example/?t=1', { suffix: '/?t=' })).toBeUndefined();
  expect(
    redirectOf('https://admin.example/?t=1', { suffix: 'https', subdomain: 'javascript:alert(1)' }),
  ).toBeUndefined();
});

test('documents and pages that close the screen are known by their address', () => {
  expect([isPdf('https://a.example/b.pdf'), isPdf('https://a.example/b.pdf?token=1')]).toEqual([true, false]);
  expect([isClosing('https://a.example/close?ok=1'), isClosing('https://a.example/open')]).toEqual([true, false]);
});

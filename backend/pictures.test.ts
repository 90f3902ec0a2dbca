/*
 * Fetches pictures from a running backend and checks by content type that each arrives as PNG,
 * then that a push sample links to a page on the backend's own address.
 */
import { startBackend, type Backend } from './server';
import { client } from './testing/client';

let backend: Backend;
beforeAll(async () => void (backend = await startBackend()));
afterAll(() => backend.close());

test('a phone can draw each picture, and open the page that a notice names', async () => {
  const { url } = backend;
  const addresses = ['/pages/photos/bus.png', '/sheets/d/banner-2', '/files/production/slx/default_bg.png'];
  const answers = await Promise.all([...addresses, '/pages/photos/none.png'].map((address) => fetch(url + address)));
  // Promise.all keeps the order of the addresses, so the unknown name, fetched last, meets the
  // JSON expectation.
  expect(answers.map(({ headers }) => headers.get('content-type'))).toEqual([
    ...addresses.map(() => 'image/png'),
    expect.stringContaining('json'),
  ]);
  const { at } = await client(url)('GET', '/control/push-samples');
  expect(at('new_feature.about.link')).toBe(`${url}/pages/banners/2`);
});

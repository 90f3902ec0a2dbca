import { links } from './index.web';

test.each([
  ['https://example.com/a?b=1', 'tab'],
  ['tel:0909123123', 'program'],
  ['javascript:alert(document.cookie)', undefined],
  ['data:text/html,<script>alert(1)</script>', undefined],
  ['Trang chủ', undefined],
])('%s opens in: %s', async (url, place) => {
  const opened: string[] = [];
  const page = { open: () => opened.push('tab') && {}, location: { assign: () => opened.push('program') } };
  Object.assign(globalThis, { window: page });
  expect(await links.open(url)).toBe(place !== undefined);
  expect(opened).toEqual(place ? [place] : []);
});

/*
 * Checks how shared links become picture addresses and how answers of the spreadsheet become
 * banners. Settings and fetch are replaced, so the addresses are predictable and no request goes
 * out.
 */
import { readBanners, rewriteGoogleDriveImageUrl } from './readBanners';

// The range holds a space, an accent, quotes and an exclamation mark, to show which of them are
// encoded.
jest.mock('@/core/settings', () => ({
  ...jest.requireActual<object>('@/core/settings'),
  bannerSheet: {
    address: 'https://sheets',
    document: 'doc',
    range: "'Danh sách banner'!A2",
    key: 'k',
    pictures: 'https://p',
  },
}));

// In the second case the file reaches up to the last "/view", not the first.
test.each([
  ['https://files/file/d/1aB-_9/view?usp=sharing', 'https://p/d/1aB-_9'],
  ['https://files/file/d/a/view/b/view', 'https://p/d/a/view/b'],
  ['https://files/picture.png', ''],
  [undefined, ''],
])('the link %s leads to the picture "%s"', (link, picture) => expect(rewriteGoogleDriveImageUrl(link)).toBe(picture));

/**
 * Fills the cells at 3 and 5, where the reader looks for picture and page.
 */
const row = (picture: string, page?: string) => ['', '', '', picture && `/file/d/${picture}/view`, '', page];

test.each([
  [
    'rows',
    200,
    { values: [row('1', 'a'), row('2', 'b'), row('', 'c'), row('4')] },
    ['https://p/d/2 b', 'https://p/d/4 '],
  ],
  ['a refusal', 403, { error: { code: 403 } }, []],
  ['a page of something else', 502, '<html>', undefined],
])('%s from the spreadsheet', async (_title, status, body, banners) => {
  // The text body goes out as it is, so that parsing it as JSON fails.
  const text = typeof body === 'string' ? body : JSON.stringify(body);
  const fetched = jest
    .spyOn(globalThis, 'fetch')
    .mockResolvedValue({ status, ok: status === 200, text: async () => text } as Response);
  const reply = await readBanners();
  // Row 1 is dropped for being first and row 3 for having no picture. Row 4 has no page, which
  // leaves the blank at the end of its text.
  expect(reply.ok ? reply.data.map(({ picture, page = '' }) => `${picture} ${page}`) : undefined).toEqual(banners);
  expect(fetched.mock.lastCall?.[0]).toBe(
    "https://sheets/v4/spreadsheets/doc/values/'Danh%20s%C3%A1ch%20banner'!A2?key=k",
  );
});

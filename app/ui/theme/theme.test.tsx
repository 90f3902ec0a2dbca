import { darkTheme, helpers, hexToRGBA, isFaint, lightTheme } from '.';

test('only "dark" is dark; any other scheme, or none, is light', () => {
  const schemes = ['dark', 'light', '', undefined];
  expect(schemes.map((scheme) => helpers('text', scheme).color)).toEqual(['#FAFAFC', '#1D1D1D', '#1D1D1D', '#1D1D1D']);
  expect(Object.keys(darkTheme)).toEqual(Object.keys(lightTheme));
});

test('a colour with an opacity', () => {
  expect([hexToRGBA('#0061C5'), hexToRGBA('#0061C5', 0.2)]).toEqual(['rgba(0, 97, 197, 1)', 'rgba(0, 97, 197, 0.2)']);
});

test('what can be touched, cancels or is still due can be read in both schemes', () => {
  for (const { elements } of [lightTheme, darkTheme]) {
    const { background, link, danger } = elements.colors;
    expect([link, danger].filter((ink) => isFaint(ink, background))).toEqual([]);
  }
});

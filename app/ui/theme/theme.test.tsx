import { blend, darkTheme, helpers, hexToRGBA, isFaint, lightTheme, LOCKED } from '.';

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

test('what cannot be pressed or changed now can still be read', () => {
  for (const { elements } of [lightTheme, darkTheme]) {
    const { background, hide, grey0 } = elements.colors;
    const title = elements.button.disabledTitle.color;
    expect([background, hide].filter((ground) => isFaint(title, ground, true))).toEqual([]);
    expect(isFaint(blend(grey0, background, LOCKED), background)).toBe(false);
  }
});

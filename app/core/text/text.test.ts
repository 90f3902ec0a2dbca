/*
 * Checks the text helpers through the folder's index, mostly with tables of input and expected
 * result. The cases sit at the edges: decomposed accents, characters of several code units, blank
 * input and lengths just short of a limit.
 */
import {
  capitalizeFirstLetter,
  cutText,
  indexesOf,
  isSecure,
  listSearch,
  phoneDigits,
  readKeyword,
  removeAlias,
  ValidateUtil,
} from '.';

// The decomposed "Đà Nẵng" loses its combining marks, while "Đ" has no decomposition and needs the
// table. The emoji's two halves both lie beyond the table, so the blanks on either side of it
// remain.
test.each([
  ['Nguyễn Văn Đức', 'Nguyen Van Duc'],
  ['Đà Nẵng'.normalize('NFD'), 'Da Nang'],
  ['Bến xe 😀 (Ω) số 1', 'Ben xe  () so 1'],
  [undefined, ''],
])('removeAlias(%s)', (text, folded) => {
  expect(removeAlias(text)).toBe(folded);
});

test('customer data is covered character by character', () => {
  expect(isSecure('0901234567', false)).toBe('**********');
  // The emoji is two code units but gets one star, because the pattern has the `u` flag.
  expect(isSecure('Ý 😀', false)).toBe('***');
  expect(isSecure('0901234567', true)).toBe('0901234567');
  expect(capitalizeFirstLetter('đà lạt')).toBe('Đà lạt');
  expect(indexesOf('a|b|c', /\|/g)).toEqual([1, 3]);
});

describe('listSearch', () => {
  const vehicles = [
    { license: '51B-123.45', brand: 'Thaco' },
    { license: '29A-678.90', brand: 'Đại Phát' },
    { license: '(B) 43C', brand: '' },
  ];
  const search = listSearch(
    vehicles,
    (vehicle) => vehicle.license,
    (vehicle) => vehicle.brand,
  );
  // Looking up positions by identity works because the search returns the very records it was
  // given.
  const found = (keyword: string) => search(keyword).map((vehicle) => vehicles.indexOf(vehicle));

  // "Ω" folds to nothing and so returns the whole list. "b" finds nothing: a single letter must
  // open the plate or the brand, and "(B) 43C" opens with a bracket. "51b123" matches the compact
  // form "51b12345".
  test.each([
    ['', [0, 1, 2]],
    ['Ω', [0, 1, 2]],
    ['5', [0]],
    ['b', []],
    ['Đ', [1]],
    ['b-1', [0]],
    ['51b123', [0]],
    ['ĐẠI', [1]],
    ['thaco29', []],
    ['4551', []],
  ])('"%s"', (keyword, expected) => {
    expect(found(keyword)).toEqual(expected);
  });

  test('a letter and its accent typed as two signs are one letter', () => {
    const areas = ['Ân Thi', 'Đà Nẵng'];
    const byName = listSearch(areas, (area) => area);
    // Two code units become one under NFC, so the start rule applies; otherwise "Đà Nẵng" would be
    // found as well, for the "a" inside it.
    expect(byName('à'.normalize('NFD'))).toEqual(['Ân Thi']);
    expect(byName('đà'.normalize('NFD'))).toEqual(['Đà Nẵng']);
  });
});

// "+" alone holds no digit and is therefore a name. The number with +84 becomes 0084903123456
// first, and then its prefix gives way to 0.
test.each([
  ['0903 123.456', 'phone', '0903123456'],
  ['(+84) 903-123-456 ', 'phone', '0903123456'],
  ['12E345', 'code', '12E345'],
  [' v10001', 'code', 'v10001'],
  ['Lan 2', 'name', 'Lan 2'],
  ['Đức', 'name', 'Đức'],
  ['+', 'name', '+'],
  ['  ', undefined, undefined],
])('the keyword "%s" is a %s', (typed, kind, text) => {
  expect(readKeyword(typed)).toEqual(kind && { kind, text });
});

// "84903" keeps its 84, since too few digits follow for a country code; +855 only has its plus
// turned into 00.
test.each([
  ['0903.123-456', '0903123456'],
  ['+84 903 123 456', '0903123456'],
  ['(+84) 0903 123 456', '0903123456'],
  ['0084 28 3899 1235', '02838991235'],
  ['84903', '84903'],
  ['+855 12 345 678', '0085512345678'],
])('the phone number "%s" is kept as %s', (typed, kept) => {
  expect(phoneDigits(typed)).toBe(kept);
});

test.each<[keyof typeof ValidateUtil, string, boolean]>([
  ['validateUsername', ' ab ', false],
  ['validateFirstCharacterUsername', '1ab', false],
  ['validateRequireUsername', 'an_01', true],
  ['validateRequireUsername', 'an 01', false],
  ['validateRequireUsername', '', false],
  ['validatePassword', 'Abcdefg1', true],
  ['validatePassword', 'Abcdef1', false],
  ['validatePassword', ' Abcdef1 ', false],
  ['validatePassword', 'abcdefg1', false],
  ['validatePhoneNumber', '0901234567', true],
  ['validatePhoneNumber', '+84901234567', true],
  ['validatePhoneNumber', '090 123 4567', false],
  ['validatePhoneNumber', '090123456', false],
  ['validateTitle', '  ', false],
  ['validateEmail', 'an.nguyen@ben-xe.vn', true],
  ['validateEmail', '.an@ben-xe.vn', false],
  ['validateEmail', 'an@ben-xe.v', false],
  ['validateVehicleManagement', '  ', true],
  ['validateVehicleManagement', 'xe 1', false],
])('%s("%s") is %s', (rule, text, expected) => {
  expect(ValidateUtil[rule](text, text)).toBe(expected);
});

// The cut moves back until it stands between whole characters. In the family picture, 11 falls
// within the second person, and the joiner before that leads on to 7, where the picture starts. In
// the flag, 5 lies between its two letters and goes back to 3.
test.each([
  ['Xe sạch', 7, 'Xe sạch'],
  ['Xe sạch', 4, 'Xe s'],
  ['Tốt 😀!', 5, 'Tốt '],
  ['Tốt 👍🏽!', 6, 'Tốt '],
  ['Cả nhà 👨‍👩‍👧 vui', 11, 'Cả nhà '],
  ['e\u0301e\u0301', 3, 'e\u0301'],
  ['Đi 🇻🇳', 5, 'Đi '],
])('%s cut after %i characters is "%s"', (text, longest, cut) => {
  expect(cutText(text, longest)).toBe(cut);
});

import { holds } from './conditions';
import { popupToShow } from '.';

test.each([
  ['companyId == 5', true],
  ['"companyId" === "5"', true],
  ['companyId != 5', false],
  ['[7, 5].includes(companyId)', true],
  ['[7, 55].indexOf(companyId) > -1', false],
  ['companyId in ["5"]', true],
  ['companyId > 3 && !(companyId >= 9 || companyId == 4)', true],
  ['not companyId == 5 or false', false],
  ['companyId == 4 || companyId == 5 && true', true],
  // Nothing that is more than a condition can be read.
  ['companyId = 5', false],
  ['companyId == 5; alert(1)', false],
  ['fetch("//x")', false],
  ['companyId.constructor("return 1")()', false],
  ['companyId == 5)', false],
  ['(', false],
  ['', false],
])('the condition %s', (condition, expected) => {
  expect(holds(condition, { companyId: '5' })).toBe(expected);
});

test('the first picture that is due shows', () => {
  const now = new Date(2024, 4, 10).getTime();
  const entry = {
    key: 'a',
    uri: 'x',
    buttons: [],
    screen: 'TripDiagram',
    begin: '2024-05-10',
    end: '2024-05-11',
    delta: 60,
  };
  const source = [
    null,
    { ...entry, key: 'seen' },
    { ...entry, screen: 'OperatorV2' },
    { ...entry, end: '2024-05-09' },
    { ...entry, formula: 'companyId = 5' },
    { ...entry, key: 'b', delta: undefined },
    entry,
  ];
  const stored = (until: string) => (key: string) =>
    key === 'seen' ? String(now / 1000 + 1) : key === 'b' ? until : undefined;
  const ask = { screen: 'TripDiagram', companyId: '5', now, storedUnder: stored('') };
  const once = popupToShow({ type: 'image', source }, ask);
  expect(once?.key).toBe('b');
  const next = popupToShow({ type: 'image', source }, { ...ask, storedUnder: stored(once?.until ?? '') });
  expect([next?.key, next?.until]).toEqual(['a', String(now / 1000 + 60)]);
  expect([null, 5, { type: 'video', source }].map((config) => popupToShow(config, ask))).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});

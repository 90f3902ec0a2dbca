import { closeGaps, gapsIn } from './lists';

const a = { id: 1 };
const b = { id: 2 };

test.each([
  ['among records', [a, null, b], [a, b]],
  ['of records alone', [null], []],
  ['at any depth', { data: { items: [{ stops: [null, a] }, null] } }, { data: { items: [{ stops: [a] }] } }],
  ['inside the records of a row', [['A01', { fares: [a, null] }]], [['A01', { fares: [a] }]]],
])('gaps %s close', (_where, answer, closed) => {
  expect(closeGaps(answer)).toEqual(closed);
});

test.each([
  ['fields', { data: null, name: null }],
  ['values', [1, null, 'two']],
  [
    'rows of values',
    {
      rows: [
        [null, 5],
        [null, null],
        ['A01', null],
      ],
    },
  ],
  ['places in a row, even of records', { seats: [[a, null, b]] }],
  ['lists beside rows', [['A01', 1], null]],
  ['a text', 'null'],
  ['nothing', null],
])('nulls that stand for %s stay', (_where, answer) => {
  expect(closeGaps(structuredClone(answer))).toEqual(answer);
});

test('a list still tells how many records it was sent without', () => {
  const answer = closeGaps({ full: [a, b], short: [null, a, null] });
  expect([gapsIn(answer.full), gapsIn(answer.short), gapsIn(undefined)]).toEqual([0, 2, 0]);
});

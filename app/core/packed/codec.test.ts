import { list, number, record, remembered, text } from '.';

const person = record('|', { id: [2, text], name: [3, text], age: [5, number] }, '0|0||||');
const crew = list('~', record('|', { role: [0, number], name: [1, text] }), '1');

test('reads fields by position and gives the empty value for what is not there', () => {
  expect(person.read('x|y|7|An|z|30')).toEqual({ id: '7', name: 'An', age: 30 });
  expect(person.read('x')).toEqual({ id: '', name: '', age: 0 });
  expect(person.read(undefined)).toEqual({ id: '', name: '', age: 0 });
});

test('what is no text reads like an empty one', () => {
  const odd = 7 as unknown as string;
  expect([person.read(odd), crew.read(odd), remembered((packed) => packed)(odd)]).toEqual([person.read(''), [], '']);
});

test('a new record has every field of the format', () => {
  expect(person.write({ id: '7', name: 'An', age: 0 })).toBe('0|0|7|An||0');
});

test('changing one field keeps unknown fields and the tail', () => {
  const stored = 'a|b|7|An|secret|05|more|';
  expect(person.write(person.read(stored), stored)).toBe(stored);
  expect(person.write({ name: 'Bình' }, stored)).toBe('a|b|7|Bình|secret|05|more|');
  expect(person.write({ age: 9 }, 'a')).toBe('a|||||9');
  expect(person.write(person.read('a|b||An||'), 'a|b||An||')).toBe('a|b||An||');
});

test('separators typed into a value do not shift the fields behind it', () => {
  const written = person.write({ name: 'A|B~C:D', age: 4 });
  expect(person.read(written)).toMatchObject({ name: 'A B C D', age: 4 });
});

test('lists stand behind their version', () => {
  const members = [
    { role: 2, name: 'An' },
    { role: 4, name: 'Bình' },
  ];
  expect(crew.write(members)).toBe('1~2|An~4|Bình');
  expect(crew.read('1~2|An~4|Bình')).toEqual(members);
  expect(crew.read('1')).toEqual([]);
  expect(crew.read('')).toEqual([]);
});

test('a format may nest another with its own separator', () => {
  const payment = record(':', { type: [0, number], name: [1, text], payer: [2, person] });
  const paid = payment.read('1:Office:0|0|7|An||30');
  expect(paid.payer).toEqual({ id: '7', name: 'An', age: 30 });
  expect(payment.write({ type: 6, name: 'Agent', payer: { id: '8', name: 'B:C', age: 1 } })).toBe(
    '6:Agent:0|0|8|B C||1',
  );
});

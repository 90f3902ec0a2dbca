/*
 * Sorts a reversed copy of a list written in the right order and expects that order back.
 */
import { sortByName } from '.';

test('names stand in Vietnamese order: numbers, letters with their own mark after the plain one, then the tones', () => {
  const sorted = [
    '29A',
    '51B',
    'an',
    'àn',
    'ạn',
    'Ăn',
    'Ân',
    'Bến Tre',
    'Dĩ An',
    'Duy',
    'Đà Nẵng',
    'Ea H',
    'On',
    'Ông',
    'Ơn',
  ];
  // The spread protects `sorted`, since reverse works in place and would turn the expected list
  // round too.
  expect(sortByName([...sorted].reverse(), (name) => name)).toEqual(sorted);
});

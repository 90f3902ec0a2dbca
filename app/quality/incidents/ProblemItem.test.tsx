/*
 * Checks that a mounted card folds its tickets again when it is given an incident with another
 * key, as a recycling list does, and that a press on a phone link hands the number to `onCall`.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { vi } from '@/core/texts/vi';
import type { Incident } from '@/domain/quality';
import { ProblemItem } from './ProblemItem';

/**
 * Five codes are more than a folded card shows: C3 still has a chip, D4 has none, and the
 * remaining two are counted as +2.
 */
const problem: Incident = {
  key: 'NX-1',
  type: '16514',
  path: 'Sai giờ',
  level: 3,
  routeId: '12',
  routeName: 'Sài Gòn - Đà Lạt',
  date: '2024-03-16',
  time: '07:00',
  mass: 'Xe đón trễ',
  ticketCode: 'A1,B2,C3,D4,E5',
  customerName: 'An',
  customerPhone: '0909123123',
};

/** Each code stands on its passenger's card, and on a chip while that is shown. */
const isOnChip = (code: string) => screen.getAllByText(code).length === 2;

test('a card that a list takes for another incident starts folded again', () => {
  const onCall = jest.fn();
  const { rerender } = render(<ProblemItem problem={problem} onCall={onCall} />);
  expect(['C3', 'D4'].map(isOnChip)).toEqual([true, false]);
  fireEvent.press(screen.getByText(vi.action_view_more));
  expect(isOnChip('D4')).toBe(true);

  rerender(<ProblemItem problem={{ ...problem, key: 'NX-2' }} onCall={onCall} />);
  expect(isOnChip('D4')).toBe(false);
  screen.getByText('+2');

  fireEvent.press(screen.getAllByRole('link')[0]!);
  expect(onCall).toHaveBeenCalledWith('0909123123');
});

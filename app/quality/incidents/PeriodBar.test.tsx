/*
 * Moves the observable clock by hand to check that a mounted bar offers the way forward once the
 * shown period is over, with no second render by its parent.
 */
import { act, render, screen } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { Clock } from '@/data/stores';
import { PeriodBar } from './PeriodBar';

const at = (date: string) => act(() => runInAction(() => (Clock.now = new Date(`${date}T12:00:00`).getTime())));
const wayForward = () => screen.queryByRole('button', { name: 'Kỳ 2 - 03.2024' });

test('the next half month opens at midnight, also on a page that stays open', () => {
  at('2024-03-15');
  render(<PeriodBar date="2024-03-10" onChange={jest.fn()} />);
  expect(wayForward()).toBeNull();
  at('2024-03-16');
  expect(wayForward()).toBeTruthy();
});

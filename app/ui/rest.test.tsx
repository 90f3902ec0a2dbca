/*
 * Checks the one-second rest of `Rest` with fake timers, reading through `useResting` whether a
 * touch would count.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Rest, useResting } from './rest';

const Decision = () => <Text>{useResting() ? 'rests' : 'ready'}</Text>;
const list = (of: string, isMoving = false) => (
  <Rest of={of} isMoving={isMoving}>
    <Decision />
  </Rest>
);

test('what decides takes no touch while the list moves, and for a second after it', () => {
  jest.useFakeTimers();
  const after = (wait: number) => {
    act(() => jest.advanceTimersByTime(wait));
    return screen.queryByText('ready') !== null;
  };
  render(list('1 2 3'));
  const seen = [after(0)];
  screen.rerender(list('1 2 3', true));
  seen.push(after(5000));
  screen.rerender(list('2 3'));
  seen.push(after(600));
  // This new arrangement comes 600 ms into the wait and starts it afresh: 900 ms later it still
  // rests, and 100 more complete the second.
  screen.rerender(list('3'));
  seen.push(after(900), after(100));
  expect(seen).toEqual([true, false, false, false, true]);
  jest.useRealTimers();
});

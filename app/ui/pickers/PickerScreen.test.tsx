/*
 * Runs the picker screen with three drivers and an extra last row, and checks which ids reach
 * `onDone`. The `Driver` component draws the header button itself, from what the screen hands to
 * `setOptions`, so tests can press it like any other text. Time is faked, and the helpers move it
 * on after typing or finishing.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { renderLayers } from '../overlay/renderLayers';
import type { Navigation } from '../screen/useScreen';
import { PickerScreen } from './PickerScreen';

const drivers = ['Đặng An', 'Bùi Bình', 'Bùi Chi'].map((name, index) => ({ id: index + 1, name }));
const nobody = { id: -1, name: 'Chưa gán tài xế' };
const [an] = drivers;

jest.useFakeTimers();
/**
 * Written by each `onDone` and not reset between tests, so a test should expect ids that the one
 * before did not leave.
 */
let done: number[] | undefined;

function Driver({ canChooseAll = false, isSingle = false }) {
  const [header, setHeader] = useState<{ headerRight?: (props: object) => React.ReactNode }>({});
  // Kept in state because the screen's effect depends on it: a new object at each render would set
  // the header again and render without end.
  const [navigation] = useState(() => ({ setOptions: setHeader }) as unknown as Navigation);
  return (
    <>
      {header.headerRight?.({})}
      <PickerScreen
        navigation={navigation}
        canChooseAll={canChooseAll}
        isSingle={isSingle}
        source={drivers}
        text="name"
        placeholder="Tìm kiếm tài xế"
        chosen={an ? [an] : []}
        last={nobody}
        onDone={(chosen) => {
          done = chosen.map(({ id }) => id);
        }}
      />
    </>
  );
}

const press = (text: string) => fireEvent.press(screen.getByText(text));
function search(keyword: string) {
  fireEvent.changeText(screen.getByPlaceholderText('Tìm kiếm tài xế'), keyword);
  // Lets timed work run inside `act`, so its updates are rendered before the test looks.
  act(() => void jest.advanceTimersByTime(100));
}
function finish(button: string) {
  press(button);
  act(() => void jest.advanceTimersByTime(1000));
  return done;
}

// The first driver is chosen at the start: the taps lead from [1] over [1, -1] and [1, -1, 2] to
// [-1, 2]. The screen stays mounted after finishing, so tapping both again empties the choice and
// the buttons go.
test('what is chosen comes back in the order of the taps, "not assigned" like any other', () => {
  renderLayers(<Driver />);
  press(nobody.name);
  press('Bùi Bình');
  press('Đặng An');
  expect(finish('Áp dụng')).toEqual([-1, 2]);
  expect(finish('Bỏ lọc')).toEqual([]);
  press(nobody.name);
  press('Bùi Bình');
  expect(screen.queryByText('Áp dụng')).toBeNull();
});

// Choosing all replaces the earlier choice: driver 1, hidden by the search, drops out, and -1 is
// not added. When the search leaves no driver, the last row goes too.
test('the search does not test "not assigned"; all that it has left can be chosen at once', () => {
  renderLayers(<Driver canChooseAll />);
  search('bùi');
  expect(screen.queryByText('Đặng An')).toBeNull();
  expect(screen.getByText(nobody.name)).toBeTruthy();
  press('Chọn tất cả');
  expect(finish('Áp dụng')).toEqual([2, 3]);
  search('xyz');
  expect(screen.queryByText(nobody.name)).toBeNull();
});

test('where one is wanted, a tap is the choice', () => {
  renderLayers(<Driver isSingle />);
  press('Bùi Chi');
  expect(done).toEqual([3]);
});

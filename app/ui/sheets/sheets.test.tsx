import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { EventTracker } from '@/core/tracking';
import { renderLayers } from '../overlay/renderLayers';
import { largestShare, sheetHeight } from './height';
import { KWBActionSheet, type ActionSheetHandle } from './KWBActionSheet';

jest.useFakeTimers();
const logged = jest.spyOn(EventTracker, 'logEvent');
const sheet = createRef<ActionSheetHandle>();
const tapBesides = () => fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }));
const finishMoving = () => act(() => jest.advanceTimersByTime(1000));

beforeEach(() => {
  logged.mockClear();
  renderLayers(<KWBActionSheet ref={sheet} />);
});

test('a row closes the sheet and then acts; the sheet reports itself gone last', () => {
  const order: string[] = [];
  const rows = [{ title: 'Gọi tài xế', tracking: 'call', onPress: () => order.push('call') }];
  const open = () => act(() => sheet.current?.show('Chọn', 'unused', rows, { onDismiss: () => order.push('gone') }));

  expect(screen.queryByText('Gọi tài xế')).toBeNull();
  open();
  expect(screen.queryByText('unused')).toBeNull();
  fireEvent.press(screen.getByText('Gọi tài xế'));
  expect(order).toEqual(['call']);
  finishMoving();
  expect(order).toEqual(['call', 'gone']);
  expect(screen.queryByText('Gọi tài xế')).toBeNull();
  expect(logged).toHaveBeenCalledWith('kwb_action_sheet', { action: 'click_button_call' });
});

test('only a sheet that may be cancelled closes by its backdrop and has a close button', () => {
  act(() => sheet.current?.show('Chọn', '', [], { cancelable: false }));
  tapBesides();
  finishMoving();
  expect(screen.getByText('Chọn')).toBeTruthy();
  expect(screen.queryAllByRole('button')).toHaveLength(0);

  act(() => sheet.current?.show('Chọn'));
  tapBesides();
  finishMoving();
  expect(screen.queryByText('Chọn')).toBeNull();
});

test('hiding a hidden sheet does nothing', () => {
  const after = jest.fn();
  act(() => sheet.current?.hide(after));
  finishMoving();
  expect(after).not.toHaveBeenCalled();
});

test.each([
  [{ width: 375, height: 667, isAndroid: false }, 4, 266],
  [{ width: 375, height: 667, isAndroid: false }, 5, 275],
  [{ width: 375, height: 667, isAndroid: false }, 8, 433.55],
  [{ width: 393, height: 851, isAndroid: true }, 8, 440],
  [{ width: 390, height: 844, isAndroid: false }, 10, 464.2],
])('on %j a sheet of %i rows is %d high', (window, rows, height) => {
  expect(sheetHeight(rows, 55, largestShare(window) * window.height)).toBeCloseTo(height);
});

import { act, fireEvent, screen } from '@testing-library/react-native';
import { DialogAlertHolder } from '@/core/dialogs';
import { endSession } from '@/core/session';
import { openLink } from '@/data/control';
import { renderLayers } from '../overlay/renderLayers';
import { DialogAlert } from './DialogAlert';

jest.useFakeTimers();
jest.mock('@/data/control', () => ({ openLink: jest.fn() }));
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
const { alert } = DialogAlertHolder;

beforeEach(() => {
  renderLayers(<DialogAlert />);
});

test('a button closes the dialog, and acts 300 ms later', () => {
  const signOut = jest.fn();
  act(() => alert('Đăng xuất', 'Chắc chứ?', [{ text: 'Không' }, { text: 'Có', onPress: signOut }, { text: 'Thừa' }]));
  expect(screen.queryByText('THỪA')).toBeNull();
  fireEvent.press(screen.getByText('CÓ'));
  expect(screen.queryByText('Đăng xuất')).toBeNull();
  wait(299);
  expect(signOut).not.toHaveBeenCalled();
  wait(1);
  expect(signOut).toHaveBeenCalledTimes(1);
});

test('a dialog that cannot be cancelled stays, and later ones wait for it', () => {
  const gone = jest.fn();
  act(() => alert('Hết phiên', '', [{ text: 'OK' }], { cancelable: false, onDismiss: gone }));
  act(() => alert('Tin mới'));
  fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }));
  act(() => DialogAlertHolder.leave());
  expect(screen.getByText('Hết phiên')).toBeTruthy();
  expect(screen.queryByText('Tin mới')).toBeNull();

  fireEvent.press(screen.getByText('OK'));
  expect(gone).toHaveBeenCalledTimes(1);
  wait(300);
  expect(screen.getByText('Tin mới')).toBeTruthy();
});

test('what waited for the end of the session is not shown to whoever signs in next', () => {
  act(() => alert('Hết phiên', '', [{ text: 'OK', onPress: endSession }], { cancelable: false }));
  act(() => alert('Tin của công ty'));
  fireEvent.press(screen.getByText('OK'));
  wait(600);
  expect(screen.queryByText('Tin của công ty')).toBeNull();
});

test('any other dialog gives way to the next, whose dismissal alone is reported', () => {
  const [first, second] = [jest.fn(), jest.fn()];
  act(() => alert('Một', '', [], { onDismiss: first }));
  act(() => alert('Hai', '', [], { onDismiss: second }));
  expect(screen.queryByText('Một')).toBeNull();
  act(() => DialogAlertHolder.dismiss());
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);
});

test('a link of the text is opened once the dialog has gone', () => {
  act(() => alert('', '', [], { html: '<p>Xem <a href="app_config_web~{&quot;a&quot;:1}~">tại đây</a></p>' }));
  fireEvent.press(screen.getByText('tại đây'));
  expect(screen.queryByText('tại đây')).toBeNull();
  expect(openLink).not.toHaveBeenCalled();
  wait(300);
  expect(openLink).toHaveBeenCalledWith('app_config_web~{"a":1}~');
});

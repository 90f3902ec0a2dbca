import { act, render, screen } from '@testing-library/react-native';
import { push } from '@/platform/push';
import { endSession, keyStore } from '@/core/session';
import { events } from '@/data/events';
import { MenuIconTab, NotificationIconTab, OverallIconTab } from '.';

const marks = () => screen.queryAllByTestId('tab-mark').length;
/** The tab bar draws every icon twice. */
const draw = (Icon: typeof OverallIconTab) =>
  render(
    <>
      <Icon color="red" />
      <Icon color="grey" />
    </>,
  );

test.each([
  [0, undefined],
  [1, '1'],
  [99, '99'],
  [100, '99+'],
])('%d unseen notices stand beside the bell as %s, and on the icon of the app', (count, text) => {
  const setBadge = jest.spyOn(push, 'setBadge');
  draw(NotificationIconTab);
  act(() => events.emit('SYNC_UNSEEN_NOTIFICATION', { count }));
  expect([marks(), screen.queryAllByText(text ?? '0').length]).toEqual(text ? [2, 2] : [0, 0]);
  expect(setBadge).toHaveBeenLastCalledWith(count);
  act(endSession);
  expect(marks()).toBe(0);
  expect(setBadge).toHaveBeenLastCalledWith(0);
});

test('the overview is marked once after each sign-in', () => {
  draw(OverallIconTab).unmount();
  draw(OverallIconTab);
  expect(marks()).toBe(2);
  act(endSession);
  expect(marks()).toBe(0);
  screen.unmount();
  keyStore.set({ '@app_overall_trigger': 'true' });
  draw(OverallIconTab);
  expect(marks()).toBe(0);
});

test('a guide that waits is marked when its time has come, and until the next start', () => {
  draw(MenuIconTab);
  const tell = () => act(() => events.emitNamed('TAB_HOME_MENU', ''));
  tell();
  expect(marks()).toBe(0);
  keyStore.set({ '@app_guide_trigger': 'true' });
  tell();
  keyStore.set({ '@app_guide_trigger': 'false' });
  tell();
  expect(marks()).toBe(2);
  act(endSession);
  expect(marks()).toBe(0);
});

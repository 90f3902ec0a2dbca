/*
 * Plays through the reminder with a mocked permission and a captured lifecycle handler, so a test
 * can send the app away and bring it back. The real noticeLeave runs in between, with its time
 * kept in keyStore.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { lifecycle, type AppState } from '@/platform/lifecycle';
import { links } from '@/platform/links';
import { push, type PushPermission } from '@/platform/push';
import { keyStore } from '@/core/session';
import { strings } from '@/core/texts';
import { NotificationReminder } from './NotificationReminder';

/**
 * Filled by the mocked subscribe when the component mounts; calling it stands for a change of the
 * app's state.
 */
let comeBack: (state: AppState) => void;
const allow = (state: PushPermission) => jest.spyOn(push, 'permission').mockResolvedValue(state);
const isShown = () => screen.queryByText(strings('text_notification_reminder')) !== null;
/**
 * The async act lets pending promises finish, so the result of a check is rendered before the next
 * expectation.
 */
const settle = (work: () => void = () => undefined) => act(async () => work());

beforeEach(async () => {
  // Clears the time left by an earlier test, which could keep the reminder hidden.
  keyStore.remove(['@app_timing_notification']);
  jest.spyOn(lifecycle, 'subscribe').mockImplementation((handler) => {
    comeBack = handler;
    return () => undefined;
  });
  // Has to be set before rendering, because the first check runs on mounting.
  allow('denied');
  render(<NotificationReminder />);
  await settle();
});

test('whoever allows notices in the settings of the system is asked no more', async () => {
  jest.spyOn(push, 'requestPermission').mockResolvedValue(false);
  const openSettings = jest.spyOn(links, 'openSettings').mockResolvedValue();
  await settle(() => fireEvent.press(screen.getByLabelText(strings('button_accept'))));
  expect([openSettings.mock.calls.length, isShown()]).toEqual([1, true]);
  allow('granted');
  // The permission is already granted here, yet the box stays: only 'active' leads to a new check.
  await settle(() => comeBack('background'));
  expect(isShown()).toBe(true);
  await settle(() => comeBack('active'));
  expect(isShown()).toBe(false);
});

test('put off, it comes back after three days', async () => {
  await settle(() => fireEvent.press(screen.getByText(strings('action_skip'))));
  await settle(() => comeBack('active'));
  expect(isShown()).toBe(false);
  const then = Number(keyStore.get('@app_timing_notification'));
  // Moves the stored time back instead of the clock: 3 × 24 × 60 × 60 = 259,200 seconds are three
  // days.
  keyStore.set({ '@app_timing_notification': String(then - 259_200) });
  await settle(() => comeBack('active'));
  expect(isShown()).toBe(true);
});
